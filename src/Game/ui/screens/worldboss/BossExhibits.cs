/*
 * Lists the world boss window for the gallery: the map on an open and on a spent day, then its
 * pages. An exhibit opens the window for a fixed player, hands it an open day with three attempts
 * and runs its own action. The actions mostly press the button that leads to a page and then hand
 * in the answer the page waits for, through the handlers that also hear the server.
 */
using ClientCore;
using Engine;
using static ClientCore.HolloksExpulsion;

namespace Game;

/// <summary>The map of the world boss on a good day and on a spent one, and all its pages.</summary>
public sealed class BossExhibits : IExhibits
{
    /// <summary>
    /// Used for the day and for the boss page alike, so both show the same card.
    /// </summary>
    private const int Boss = 200033;

    /// <summary>
    /// Kept in order of falling damage, since Ranking takes the rank from the position. The heads
    /// are card IDs written as text, so they must parse as numbers; the sweep exhibit turns them
    /// into heroes.
    /// </summary>
    private static readonly (string Name, string Head, long Damage)[] others =
        [("Maximiliana", "100024", 48_120_000), ("Odo", "100021", 31_000_000), ("Bertrand of Low Quay", "100061", 9_400_000), ("Ysra", "100003", 800_000), ("Finn", "100004", 9_000)];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Show("", static _ => { }),
        Show(" spent", static window => window.onGetHolloksExpulsionInfo(Day(0, isOpen: false))),
        Show(" boss", ShowBoss),
        Show(" sweep", static window =>
        {
            // The sweep's result lies over the boss page, so that page is filled first.
            ShowBoss(window);
            window.mRaidFinishPage.showHolloksExpulsionPage([.. others.Select(static one => Hero(one.Head))], 184, 12_345_678);
        }),
        Show(" rewards", static window =>
        {
            window.onClickRewardBtn();
            // The score of 250 falls on the second of four steps, so the page shows steps below,
            // at and above it; only the step at 100 is entered as true.
            window.onGetHolloksExpulsionScoreRewardsInfo(250, new() { [100] = true }, new()
            {
                [100] = Prizes("0,5000;8,5,30002,2"), [250] = Prizes("1,20;8,5,30010,2"), [500] = Prizes("1,30;8,5,30006,1"), [800] = Prizes("1,40;8,6,1001002,4"),
            });
        }),
        Show(" kills", static window =>
        {
            window.onClickSlayRewardRankTip();
            window.mRewardPage.SetActive(true);
            window.onGetHolloksExpulsionBossKilledRewardsInfo(new() { [1] = 0, [3] = 2, [5] = 1 }, new()
            {
                [1] = Prizes("0,5000"), [3] = Prizes("0,10000;8,5,30002,3"), [5] = Prizes("1,30;8,5,30014,2"),
            });
        }),
        Show(" ranking", static window =>
        {
            window.onClickDamageRankBtn();
            window.onGetHolloksExpulsionRankingInfo(RankType.RT_BossDamage, 7, 5_000, Ranking());
        }),
        Show(" prizes", static window =>
        {
            window.mRankPage.SetActive(true);
            window.onClickRankRewardTip();
            // Whole-number division makes the prizes shrink by place: 200 and 100000 for the
            // first, 66 and 33333 for the third, 25 and 12500 for the eighth.
            window.onGetHolloksExpulsionRankingRewardsInfo(RankType.RT_Score, [.. Enumerable.Range(1, 8).Select(static place => Prizes($"1,{200 / place};0,{100_000 / place}"))]);
        }),
        Show(" rule", static window => window.onClickRule()),
    ];

    private static Exhibit Show(string name, Action<UGUI_HolloksExpulsionUI> show) => LiveWindow.Exhibit($"HolloksExpulsionUI{name}", () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action<UGUI_HolloksExpulsionUI> show)
    {
        Global.player = new Player { Name = "Anna", Level = 30, Gold = 123456, Gems = 2345, BattlePoint = 31200, HeadIconID = 100021 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("HolloksExpulsionUI", (_, opened) =>
        {
            var window = (UGUI_HolloksExpulsionUI)opened;
            // Runs before the action, so the spent exhibit replaces this day with a second one.
            window.onGetHolloksExpulsionInfo(Day(3, isOpen: true));
            show(window);
        });
    }

    /// <summary>
    /// The parameters set just the attempts, out of 5, and whether the boss is open; the rest is
    /// the same for both days. One dungeon is finished, a second is entered as true but unfinished,
    /// and two are false, so the map shows them in different states.
    /// </summary>
    private static Info Day(int attempts, bool isOpen) => new()
    {
        Valid = true, BossOpened = isOpen, BossCardID = Boss, BossEndTime = 1410, CurChallengeNum = attempts, MaxChallengeNum = 5,
        BeginTime = new() { Year = 2027, Month = 3, Day = 1 }, EndTime = new() { Year = 2027, Month = 3, Day = 7, Hour = 23, Minute = 59 },
        SelfCreditNumber = 250, SelfDamageNumber = 1_480_000, LastBossDamage = 210_000, LastBossScore = 140,
        RecommendCards = new() { [100001] = 0.3f, [100011] = 0.15f, [100021] = 0.25f, [100026] = 0.2f, [100031] = 0.1f, [100036] = 0.3f, [100041] = 0.25f, [100046] = 0.15f },
        Dungeons = new() { [7001001] = true, [7001002] = true, [7001003] = false, [7001004] = false }, FinishedDungeons = [7001001],
    };

    private static void ShowBoss(UGUI_HolloksExpulsionUI window)
    {
        window.onClickBoss();
        window.onGetHolloksExpulsionRankingInfo(RankType.RT_BossDamage, 7, 5_000, Ranking());
        // About a third of the boss's life is left, 1.27 of 3.9 million, so its bar is neither
        // full nor empty.
        window.onGetHolloksExpulsionBossInfo(new BossInfo { Opened = true, CardID = Boss, BossID = 7001000, Level = 4, CurLife = 1_270_000, MaxLife = 3_900_000, BaseScore = 130 });
    }

    /// <summary>
    /// Ranks count from 0, so the first entry has rank 0. The divisor is one higher to avoid a
    /// division by zero: battle points run 90000, 45000, 30000, 22500 and 18000.
    /// </summary>
    private static List<RankInfo> Ranking() =>
        [.. others.Index().Select(static one => new RankInfo
        {
            Rank = one.Index, Name = one.Item.Name, HeadIconID = int.Parse(one.Item.Head), Value = one.Item.Damage, BattlePoint = 90_000 / (one.Index + 1)
        })];

    private static Card Hero(string id) => new(new Card.MetaData { ID = int.Parse(id), Level = 30, Star = 2, Quality = 4 });

    private static List<Reward> Prizes(string text) => [.. Reward.ParseList(text)];
}
