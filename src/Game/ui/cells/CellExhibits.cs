using ClientCore;
using Engine;
using static ClientCore.AttributeType;

namespace Game;

/// <summary>The cells that many windows share, filled with one thing of each kind.</summary>
public sealed class CellExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
        [LiveWindow.Exhibit("cells", Show), LiveWindow.Exhibit("TipsBoxUI", ShowTips)];

    private static void Show()
    {
        var runtime = Runtime.Current;
        var grid = new SceneObject("grid", CanvasRoot.Current.Object) { Layer = Canvas.InterfaceLayer };
        grid.Add(new Canvas { SortingOrder = 100 });
        grid.Add(new GridLayout { CellSize = new(96), Spacing = new(14), Columns = 10, Alignment = HorizontalAlignment.Center });
        grid.Get<Rect>()!.Fill(40, 40, 40, 40);
        var packages = runtime.Single<Packages>();
        foreach (var type in Enum.GetValues<AttributeType>().Where(static t => RewardKind.Of(t).CellIcon is not null))
            packages.Resource<SceneObject>("ui/cells/reward")!.Clone(grid).Get<UGUI_BaseRewardTipsGrid>()!.Attach(new NReward(type, 12500));
        for (var i = 0; i < 6; i++)
        {
            var hero = packages.Resource<SceneObject>("ui/cells/hero")!.Clone(grid).Get<UGUI_BaseHeroTipsGrid>()!;
            hero.SetIcon($"{1021 + i}", 10, true);
            hero.SetQuality(i * 5, true);
            hero.SetLevel(i * 12 + 1);
            hero.SetStar(i + 1);
        }
    }

    private static void ShowTips()
    {
        Show();
        var cell = CanvasRoot.Current.Object.GetInChildren<UGUI_BaseRewardTipsGrid>().ElementAt(13);
        CanvasRoot.Current.Arrange();
        Message.Instance.SendItemTipsBox(cell, cell.MyReward, cell.Object.Position);
    }
}
