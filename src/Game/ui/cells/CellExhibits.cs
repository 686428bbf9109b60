/*
 * Fills the shared cells with made-up rewards and heroes, so that the gallery can show them
 * without a running game. List names three exhibits and hands over the method that builds each.
 * All of them lay their cells out through Grid, and the tips exhibit first builds the plain cells
 * and then opens the tips box on one of them.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.AttributeType;

namespace Game;

/// <summary>The cells that many windows share, filled with one thing of each kind.</summary>
public sealed class CellExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("cells", Show),
        LiveWindow.Exhibit("cells with names", static () => LiveWindow.WithTables(ShowNamed)),
        LiveWindow.Exhibit("TipsBoxUI", ShowTips),
    ];

    private static void Show()
    {
        var grid = Grid(new(96), 14);
        var packages = Runtime.Current.Single<Packages>();
        // Only types with a cell icon get a cell, so the number of cells follows from RewardKind.
        // A missing template or component ends in a NullReferenceException here, as nothing checks
        // for it.
        foreach (var type in Enum.GetValues<AttributeType>().Where(static t => RewardKind.Of(t).CellIcon is not null))
            packages.Resource<SceneObject>("ui/cells/reward")!.Clone(grid).Get<UGUI_BaseRewardTipsGrid>()!.Attach(new NReward(type, 12500));
        // Six heroes spread over the ranges: icons 1021 to 1026, qualities 0 to 25 in fives,
        // levels 1, 13 and so on to 61, and one to six stars.
        for (var i = 0; i < 6; i++)
        {
            var hero = packages.Resource<SceneObject>("ui/cells/hero")!.Clone(grid).Get<UGUI_BaseHeroTipsGrid>()!;
            hero.SetIcon($"{1021 + i}", 10, true);
            hero.SetQuality(i * 5, true);
            hero.SetLevel(i * 12 + 1);
            hero.SetStar(i + 1);
        }
    }

    private static void ShowNamed()
    {
        var grid = Grid(new(110, 146), 16);
        // The counts 12 and 1234567 try a short and a long number. The types at the end are chosen
        // by Icon, not by CellIcon as in Show.
        Reward[] rewards =
        [
            new IReward(AT_Item, Item.Type.T_Material, 30001, 12),
            new IReward(AT_Item, Item.Type.T_Material, 30010, 1234567),
            new NReward(AT_Card, 100021),
            new NReward(AT_Card, 100024),
            .. Enum.GetValues<AttributeType>().Where(static t => RewardKind.Of(t).Icon is not null).Select(static t => new NReward(t, 12500)),
        ];
        foreach (var reward in rewards)
            Runtime.Current.Single<Packages>().Resource<SceneObject>("ui/cells/item")!.Clone(grid).Get<UGUI_RewardItem>()!.Attach(reward);
        // The cells need their places before the tips panel of the first one is set beside it.
        CanvasRoot.Current.Arrange();
        var held = grid.GetInChildren<UGUI_RewardItem>().First();
        held.tipsPanel!.Attach(held.rewardType, held.rewardID);
        held.SetTipsPosition();
    }

    /// <summary>
    /// As many columns as fit into a width of 1200, rounded down: cells of 96 with a gap of 14 give
    /// 10, cells of 110 with a gap of 16 give 9.
    /// </summary>
    private static SceneObject Grid(Vector2 cell, float gap)
    {
        var grid = new SceneObject("grid", CanvasRoot.Current.Object) { Layer = Canvas.InterfaceLayer };
        grid.Add(new Canvas { SortingOrder = 100 });
        grid.Add(new GridLayout { CellSize = cell, Spacing = new(gap), Columns = (int)(1200 / (cell.X + gap)), Alignment = HorizontalAlignment.Center });
        grid.Get<Rect>()!.Fill(40, 40, 40, 40);
        return grid;
    }

    private static void ShowTips()
    {
        Show();
        // Takes the fourteenth reward cell under the whole canvas, so Show must have run before;
        // with fewer cells ElementAt throws.
        var cell = CanvasRoot.Current.Object.GetInChildren<UGUI_BaseRewardTipsGrid>().ElementAt(13);
        // Comes before the position is read, which the layout sets.
        CanvasRoot.Current.Arrange();
        Message.Instance.SendItemTipsBox(cell, cell.MyReward, cell.Object.Position);
    }
}
