/*
 * Builds gallery exhibits of the battle screen by playing the messages of the battle server. List
 * names one exhibit for each mode and boss, and Screen picks the units and wraps the rest in an
 * action, so tables load and a battle starts only when the exhibit is opened. Fight then raises
 * the messages in order: login, game, units, start, creation. Twice it waits for the client to
 * catch up, and afterwards it repeats blows each second without an end of its own.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.BattleClient;
using static ClientCore.BattleGame;

namespace Game;

/// <summary>The battle screen in battles on the battle server, whose part the exhibit plays.</summary>
public sealed class OnlineExhibits : IExhibits
{
    private const int Ring = 13;

    /// <summary>
    /// Fight looks units up here to tell a boss from a hero; an id that is missing would be created
    /// as a hero of the second player.
    /// </summary>
    private static readonly int[] bosses = [200161, 200163, 200019];
    /// <summary>
    /// The first side takes the front of this list, the other side the next part. A team of 6 uses
    /// all 12, so a larger one needs more ids or the range throws.
    /// </summary>
    private static readonly int[] heroes = [100024, 100021, 100061, 100068, 100086, 100022, 100028, 100055, 100053, 100090, 100023, 100088];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Screen("FightUI solo", GameType.GT_Solo, [new CampInfo_Tower { Kills = 3 }, new CampInfo_Tower { CampID = 1, Kills = 2 }]),
        Screen("FightUI death match", GameType.GT_DeathMatch,
        [
            new CampInfo_DeathMatch
            {
                // These indices are places in the list of units, so they depend on the team of 5
                // below: 0 to 4 are the first side, 5 to 9 the other.
                Status = CampInfo_DeathMatch.DeathMatchStatus.S_Playing,
                Players = [new() { CurIndex = 1, ActorInfoIndex = [0, 1, 2, 3, 4], DeadActors = [0] }, new() { CampID = 1, ActorInfoIndex = [5, 6, 7, 8, 9], WinningStreakOutActors = [6] }],
            },
        ], team: 5),
        Screen("FightUI single lane", GameType.GT_SingleTower, [], team: 6),
        Screen("FightUI craft", GameType.GT_Herocraft, []),
        Screen("FightUI points", GameType.GT_Siege, [new CampInfo_Siege { CurPoint = 230 }]),
        .. bosses.Index().Select(static boss => Screen($"FightUI team boss {boss.Index + 1}", GameType.GT_Boss,
            [new CampInfo_Boss { AllPlayerInfo = [new() { mName = "Anna", mDamage = 1_520_000, mTotalDamage = 2_000_000 }, new() { mName = "Ben", mDamage = 480_000, mTotalDamage = 2_000_000 }] }],
            boss: boss.Item)),
    ];

    /// <param name="team">How many heroes a side has.</param>
    /// <param name="boss">Who stands against the first side alone; nobody where others do.</param>
    private static Exhibit Screen(string name, GameType kind, List<CampInfo> camps, int team = 3, int? boss = null) =>
        new("window", name, () => GameUpdate.Instance.Run(Fight(kind, camps, team, boss is null ? heroes[..(2 * team)] : [.. heroes[..team], boss.Value])));

    private static IEnumerator<Wait?> Fight(GameType kind, List<CampInfo> camps, int team, int[] units)
    {
        GameContent.Open(Path.Combine(AppContext.BaseDirectory, "content"));
        // Stepped by hand so that each wait inside the loading is passed on; MakeHero reads card
        // templates further down.
        for (var steps = LiveWindow.LoadTables(); steps.MoveNext();)
            yield return steps.Current;
        Global.player = new Player { Level = 30, Name = "Anna", UUID = "anna" };
        foreach (var points in (int[])[100, 200, 300, 400, 600])
            Global.siegeRewards[points] = [];
        var server = BattleManager.Rehearse();
        server.Raise(new BattleClient.S2C_Login { Ok = true });
        server.Raise(new S2C_GameInit
        {
            Info = new GameInfo
            {
                GameType = kind, MapID = Ring, GameStatus = enumGameStatus.S_Play,
                FighterInfos =
                [
                    new() { Name = "Anna", UUID = "anna", ActorInfoIndex = [.. Enumerable.Range(0, team)] },
                    new() { Name = "Ben", UUID = "ben", ActorInfoIndex = [.. Enumerable.Range(team, team)] },
                ],
            },
        });
        server.Raise(new S2C_GameInitActorInfo { ListInfo = [.. units.Select(MakeHero)] });
        server.Raise(new S2C_GameInitActorInfo());
        // The start is raised only once the battle has its online part, and units are created only
        // once the screen exists.
        yield return Wait.Until(static () => Battle.Current?.Online is not null);
        server.Raise(new S2C_GameStart());
        yield return Wait.Until(static () => UIManager.Instance.getUI("FightUI") is not null);
        for (var i = 0; i < units.Length; i++)
        {
            var side = i / team;
            var away = side == 0 ? -1 : 1;
            var isBoss = bosses.Contains(units[i]);
            // Each side stands in columns of three: with a team of 5, unit 3 gets X −2.6 and Z −2.
            // Life drops by 200 per unit, so the bars differ; from a sixteenth unit on it would no
            // longer be above 0.
            server.Raise(new S2C_CreateActor
            {
                ActorIndex = i, InfoIndex = i, PlayerIndex = isBoss ? -1 : side, CampID = side, Hero = !isBoss, CurLife = 3000 - 200 * i,
                X = away * (1.6f + i % team / 3), Z = i % 3 * 2 - 2, OriX = -away,
            });
        }

        for (var rounds = 0; ;)
        {
            server.Raise(new S2C_NotifyCampInfo { GameTime = 143, GameType = kind, CampInfos = camps });
            for (var i = 0; i < units.Length; i++)
            {
                // Each unit strikes its counterpart. Against a boss the minimum caps the target:
                // with a team of 3, units 0 to 2 all aim at 3, and the boss aims at 0.
                var target = i < team ? Math.Min(i + team, units.Length - 1) : i - team;
                server.Raise(new S2C_ActorCastSkill { Result = ActorCastResult.CR_Ok, Index = i, TargetIndex = target, SkillID = 1, OriX = i < team ? 1 : -1 });
            }
            // Comes in rounds 0, 3, 6 and so on. The boss follows the first side in the list, so
            // its index equals the team's size.
            if (kind == GameType.GT_Boss && rounds++ % 3 == 0)
                server.Raise(new S2C_LookEffectPath { ActorIndex = team, Radius = 3 });
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// Serves bosses as well as heroes; skill entries of 0 or less are left out before the lookup.
    /// </summary>
    private static BattleGame.ActorInfo MakeHero(int id)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(id);
        return new BattleGame.ActorInfo
        {
            ID = id, CardType = row.Type, Life = 3000, MoveSpeed = row.MoveSpeed, AttackRange = row.AttackRange, ViewRange = row.ViewRange,
            Skills = [.. row.Skills.Where(static skill => skill > 0).Select(ActorInfo.FromTable)],
        };
    }
}
