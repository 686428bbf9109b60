/*
 * Builds exhibits of the hall of fame window from sample data: the window alone, a tier's
 * galleries, and the milestones. Each exhibit carries a step to run on the window. Open sets the
 * player, opens the window, hands it the tiers and only then runs that step, which calls the same
 * handlers that hear the server's answers.
 */
using ClientCore;
using Engine;
using static ClientCore.HallOfFame;
using HeroSet = ClientCore.HallOfFame.Handbook;
using Milestone = ClientCore.HallOfFame.Achievement;

namespace Game;

/// <summary>The hall of fame with its pages.</summary>
public sealed class FameExhibits : IExhibits
{
    /// <summary>
    /// The eight milestones ask for 50 to 400 points, and only the first is active. With a score of
    /// 120, the second one at 100 can be activated, while the third at 150 is still out of reach.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Hall("", static _ => { }),
        Hall(" galleries", static hall => hall.onGetHallOfFameHankbooksByType(HandbookType.HBT_Junior,
            [Book(1, 100021, 100024, 100061), Book(2, 100001, 100002), Book(3, 100005, 100007, 100009, 100010), Book(4, 100017, 100018)])),
        Hall(" milestones", static hall => hall.onGetHallOfFameAchievements(120, [.. Enumerable.Range(1, 8).Select(static i => new Milestone
            { ID = i, Score = i * 50, Actived = i < 2, CanActived = i == 2, MagicAttributes = new() { [MagicAttribute.MA_Life] = 50 * i, [MagicAttribute.MA_Attack] = 5 * i } })])),
    ];

    private static Exhibit Hall(string name, Action<UGUI_HallOfFameUI> then) => LiveWindow.Exhibit($"HallOfFameUI{name}", () => LiveWindow.WithTables(() => Open(then)));

    private static void Open(Action<UGUI_HallOfFameUI> then)
    {
        // The player must be there before the tiers are drawn, as their conditions read the level.
        // Level 36 meets the second tier's 35 but not the third's 42.
        Global.player = new Player { Level = 36, Gold = 123456, Gems = 2345 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("HallOfFameUI", (_, window) =>
        {
            var hall = (UGUI_HallOfFameUI)window;
            hall.onGetHallOfFameHankbookTypes([Tier(0, 30, 0, 4), Tier(1, 35, 6, 0), Tier(2, 42, 10, 0), Tier(3, 50, 9, 0), Tier(4, 56, 8, 0)], new() { [MagicAttribute.MA_Life] = 150 }, 120, true);
            then(hall);
        });
    }

    private static HandbookTypeInfo Tier(int type, int level, int before, int active) => new()
    {
        Type = (HandbookType)type, LevelLimitation = level, UnlockPreNum = before, CurActivedNum = active, MaxActivedNum = 24, Locked = type > 0, SomeCanActive = true,
    };

    /// <summary>
    /// Books 1 and 2 have all their heroes far enough, 3 and 4 only the first one. Book 1 can be
    /// activated, 2 already is, and 4 asks for fame levels instead of stars.
    /// </summary>
    private static HeroSet Book(int id, params List<int> heroes) => new()
    {
        ID = id,
        Stage = 1,
        Score = 10,
        ActiveParam = id + 1,
        ActiveType = id == 4 ? HandbookActiveType.HBAT_HallOfFameLevel : HandbookActiveType.HBAT_Star,
        CanActive = id == 1,
        Actived = id == 2,
        Cards = heroes,
        CardsActived = new(heroes.Select((hero, i) => KeyValuePair.Create(hero, id < 3 || i == 0))),
        MagicAttributes = new() { [MagicAttribute.MA_Life] = 50 * id, [MagicAttribute.MA_Attack] = 5 },
    };
}
