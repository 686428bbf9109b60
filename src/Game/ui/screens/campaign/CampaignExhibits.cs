/*
 * Opens campaign windows with invented data, so that they can be looked at without a server. List
 * names the exhibits; most go through Exhibit and Open, which raise the background before the
 * window. The windows are then fed by direct calls to the methods that otherwise take answers,
 * such as onGetDungeonInfo or onRaidsDungeon. Global.player and ClientData are shared with the
 * rest of the program, so an exhibit that depends on them sets them before it opens its window.
 */
using ClientCore;
using Engine;
using static ClientCore.Dungeon.StarConditionType;

namespace Game;

/// <summary>The stage window and the results of a sweep, as a player sees them who is some days in.</summary>
public sealed class CampaignExhibits : IExhibits
{
    /// <summary>
    /// OpenStage and Run both use these IDs, so the heroes who gain experience in the sweep are
    /// those of the stage window's team.
    /// </summary>
    private static readonly int[] team = [100021, 100024, 100025];

    /// <summary>
    /// Built anew at each read, so one exhibit can change its copy without touching the others.
    /// Star and StarFlags must agree: three stars go with 7, binary 111, for the three conditions.
    /// </summary>
    private static Dungeon.Detail Stage => new()
    {
        ID = 1001012,
        Name = "The Warlord's Tent",
        Description = "He gives the orders. Give him one.",
        Star = 3,
        StarFlags = 7,
        Vitality = 6,
        ChallengeNum = 2,
        MaxChallengeNum = 3,
        CanChallenge = true,
        RaidsItemNumOwned = 12,
        StarConditions = [new() { Type = SCT_FinishDungeon }, new() { Type = SCT_NoDeath }, new() { Type = SCT_TimeLimitation, Value = 75 }],
        Monsters = [200001, 200002, 200003, 200012],
        ExtraReward = [new NReward { Type = AttributeType.AT_Gems, Value = 50 }],
        Items = [new() { Type = Item.Type.T_Material, ID = 30001 }, new() { Type = Item.Type.T_Material, ID = 30010 }],
    };

