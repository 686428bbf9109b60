using System.Numerics;
using ClientCore;
using ClientCore.Tests;
using World;

namespace Game.Tests;

/// <summary>
/// What a player sees of a battle on the world's own battle server. Both go on step by step: as long as each had a clock of its own,
/// luck decided who was hit. Only what the player asks for may still be heard a step later in one run than in another.
/// </summary>
public sealed class BattleWithServerTests : IDisposable
{
    private const double Step = 0.1;
    private const int FramesAStep = 3;
    private const int LongestFight = 60;

    private readonly ManualTime time = new();
    private readonly World.World world;
    private readonly SessionStage game = new();
    private int battle;
    private int seconds;
    private float lastWord;
    private float heard;

    public BattleWithServerTests()
    {
        world = new World.World(time, new Random(1), TestWorld.Content);
        game.Meanwhile += () => world.Battleground.Pump();
        Global.settingsLoaded = true;
        game.Join();
    }

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void WhoComesBackSeesWhenHisHeroDoes()
    {
        Fight(BattleGame.GameType.GT_Solo, heroes: 1);
        Pass(IsAwaited, static () => BattleManager.Instance.battleClient!.actorMoveTo(0, 0, 1));
        ComeBack();
        Assert.True(IsAwaited());
        Pass(static () => UIManager.Instance.getUI<UGUI_FightUI>("FightUI")?.mMainActor is { mIsAlive: true });
    }

    /// <summary>Those who have fallen in a lane wait for the others, and keep their places until then.</summary>
    [Fact]
    public void WhoComesBackSeesWhoHasFallen()
    {
        Fight(BattleGame.GameType.GT_SingleTower, heroes: 6);
        Pass(static () => Fallen.Any());
        var fallen = Fallen.ToArray();
        ComeBack();
        Assert.Equal(fallen, Fallen);
    }

    /// <summary>Where the map has to be loaded first, the first picture would else be of his base.</summary>
    [Fact]
    public void WhoComesBackFindsTheViewAtHisHero()
    {
        Fight(BattleGame.GameType.GT_Solo, heroes: 1, life: 1_000_000);
        Pass(static () => WayToEnemy is { X: < 3 }, static () => BattleManager.Instance.PvPMainActor?.RunTo(Vector3.UnitX / 2));
        ComeBack();
        Assert.True(Vector3.Distance(BattleManager.Instance.PvPMainActor!.Object.Position, BattleManager.Instance.initPosition) < 1);
    }

    /// <summary>In a lane, they wait for each other. The enemy goes on to the towers.</summary>
    [Fact]
    public void WhoeverHasNobodyLeftSeesHisTowersUntilHisHeroesAreBack()
    {
        Fight(BattleGame.GameType.GT_SingleTower, heroes: 6);
        Pass(static () => Fallen.Count() == 6, static () => BattleManager.Instance.PvPMainActor?.RunTo(Vector3.UnitX / 2));
        Assert.True(Followed is DungeonTower { mType: ActorType.AT_SelfTower, mID: 1 });
        Pass(static () => Followed is DungeonTower { mType: ActorType.AT_SelfTower, mID: 0 });
        Pass(static () => !Fallen.Any());
        Assert.Equal(BattleManager.Instance.PvPMainActor, Followed);
    }

    /// <summary>They begin and come back beside their springs, and the bases stand in their way. The player runs straight at his own.</summary>
    [Fact]
    public void EverybodyComesToTheFightWithoutAJump()
    {
        const int countDown = 6;
        const int meeting = 13;
        Fight(BattleGame.GameType.GT_SingleTower, heroes: 6);
        Dictionary<ActorBase, Vector3> places = [];
        var farthest = 0f;
        Pass(() => seconds > meeting, () =>
        {
            if (seconds > countDown)
                BattleManager.Instance.PvPMainActor?.RunTo(Vector3.UnitX / 2);
            foreach (var unit in BattleManager.Instance.AllActors.Values)
            {
                farthest = Math.Max(farthest, Vector3.Distance(places.GetValueOrDefault(unit, unit.Object.Position), unit.Object.Position));
                places[unit] = unit.Object.Position;
            }
        });
        Assert.InRange(farthest, 0.1, 1);
    }

    /// <summary>One press is enough to strike on. Whoever steers needn't wait for a pause between two blows.</summary>
    [Fact]
    public void WhoeverSteersAwayFromAFightLeavesIt()
    {
        const float near = 2.5f;
        // Half of the time may go by until the blow has ended that he has begun.
        const float away = 2;
        Fight(BattleGame.GameType.GT_Solo, heroes: 1, life: 1_000_000);
        Pass(static () => WayToEnemy is { } way && way.Length() < near, static () => BattleManager.Instance.PvPMainActor?.RunTo(Vector3.Normalize(WayToEnemy ?? Vector3.UnitX) / 2));
        BattleManager.Instance.Cast(1);
        Pass(seconds: 3);
        var hero = BattleManager.Instance.PvPMainActor!;
        var (place, back) = (hero.Object.Position, -Vector3.Normalize(WayToEnemy!.Value) / 2);
        Pass(seconds: 2, () => hero.RunTo(back));
        Assert.True(Vector3.Distance(place, hero.Object.Position) > away);
    }

