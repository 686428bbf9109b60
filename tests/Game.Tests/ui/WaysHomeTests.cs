using Engine;
using World;

namespace Game.Tests;

/// <summary>The ways through the windows of the city, and where Escape leads from their ends.</summary>
public sealed class WaysHomeTests : IDisposable
{
    private readonly WorldHost world = new(WorldContent.FromFolder(ContentFiles.Folder));
    private readonly HeadlessGame game;
    private readonly Xunit.Abstractions.ITestOutputHelper output;

    public WaysHomeTests(Xunit.Abstractions.ITestOutputHelper output)
    {
        this.output = output;
        game = new HeadlessGame(world);
        game.Enter("Ann");
        game.Fetch("debug?c=state%20full");
        GameUpdate.Instance.DealLogout();
        game.Runtime.Advance(1);
        game.EnterCity("Ann");
        Global.GuideStep = -1;
    }

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    private static string Open => string.Join("+", UIManager.Instance.MLoadedUI.Values
        .Where(static w => w.Exists() && w.Object.IsActive && w.Object.Layer == Canvas.InterfaceLayer && w.Object.Name is not ("GuideUI" or "HorseUI" or "NoticeUI" or "HighNoticeUI"))
        .OrderBy(static w => w.Depth).Select(static w => w.Object.Name));

    private void Settle(int frames = 25)
    {
        for (var i = 0; i < frames; i++)
        {
            game.Runtime.Advance();
            Thread.Sleep(2);
        }
    }

    private bool Press(string name)
    {
        var root = CanvasRoot.Current.Object;
        if (name.All(char.IsUpper))
        {
            for (var i = 0; i < 60; i++)
            {
                Settle(3);
                switch (name)
                {
                    case "HERO" when root.GetInChildren<UGUI_HeroCard>().FirstOrDefault(static c => c.CardInfo is not null && c.Object.IsActive) is { } c:
                        UIManager.Instance.getUI<UGUI_HeroListingUI>("HeroListingUI")!.EnterHeroDetailInfo(c);
                        return true;
                    case "TOWER" when root.GetInChildren<UGUI_WayOfTowerItem>().FirstOrDefault(static c => c.mDungeonID > 0) is { } c:
                        c.OnClickItem();
                        return true;
                    case "DUNGEON" when root.GetInChildren<UGUI_HXDungeonElement>().FirstOrDefault(static c => c.Object.IsActive && int.TryParse(c.Object.Name, out _)) is { } c:
                        UIManager.Instance.getUI<UGUI_HolloksExpulsionUI>("HolloksExpulsionUI")!.onClickDungeon(c);
                        return true;
                    case "STAGE" when root.GetInChildren<UGUI_DungeonSceneElement>().FirstOrDefault(static c => c.Object.IsActive && c.mCanChallenge) is { } c:
                        UIManager.Instance.getUI<UGUI_DungeonSceneUI>("DungeonSceneUI")!.onClickOpenDungeonInfo(c);
                        return true;
                    case "GO" when root.GetInChildren<UGUI_HeroFragmentSourceGridInfo>().FirstOrDefault(static c => c.Object.IsActive && !c.isSpecialLoot && c.dungeonIsOpen) is { } c:
                        c.GotoDungeon();
                        return true;
                    case "MATERIAL" when root.GetInChildren<UGUI_ClickItem>().FirstOrDefault(static c => c.Object.IsActive && c.mItem is not null) is { } c && root.GetInChildren<GrowthPages>().FirstOrDefault() is { } pages:
                        pages.onClickItem(c);
                        return true;
                }
            }

            return false;
        }

        for (var attempt = 0; attempt < 60; attempt++)
        {
            foreach (var rect in CanvasRoot.Current.Object.GetInChildren<Rect>().Where(r => r.Object.Name == name).ToList())
            {
                var at = rect.PointToCanvas(rect.Area.Center);
                var hit = CanvasRoot.Current.HitAt(at);
                while (hit is not null && hit != rect.Object)
                    hit = hit.Parent;
                if (hit is null || rect.Object.GetInParents<UIBase>() is { TakesClicks: false } || CanvasRoot.Current.Pointers.IsHeld?.Invoke(rect.Object) == true)
                    continue;
                game.Click(at.X, at.Y);
                return true;
            }

            Settle(3);
        }

        return false;
    }

    [Fact]
    public void Baseline()
    {
        Settle(80);
        foreach (var row in File.ReadAllLines("/tmp/ways-rows.txt"))
        {
            var trail = new List<string>();
            try
            {
                foreach (var step in row.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                {
                    if (!Press(step))
                    {
                        trail.Add($"NO {step} in {Open}: {string.Join(" / ", game.Texts.Take(8))}");
                        break;
                    }

                    Settle();
                    trail.Add(Open);
                }

                trail.Add("|");
                for (var i = 0; i < 9 && Open != "MainUI"; i++)
                {
                    var before = Open;
                    game.Runtime.Single<Input>().Press(Key.Escape);
                    game.Runtime.Advance();
                    game.Runtime.Single<Input>().Release(Key.Escape);
                    Settle();
                    trail.Add(Open == before ? "=" : Open);
                }
            }
            catch (Exception e)
            {
                trail.Add($"{e.GetType().Name} {e.Message}");
            }

            output.WriteLine($"{row} : {string.Join(" > ", trail)}");
            if (Open != "MainUI")
            {
                UIManager.Instance.CloseAllUI();
                UIManager.Instance.OpenUIAsync("MainUI");
                Settle();
            }
        }
    }
}
