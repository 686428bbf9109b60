using ClientCore;
using Engine;

namespace Game;

/// <summary>The ways of the tower as a player sees them who has just come there, and one who has used up what pays.</summary>
public sealed class TowerWayExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Ways("", 4001001, 4002001, 2),
        Ways(" used up", 4001002, 4002002, 0),
    ];

    private static Exhibit Ways(string name, int one, int two, int left) => LiveWindow.Exhibit($"WayOfTower{name}", () => LiveWindow.WithTables(() => Open(one, two, left)));

    private static void Open(int one, int two, int left)
    {
        Global.player = new Player { Level = 30, Gold = 123456, Gems = 2345 };
        UIManager.Instance.OpenUIAsync("WayOfTower", (_, opened) =>
        {
            var window = (UGUI_WayOfTower)opened;
            window.mOneWayOfTower.Show(one, WayOfTowerType.T_One);
            window.mTwoWayOfTower.Show(two, WayOfTowerType.T_Two);
            foreach (var stage in (int[])[one, two])
                window.onGetDungeonInfoTower(new Dungeon.Detail { ID = stage, ChallengeNum = left, MaxChallengeNum = 2 });
        });
    }
}
