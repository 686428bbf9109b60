using Engine.Tests;
using World;

namespace Game.Tests;

/// <summary>A battle on the world's own battle server whose time the test sets, as nobody wants to wait for a hero to fall.</summary>
public sealed class FallenHeroTests : IDisposable
{
    private const double Step = 0.1;
    private const int LongestFight = 3000;

    private readonly SetClock clock = new();
    private readonly WorldHost world;
    private readonly HeadlessGame game;

    public FallenHeroTests()
    {
        world = TestWorld.Begin(time: clock);
        game = new HeadlessGame(world);
        game.AddTestWindows("LoginUI", "MainUI", "PvPBattleUI");
        game.Enter("Ann");
        Global.GuideStep = -1;
    }

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact(Skip = "About one time in eight, the hero doesn't fall or doesn't come back before time is up; the cause isn't known.")]
    public void WhoComesBackSeesWhenHisHeroDoes()
    {
        Ask(static me => me.State.Cards.ForEach(static hero => hero.Life = 1));
        Ask(static me => me.World.Commands.Run("fight Solo 8"));
        Until(IsAwaited);
        var before = Tower;
        Ask(static me => me.World.Commands.Run("cut"));
        Until(() => Tower is { } again && again != before);
        Until(IsAwaited, most: 40);
        Until(static () => UIManager.Instance.getUI<UGUI_FightUI>("FightUI")?.mMainActor is { mIsAlive: true });
    }

    /// <summary>Those who have fallen in a lane wait for the others, and keep their places until then.</summary>
    [Fact]
    public void WhoComesBackSeesWhoHasFallen()
    {
        Ask(static me => me.State.Cards.ForEach(static hero => hero.Life = 1));
        Ask(static me => me.World.Commands.Run("fight SingleTower 8"));
        Until(static () => Fallen.Any());
        var (before, fallen) = (Tower, Fallen.ToArray());
        Ask(static me => me.World.Commands.Run("cut"));
        Until(() => Tower is { } again && again != before && Fallen.Any());
        Assert.Empty(fallen.Except(Fallen));
    }

    /// <summary>The player's heroes who are marked as fallen above the battle.</summary>
    private static IEnumerable<int> Fallen => UIManager.Instance.getUI("FightUI")?.Object.GetInChildren<UGUI_FightUIHeroesActorIcon_ST>()
        .Where(static icon => icon.Object.Name.StartsWith("own", StringComparison.Ordinal) && icon.mDeathStateObj!.IsActive).Select(static icon => icon.CardID) ?? [];

    /// <summary>What the game knows of a tower, which is told anew to whoever comes back.</summary>
    private static ActorInfo? Tower => BattleManager.Instance.AllActors.Values.OfType<DungeonTower>().FirstOrDefault()?.Info;

    private bool IsAwaited() => game.Texts.Any(static text => text.StartsWith("Revive in", StringComparison.Ordinal));

    private void Ask(Action<Resident> deed) => world.Ask(w =>
    {
        deed(w.ResidentOf("Ann"));
        return true;
    }).Wait();

    private void Until(Func<bool> happened, int most = LongestFight)
    {
        for (var steps = 0; !happened(); steps++)
        {
            Assert.True(steps < most, string.Join(" / ", game.Texts));
            game.Runtime.Advance(Step);
            clock.Advance(Step);

            // The world has a thread of its own.
            Thread.Sleep(5);
        }
    }

    private sealed class SetClock : TimeProvider
    {
        private long ticks;

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        public override DateTimeOffset GetUtcNow() => CanvasStage.Start + TimeSpan.FromTicks(GetTimestamp());

        public override long GetTimestamp() => Interlocked.Read(ref ticks);

        public void Advance(double seconds) => Interlocked.Add(ref ticks, (long)(seconds * TimeSpan.TicksPerSecond));
    }
}
