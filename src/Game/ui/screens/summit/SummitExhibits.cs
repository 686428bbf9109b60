/*
 * Builds gallery exhibits of the summit arena windows from made-up data. List names the exhibits.
 * Lobby opens the arena window, hands it the Evening state and the teams through its own handlers,
 * and only then runs the step that brings up the ranking, log, report or rewards. SetTeam opens
 * the team window, for the defence or against a rival. Players, teams and matches are cut from the
 * same two lists, so the lengths of these bind the indexes used on them.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The summit arena on a busy evening.</summary>
public sealed class SummitExhibits : IExhibits
{
    /// <summary>
    /// Teams cuts these 18 into three teams of six, and the ranking and Match index into them too,
    /// so a shorter list can leave teams incomplete or an index out of range.
    /// </summary>
    private static readonly int[] heroes = [100021, 100024, 100061, 100001, 100011, 100026, 100031, 100036, 100041, 100046, 100025, 100023, 100022, 100012, 100013, 100014, 100015, 100016];

    private static readonly (string Name, int Level)[] rivals = [("Greta Holm", 47), ("Old Tobias", 46), ("Mirabel", 44)];

    private static Team[] Teams => [.. heroes.Chunk(6).Select(static team => new Team { Cards = [.. team.Select(Hero)] })];

    private static SummitArena.PlayerInfo Rival(int number) => new()
    {
        Name = rivals[number].Name, Level = rivals[number].Level, Rank = 334 + number * 3, HeadIconID = heroes[number], mTeams = Teams,
    };

    private static SummitArena.Info Evening => new()
    {
        Opened = true, Point = 3, MaxPoint = 5, Rank = 41, MaxRank = 38, ClearColddownPrice = 20, Colddown = 214,
        Challengers = [Rival(0), Rival(1), Rival(2)],
        HourlyRewards = [new NReward(AttributeType.AT_SummitArenaCoin, 14)], HourlyRewardsToObtain = [new NReward(AttributeType.AT_SummitArenaCoin, 126)],
        Records =
        [
            Match(true, true, "Greta Holm", 420, true, false, true), Match(false, false, "Old Tobias", 7300, true, true), Match(true, false, "Mirabel", 93000, false, false),
        ],
    };

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Lobby("", static _ => { }),
        Lobby(" ranking", static window =>
        {
            window.onClickRank();
            // Places count from 0. The names repeat after three places, the levels fall from 60 to
            // 49, and the last place takes its three heroes from indexes 11 to 13.
            window.onGetSummitArenaRankingInfo([.. Enumerable.Range(0, 12).Select(static place => new SummitArena.RankingInfo
            {
                Rank = place, Name = rivals[place % 3].Name, ServerID = 1, Level = 60 - place, HeadIconID = heroes[place],
                TeamCards = [.. heroes.Skip(place).Take(3).Select(static id => new SummitArena.CardInfo { ID = id, Level = 50, Star = 3, Quality = 4 })],
            })]);
        }),
        Lobby(" log", static window => window.onClickShowLog()),
        Lobby(" report", static window =>
        {
            // The log has to be shown first, because the report is opened from its first cell.
            window.onClickShowLog();
            window.onClickLogReport(window.mLogScrollRect.Cells[0].Object.GetInChildren<UGUI_FeedingGroundBattleElement>().First());
        }),
        Lobby(" rewards", static window => window.onClickRewardPage()),
        SetTeam(" defence", static () => new()),
        SetTeam("", static () => new() { defenseTeam = false, enemyInfo = Rival(0) }),
    ];

    private static Exhibit Lobby(string name, Action<UGUI_FeedingGroundBattleUI> show) => ArenaExhibits.Exhibit($"FeedingGroundBattleUI{name}",
        () => UIManager.Instance.OpenUIAsync("FeedingGroundBattleUI", (_, opened) =>
        {
            var window = (UGUI_FeedingGroundBattleUI)opened;
            window.onGetSummitArenaInfo(SysError.E_Ok, Evening);
            window.onGetSummitArenaTeam([.. Teams]);
            show(window);
        }));

    private static Exhibit SetTeam(string name, Func<UGUI_FeedingGroundSetTeamUI.Arguments> arguments) => ArenaExhibits.Exhibit($"FeedingGroundSetTeamUI{name}", () =>
    {
        // This is static, so each exhibit sets it anew before its window opens and doesn't depend
        // on what was shown earlier.
        UGUI_FeedingGroundBattleUI.curDefTeam = [.. Teams];
        UIManager.Instance.Open(arguments(), static (_, opened) => ((UGUI_FeedingGroundSetTeamUI)opened).onGetCards([.. heroes.Select(Hero)]));
    });

    /// <summary>
    /// isWon speaks of the player, but rounds speak of the attacker: against Old Tobias the
    /// attacker wins both rounds, and the match is lost because the player defended. Over three
    /// rounds the attackers number six, five and four from the front of the list, and the defenders
    /// come in sixes from its end. The name's length picks the head icon, so it has to stay below
    /// 18.
    /// </summary>
    private static SummitArena.BattleRecord Match(bool isWon, bool isAttacker, string name, int time, params bool[] rounds) => new()
    {
        Win = isWon, Attack = isAttacker, Name = name, ServerID = 1, Level = 46, HeadIconID = heroes[name.Length], BattleTime = time,
        Matches = [.. rounds.Select(static (won, round) => new SummitArena.BattleOneMatch
        {
            Win = won, AttackerBattlePoint = 21840 - round * 3000, DefenderBattlePoint = 20170 - round * 2500,
            AttackerCards = [.. heroes.Skip(round * 6).Take(6 - round).Select(Info)], DefenderCards = [.. heroes.Skip(12 - round * 6).Take(6).Select(Info)],
        })],
    };

    private static SummitArena.CardInfo Info(int id) => new() { ID = id, Level = 45, Star = 3, Quality = 4 };

    /// <summary>
    /// Six of these are worth 21,840 together, the same as the attackers in the first round of a
    /// Match.
    /// </summary>
    private static Card Hero(int id) => new(new Card.MetaData { ID = id, Level = 45, Star = 3, Quality = 4 }) { BattlePoint = 3640 };
}
