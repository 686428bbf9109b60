/*
 * Builds gallery exhibits of the city screen, for a low and a high player, and of two smaller
 * windows beside it. The city ones share one path: Exhibit sets the global state that the screen
 * reads, then Open loads the map, opens MainUI and plays the server by calling its answer methods
 * with made-up data. ShowAll adds to that whatever else the screen can show. Global state has to
 * be set before a window opens.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>The city as a player of the first evening sees it, and with all that it can show.</summary>
public sealed class CityExhibits : IExhibits
{
    /// <summary>
    /// The id also decides the reward in ShowAll: odd ones such as 5 and 13 have one waiting, even
    /// ones such as 6 and 12 don't.
    /// </summary>
    private static readonly int[] activities = [5, 6, 12, 13, 22, 27, 33, 35, 41, 48, 56, 61, 64, 65, 101, 302];

    /// <summary>
    /// The levels lie from 8 to 40, so at level 5 the beginner has reached none of them and at
    /// level 60 the veteran has reached them all. Keep new entries between the two.
    /// </summary>
    private static readonly Dictionary<ESystemOnOffType, int> levels = new()
    {
        [ESystemOnOffType.SOFT_Quest] = 8,
        [ESystemOnOffType.SOFT_Arena] = 9,
        [ESystemOnOffType.SOFT_Friend] = 12,
        [ESystemOnOffType.SOFT_EquipCardDraw] = 12,
        [ESystemOnOffType.SOFT_Guild] = 23,
        [ESystemOnOffType.SOFT_Rank] = 25,
        [ESystemOnOffType.SOFT_CardRefining] = 25,
        [ESystemOnOffType.SOFT_Training] = 28,
        [ESystemOnOffType.SOFT_ChallengeDungeonOpenLevel] = 30,
        [ESystemOnOffType.SOFT_Fame] = 30,
        [ESystemOnOffType.SOFT_Halidom] = 32,
        [ESystemOnOffType.SOFT_Jewel] = 35,
        [ESystemOnOffType.SOFT_SpecialEquipment] = 40,
    };

    private static Player Beginner => new()
    {
        Name = "Anna", Level = 5, HeadIconID = 100021, Gold = 20000, Gems = 500, Vitality = 60, MaxVitality = 65,
        Experience = 40, MaxExperience = 160, BattlePoint = 3120,
    };

    private static Player Veteran => new()
    {
        Name = "Maximiliana the 3rd", Level = 60, VipLevel = 15, HeadIconID = 100024, Gold = 1234567890, Gems = 7654321, Vitality = 1180, MaxVitality = 1200,
        Experience = 90, MaxExperience = 100, BattlePoint = 1284500,
    };

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit("MainUI", Beginner, static _ => { }),
        Exhibit("MainUI full", Veteran, ShowAll),
        LiveWindow.Exhibit("ActionSelectUI", static () =>
        {
            (Global.player, Global.mWCDType) = (new Player { Level = 20, Gold = 20000, Gems = 500, Vitality = 60, MaxVitality = 65 }, (int)WhatCanDoType.WCDT_ActivityDungeon);
            // Both modes open at 25 while this player is at 20, so the window is seen with them
            // still locked.
            SystemsOnOff.Instance.OnGetInfos([.. new[] { ESystemOnOffType.SOFT_PVP, ESystemOnOffType.SOFT_Mine }.Select(static mode => new SOnOffInfo { TypeID = mode, OpenLevel = 25 })], [], []);
            UIManager.Instance.OpenUIAsync("ActionSelectUI", static (_, window) => ((UGUI_ActionSelectUI)window).onGetHolloksExpulsionInfo(new()));
        }),
        LiveWindow.Exhibit("UpPartResource", static () =>
        {
            Global.player = Beginner;
            UIManager.Instance.GetUpPartResaurcePanel(CanvasRoot.Current.Object);
        }),
    ];

    private static Exhibit Exhibit(string name, Player player, Action<UGUI_MainUI> fill) => LiveWindow.Exhibit(name, () =>
    {
        Global.player = player;
        // A new list each time, so the feature that ShowAll adds doesn't carry over into the next
        // exhibit.
        Global.features = [GameFeature.GF_Ranking];
        Global.MainUILoadUIType = LoadUIType.LT_3D;
        SystemsOnOff.Instance.OnGetInfos([.. levels.Select(static l => new SOnOffInfo { TypeID = l.Key, OpenLevel = l.Value })], [], []);
        GameUpdate.Instance.Run(Open(fill));
    });

    private static IEnumerator<Wait?> Open(Action<UGUI_MainUI> fill)
    {
        CanvasRoot.Current.Object.Child("ground")?.Destroy();
        // Passes on each wait of the map's loading, so MainUI is asked for only when the city has
        // loaded.
        for (var city = MapExhibits.Load(SceneManager.City); city.MoveNext();)
            yield return city.Current;
        SceneManager.Instance.mMapType = MapType.MT_City;
        UIManager.Instance.OpenUIAsync("MainUI", (_, window) =>
        {
            var main = (UGUI_MainUI)window;
            // A fixed time, so the exhibit doesn't change with the clock.
            main.onServerTime(2026, 3, 14, 18, 5, 0, 0);
            main.onGetCards(ClientData.CardsData.Cards);
            // Comes last, so what it shows isn't overwritten by the common data above.
            fill(main);
        });
    }

    private static void ShowAll(UGUI_MainUI main)
    {
        Global.features.Add(GameFeature.GF_VipUI);
        // In -1 every bit is set, so a test like the one in CityWay.IsWaiting succeeds for any Dot
        // other than zero.
        Global.mWCDType = -1;
        UGUI_VIPUI.vipInfos = [new VipInfo { CurVipLevel = 1 }];
        UGUI_VIPUI.isTheLatestVipRewardsData = true;
        UGUI_MainUI.mShowedLevelTimeLimit = false;
        // Follows the global and static values above, so that the screen is drawn with them.
        main.displayUI();
        main.vipShop.SetActive(true);
        main.onGetActivityList([.. activities.Select(static id => new Activity { ID = id, HasReward = id % 2 == 1 })]);
        main.onGetActivityInfo(33, """{"AllGot":false}""");
        main.onGetActivityInfo(55, """{"IsValid":true,"LeftTime":3725}""");
        main.onGetHolloksExpulsionBossInfo(new HolloksExpulsion.BossInfo { Opened = true });
        main.onGetVesmarSearchInfo(new VesmarSearch.Info { Opened = true, LeftTime = 200000 });
        main.OnGetAchievements(Achievement.MainType.MT_Main, 0, [], [new Achievement { Description = "Clear stage 1-5 with three stars", Finished = true }]);
    }
}
