/*
 * Drags team members between three cells of a small window built from layout text, and checks who
 * ends up where. The constructor fills the first two cells and leaves the third empty, so every
 * case starts from "0,1,-1". Press, Move and Release then use the cells' own coordinates.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>Members of a team who change places below the pointer.</summary>
public sealed class MemberDragTests : IDisposable
{
    private readonly GameStage game = new();
    private readonly UGUI_DungeonArrayMemberTipsGrid[] cells;

    public MemberDragTests()
    {
        const string cell = """
              panel cell{0} picture=kit/cell size=100,100 at={1},0
                UGUI_DungeonArrayMemberTipsGrid
                UGUI_Drag_Fight_Member
                UGUI_ClickButton
                image icon picture=kit/plus inset=8 hits=no bind=mIcon
                button press inset=0

            """;
        // The cells lie at x = -200, 0 and 200, the same i * 200 - 200 that the drag uses to aim.
        game.Add("HeroListingUI", "window HeroListingUI\n  TestWindow\n" + string.Concat(Enumerable.Range(0, 3).Select(i => string.Format(cell, i, i * 200 - 200))));
        var window = game.Open<TestWindow>("HeroListingUI");
        cells = [.. window.Object.GetInChildren<UGUI_DungeonArrayMemberTipsGrid>()];
        for (var i = 0; i < 2; i++)
            cells[i].Attach(new Card { Index = i, ID = 100021 + i }, false);
        // Each drag component has to know the cell it belongs to.
        foreach (var member in cells)
            member.Get<UGUI_Drag_Fight_Member>()!.mMemberScript = member;
        game.Look();
    }

    private string Team => string.Join(',', cells.Select(static c => c.MyCard?.Index ?? -1));

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, 1, "1,0,-1")]
    [InlineData(0, 2, "-1,1,0")]
    [InlineData(2, 0, "0,1,-1")]
    [InlineData(1, 1, "0,1,-1")]
    public void MembersChangePlaces(int from, int to, string team)
    {
        var dragged = cells[from].Get<UGUI_Drag_Fight_Member>()!;
        game.Press(from * 200 - 200, 0);
        game.Move(0, 150);
        game.Move(30, 200);
        // An empty cell has nothing to drag, so no copy appears and its icon stays visible.
        Assert.Equal(cells[from].MyCard is null, dragged.CopyImage is null);
        Assert.NotEqual(cells[from].MyCard is not null, cells[from].mIcon!.Object.IsActive);
        game.Move(to * 200 - 200, 0);
        game.Release(to * 200 - 200, 0);
        game.Runtime.Advance();
        // Dropping on an empty cell moves the member; dropping on an occupied one swaps the two.
        Assert.Equal(team, Team);
        Assert.Null(dragged.CopyImage);
        Assert.True(cells[from].mIcon!.Object.IsActive);
    }
}