    /// <summary>
    /// Listing opens nothing; each window opens when its exhibit is shown.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit("DungeonInfoUI", static () => OpenStage(new StageErrand { Stage = Stage.ID }, Stage)),
        Exhibit("DungeonInfoUI boss", static () => OpenStage(new BossStageErrand { Stage = Stage.ID }, Stage)),
        Exhibit("DungeonInfoUI event", static () => OpenStage(new CavernsErrand { Stage = Stage.ID }, Stage, new NReward { Type = AttributeType.AT_Gems, Value = 100 })),
        Exhibit("DungeonInfoUI used up", static () =>
        {
            // Kept in a variable, because a second read of Stage would give a new object without
            // these changes.
            var stage = Stage;
            (stage.Star, stage.StarFlags, stage.ChallengeNum, stage.CanChallenge) = (1, 1, 0, false);
            OpenStage(new StageErrand { Stage = stage.ID }, stage);
        }),
        Exhibit("DungeonSceneUI", static () =>
        {
            // This window is handed nothing after it opens, so the campaign data must be in place
            // before.
            LearnStages();
            UIManager.Instance.OpenUIAsync("DungeonSceneUI");
        }),
        Exhibit("DungeonUI", static () => UIManager.Instance.OpenUIAsync("DungeonUI", static (_, window) =>
        {
            var screen = (UGUI_DungeonUI)window;
            screen.onGetDungeonGroups(Dungeon.Type.T_Normal, Chapters);
            screen.onGetDungeonsByGroupID(1, Stages);
        })),
        Exhibit("DungeonRaidsResultUI", ShowSweep),
        Exhibit("StarOrLevelShop", ShowStarShop),
        BattleExhibits.Screen("BossWarningUI", static _ => Battle.Current!.Run(AnnounceFirst())),
    ];

    /// <summary>
    /// The first chapter has to agree with Stages: i &lt; 6 makes 6 open, the five passed earn 3,
    /// 2, 3, 2 and 3 stars, 13 in all, and 12 stages of 3 stars make 36.
    /// </summary>
    private static List<DungeonGroup> Chapters =>
    [
        new() { ID = 1, Name = "The Broken Gate", ImgName = "chapter_0", DungeonNum = 12, OpenNum = 6, CurStar = 13, MaxStar = 36 },
        new() { ID = 2, Name = "The Green Road", ImgName = "chapter_4", DungeonNum = 12, MaxStar = 36 },
    ];

    /// <summary>The first chapter, half of it won.</summary>
    private static List<Dungeon.MetaData> Stages =>
        [.. Enumerable.Range(0, 12).Select(static i => new Dungeon.MetaData { ID = 1001001 + i, CanChallenge = i < 6, IsPassed = i < 5, Star = i < 5 ? 3 - i % 2 : 0 })];

    private static void LearnStages()
    {
        Global.player = new Player { Level = 20, Gold = 20000, Gems = 500, Vitality = 60, MaxVitality = 65 };
        var campaign = ClientData.DungeonData;
        campaign.OnGetDungeonGroups(Dungeon.Type.T_Normal, Chapters);
        campaign.OnGetDungeonsByGroupID(1, Stages);
        // The 13 and 36 repeat the first chapter's stars. Of the rewards at 10, 22 and 36 stars,
        // only the first is within reach of 13, and each gives as many gems as it needs stars.
        campaign.OnGetDungeonStarRewardInfo(Dungeon.Type.T_Normal, 1, 13, 36,
            [.. new[] { 10, 22, 36 }.Select(static stars => new Dungeon.StarReward { Star = stars, Rewards = [new NReward(AttributeType.AT_Gems, stars)] })]);
        // The hero stages get an answer for each chapter too, with no stars and no rewards.
        foreach (var chapter in Chapters)
            campaign.OnGetDungeonStarRewardInfo(Dungeon.Type.T_Hero, chapter.ID, 0, 0, []);
    }

    private static Exhibit Exhibit(string name, Action show) => LiveWindow.Exhibit(name, () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action show)
    {
        // The background must stand before the window is shown over it.
        UIManager.Instance.MakeStanding("UIBackGround");
        show();
    }

    private static Item Gain(int id, int count) => new(Item.Type.T_Material, id, count, 0, 0, 0, 0, 0, 0, false);

    /// <summary>
    /// The errand's type makes the difference between the stage exhibits; without a firstReward the
    /// window is given none.
    /// </summary>
    private static void OpenStage(StageErrand errand, Dungeon.Detail stage, Reward? firstReward = null)
    {
        Global.player = new Player { Level = 20, VipLevel = 3, Gold = 20000, Gems = 500, Vitality = 60, MaxVitality = 65 };
        UGUI_HolloksExpulsionUI.remainTimes = 3;
        Global.doubleadrCache.OnGetActivityInfo(2);
        UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { Errand = errand, mReward = firstReward }, (_, window) =>
        {
            var screen = (UGUI_DungeonInfoUI)window;
            // The cards come before the main team, whose slots name them by index: slot 0 points
            // to card 0, which is 100021.
            ClientData.CardsData.Cards.AddRange(team.Select(static (id, i) => new Card { Index = i, ID = id, Level = 19, Star = 2, Quality = 3, BattlePoint = 1040 }));
            screen.onGetMainTeam([.. team.Select(static (_, i) => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = i })], 0, 1);
            screen.OnGetDungeonRefreshInfo_Event(stage.ID, 50, 1, 1);
            // Comes last, when the team and the refresh info are already known to the window.
            screen.onGetDungeonInfo(stage);
        });
    }

    private static IEnumerator<Wait?> AnnounceFirst()
    {
        var monsters = DungeonManager.Instance.mMonstersDict;
        // Waits for more than two monsters, since the last of them is announced as the boss and an
        // empty collection would have no last one.
        yield return Wait.Until(() => monsters.Count > 2);
        yield return Battle.Current!.Run(GameManager.Instance.mFightBossWarningUI!.showBossWarning(monsters.Values.Last(), -1));
    }

    private static void ShowSweep()
    {
        Global.player = new Player { Level = 20, MaxLevel = 20 };
        UIManager.Instance.OpenUIAsync("DungeonRaidsResultUI", static (_, window) =>
        {
            // Each call stands for one answer of the server, so the window receives four runs,
            // each with its own settlement.
            for (var run = 0; run < 4; run++)
                ((UGUI_DungeonRaidsResultUI)window).onRaidsDungeon(new DungeonRaids.Info { Result = DungeonRaids.Result.R_Ok, Settlement = Run });
        });
    }

    private static void ShowStarShop()
    {
        Global.player = new Player { Gold = 20000, Gems = 500 };
        UIManager.Instance.OpenUIAsync("StarOrLevelShop", static (_, window) =>
        {
            var shop = (StarOrLevelShopAndRankUI)window;
            // The window's own list stays empty; the articles go to mGoods in the next call.
            shop.ongetdisposabelcommodity(DisposableShop.Type.T_Dungeon, 30, []);
            shop.mGoods.ongetdisposabelcommodity(DisposableShop.Type.T_Dungeon, 30, ShopExhibits.OneTimeArticles);
        });
    }

    /// <summary>
    /// Item 30001 comes twice on purpose of count, 2 and 1, so one run brings 3 of it and four runs
    /// bring 12. The experience goes from 0.2 to 0.6 within level 19, so no hero rises a level.
    /// </summary>
    private static Dungeon.Settlement Run => new()
    {
        Experience = 36,
        Gold = 480,
        Items = [Gain(30001, 2), Gain(30010, 1), Gain(30001, 1)],
        CardExpInfo =
        [
            .. team.Select(static id => new Card.ExperienceInfo
                { CardID = id, CardStar = 2, CardQuality = 3, CurLevel = 19, BeginExpPercent = 0.2f, EndExpPercent = 0.6f }),
        ],
    };
}