    /// <summary>The player's heroes who are marked as fallen above the battle.</summary>
    private static IEnumerable<int> Fallen => UIManager.Instance.getUI("FightUI")?.Object.GetInChildren<UGUI_FightUIHeroesActorIcon_ST>()
        .Where(static icon => icon.Object.Name.StartsWith("own", StringComparison.Ordinal) && icon.mDeathStateObj!.IsActive).Select(static icon => icon.CardID) ?? [];

    private static ActorBase? Followed => Battle.Current!.mainCharacter?.Get<ActorBase>();

    /// <summary>What the game knows of a tower, which is told anew to whoever comes back.</summary>
    private static ActorInfo? Tower => BattleManager.Instance.AllActors.Values.OfType<DungeonTower>().FirstOrDefault()?.Info;

    private static Vector3? WayToEnemy => BattleManager.Instance is { PvPMainActor: { } own, AllActors.Values: var all }
        && all.FirstOrDefault(static unit => unit is { mType: ActorType.AT_Enemy } and not DungeonTower) is { } enemy ? enemy.Object.Position - own.Object.Position : null;

    private bool IsAwaited() => game.Texts.Any(static text => text.StartsWith("Revive in", StringComparison.Ordinal));

    /// <summary>Goes to a battle against a resident, with heroes who fall at the first blow.</summary>
    private void Fight(BattleGame.GameType kind, int heroes, int life = 1)
    {
        List<Card> MakeTeam(int first) => [.. Enumerable.Range(first, heroes).Select(static hero => HeroBook.Make(hero, 30))];
        var team = MakeTeam(100021);
        team.ForEach(hero => hero.Life = life);
        BattlePlayer me = new(game.Player.UUID, game.Player.Name, game.Player.Level, team, IsResident: false);
        battle = world.Battleground.Open(
            new BattleOrder(new FightGame.GameInfo { GameType = kind, MapID = 8, MaxFighterPerSide = 1, MaxHeroPerFighter = heroes, MaxSide = 2 },
                [[me], [new("she", "She", 30, MakeTeam(100031), IsResident: true)]]),
            static _ => { });
        (Global.svrBattleHostname, Global.svrBattleHostport, Global.battleGameIndex) = (world.Battleground.Host, world.Battleground.Port, me.Key);
        BattleManager.Instance.StartBattleNetWork();
        BattleManager.Instance.battleClient!.OnNotifyCampInfo += (_, _) => seconds++;
        BattleManager.Instance.battleClient.OnActorStopMove += (index, word, _, _) => heard = index == -1 ? word : heard;
        var waited = 0;
        game.Until(() =>
        {
            // The battle begins with the first step after everybody has come.
            time.Advance(0.001);
            waited++;
            return UIManager.Instance.getUI("FightUI") is not null && Tower is not null;
        });

        // At the end of each second, the server tells how the battle stands: whoever has heard that has heard all before it.
        time.Advance((1000 - waited % 1000) / 1000.0);
        var told = seconds;
        game.Until(() => seconds > told);
    }

    /// <summary>Loses the connection, and sees the battle again. No time passes in it.</summary>
    private void ComeBack()
    {
        var before = Tower;
        BattleManager.Instance.battleClient!.close();
        var told = seconds;
        game.Until(() => Tower is { } again && again != before && seconds > told);
    }

    /// <summary>Has the server make its step, and the player hear all of it: the last word is about nobody.</summary>
    private void Hear()
    {
        world.Battleground.Pump();
        world.Battleground.Tell(battle, new BattleClient.S2C_ActorStopMove { Index = -1, X = ++lastWord });
        world.Battleground.Pump();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            BattleManager.Instance.battleClient!.update();
            return heard == lastWord;
        }, TimeSpan.FromSeconds(60)));
    }

    private void Pass(int seconds, Action? act = null) => Pass(() => seconds-- == 0, act);

    /// <summary>Lets the battle go on for whole seconds until something is so, and all that the server has said is heard.</summary>
    /// <param name="act">What the player does in every frame.</param>
    private void Pass(Func<bool> happened, Action? act = null)
    {
        for (var passed = 0; !happened(); passed++)
        {
            Assert.True(passed < LongestFight, string.Join(" / ", game.Texts));
            var told = seconds;
            for (var left = 1.0; left > Step / 2; left -= Step)
            {
                time.Advance(Step);
                Hear();
                for (var frame = 0; frame < FramesAStep; frame++)
                {
                    act?.Invoke();
                    game.Runtime.Advance();
                }
            }

            game.Until(() => seconds > told);
        }
    }
}
