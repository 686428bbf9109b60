/*
 * Lists gallery entries that open the crusade and tower windows on made-up data instead of a
 * server's answers. Each entry goes through Open, which sets up a player and the background before
 * the window. The crusade window is fed by calling its own answer handlers once it is open, while
 * for the windows of a tower's end ShowEnd fills EndlessTowerData first. Hero and Level build the
 * cards and levels from an index.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The crusade, with heroes who have fought before.</summary>
public sealed class TowerExhibits : IExhibits
{
    private const int FirstLevel = 301001;
    private const int Levels = 12;
    private const int Passed = 5;

    /// <summary>
    /// Six in number, like lives, as Hero uses one position for both; a longer list here would run
    /// past the end of lives.
    /// </summary>
    private static readonly int[] heroes = [100021, 100024, 100061, 100025, 100022, 100023];

    /// <summary>What the heroes have left, in percent.</summary>
    private static readonly int[] lives = [100, 62, 18, 0, 44, 100];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit("OstrevandCrusadeUI", static () => OpenCrusade(sweepable: 3)),
        Exhibit("OstrevandCrusadeUI sweep", static () => OpenCrusade(sweepable: 10)),
        Exhibit("EndlessTowerUI", static () => UIManager.Instance.OpenUIAsync("EndlessTowerUI", static (_, window) =>
        {
            var screen = (UGUI_EndlessTowerUI)window;
            screen.OnGetEndlessTowerInfo(Climb);
            foreach (var flag in screen.Object.GetInChildren<UGUI_EndlessTowerFloorFlag>())
                screen.onClickFloorFlag(flag);
            EndlessTowerData.Instance.Know(Climb, [.. heroes.Select(Hero)]);
        })),
        Exhibit("EndlessTowerFightWinUI", static () => ShowEnd("EndlessTowerFightWinUI")),
        Exhibit("EndlessTowerFightFaildUI", static () => ShowEnd("EndlessTowerFightFaildUI")),
        Exhibit("EndlessTowerFightFaildUI others", static () =>
        {
            // Gives the tower all six heroes, where ShowEnd itself passes on only the first three.
            EndlessTowerData.Instance.onGetEndlessTowerCards([.. heroes.Select(Hero)]);
            ShowEnd("EndlessTowerFightFaildUI");
        }),
        Exhibit("EndlessTowerTotalRewardUI", static () => ShowEnd("EndlessTowerTotalRewardUI")),
    ];

    private static Exhibit Exhibit(string name, Action show) => LiveWindow.Exhibit(name, () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action show)
    {
        // Replaced for every exhibit, so what one window changes in the player doesn't reach the
        // next.
        Global.player = new Player { Name = "Ann", Level = 20, Gold = 20000, Gems = 500, Vitality = 60, MaxVitality = 65, BattlePoint = 13120 };
        UIManager.Instance.MakeStanding("UIBackGround");
        show();
    }

    private static void OpenCrusade(int sweepable) => UIManager.Instance.OpenUIAsync("OstrevandCrusadeUI", (_, window) =>
    {
        // Five levels are passed, so the current one is the sixth, 301006.
        var info = new Dungeon.OstrevandCrusadeInfo
        {
            CurLevel = Passed, MaxLevel = Levels, MaxRaidsLevel = sweepable, CurDungeonID = FirstLevel + Passed, FreeRefreshNum = 1, GoldPerDay = 13300,
            GoldMaxPerDay = 80000, ChallengeCoinPerDay = 70, ChallengeCoinMaxPerDay = 400,
            Rewards = [new NReward(AttributeType.AT_Gold, 4500), new NReward(AttributeType.AT_ChallengeCoin, 20), new IReward(AttributeType.AT_Item, Item.Type.T_Material, 30013, 3)],
        };
        var screen = (UGUI_OstrevandCrusadeUI)window;
        screen.onGetOstrevandCursadeInfo(info);
        screen.onGetdungeonByType(Dungeon.Type.T_OstrevandCrusade, [.. Enumerable.Range(0, Levels).Select(Level)]);
        screen.KnowTeam([.. heroes.Select(static (_, i) => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = i })], 0, 4);
        screen.KnowWounds([.. heroes.Select(Hero)]);
        // With 3 sweepable levels, fewer than the 5 passed, the window stays as it is; with 10 a
        // sweep is played and five results are handed in.
        if (sweepable <= Passed)
            return;
        screen.onClickRaid();
        for (var run = 0; run < 5; run++)
            screen.onRaidsOstrevandCrusade(new DungeonRaids.Info { Result = DungeonRaids.Result.R_Ok, Settlement = Run });
    });

    private static EndlessTower.Info Climb => new()
    {
        IsStart = true, CurrentStage = 5, IsCompleteCurStage = true, HighestStage = 7, MaxStage = 140, DayGetGold = 9600, MaxDayGetGold = 40000, DayGetCoin = 5,
        MaxDayGetCoin = 30, FriendsFloor = [new() { HeadIcon = 100025, Floor = 8, Name = "Ben" }, new() { HeadIcon = 100022, Floor = 4, Name = "Cleo" }],
    };

    private static void ShowEnd(string window)
    {
        var tower = EndlessTowerData.Instance;
        // The tower must have its data before the window opens, since nothing is given to it
        // afterwards.
        tower.Know(Climb, [.. heroes.Take(3).Select(Hero)]);
        foreach (var list in new[] { tower.DungeonReward, tower.TotalReward })
            list.AddRange([new NReward(AttributeType.AT_Gold, 3120), new NReward(AttributeType.AT_ChallengeCoin, 5), new IReward(AttributeType.AT_Item, Item.Type.T_Material, 30013, 3)]);
        UIManager.Instance.OpenUIAsync(window);
    }

    private static Dungeon.Settlement Run => new()
    {
        Gold = 4500, ChallengeCoin = 20, Items = [new(Item.Type.T_Material, 30013, 2, 0, 0, 0, 0, 0, 0, false), new(Item.Type.T_Material, 30013, 1, 0, 0, 0, 0, 0, 0, false)],
    };

    /// <summary>
    /// The passed levels get 3, 2, 1, 3, 2 stars in turn, the rest 0; the IDs run from 301001 to
    /// 301012.
    /// </summary>
    private static Dungeon.MetaData Level(int i) => new() { ID = FirstLevel + i, Star = i < Passed ? 3 - i % 3 : 0 };

    /// <summary>
    /// Later heroes are lower in level but higher in quality: the first has level 20 and quality 3,
    /// the sixth level 15 and quality 8.
    /// </summary>
    private static Card Hero(int id, int i) =>
        new() { Index = i, ID = id, Level = 20 - i, Star = 2, Quality = 3 + i, Life = 100, CurLife = lives[i] };
}
