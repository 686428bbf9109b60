/*
 * Runs the starts listed in StateStart.All against a single unit and compares its look before and
 * after, so that a state which leaves something behind is caught whatever ended it. Look joins the
 * unit's own look, the button locks last told to the screen and the names of active child objects
 * into one text. Other tests check that on a battle server only a told start has an effect, and
 * that running states allocate no memory. The starts share one unit, so each round has to clean up
 * before the next.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>What holds for all states, those that are yet to come included: the test finds them by itself.</summary>
public sealed class EveryStateTests : IDisposable
{
    private readonly Arena arena = new(random: new Dice());
    private readonly List<string> screen = [];
    private readonly ActorBase unit;
    private readonly ActorBase caster;

    public EveryStateTests()
    {
        GameManager.Instance.mFightUI = Witness.Of<IFightUI>(screen);
        // The same unit bears one state after another, so it gets life enough to outlast those
        // that hurt.
        unit = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero, static card =>
        {
            card.CurLife = card.Life = 100_000_000;
            (card.DamageResist, card.Critical, card.StealLife) = (2000, 1000, 500);
        });
        caster = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 3));
    }

    /// <summary>
    /// Passes names and not the starts themselves; the tests look the starts up again by name.
    /// Sorting keeps the order of cases steady.
    /// </summary>
    public static TheoryData<string> States => [.. StateStart.All.Select(static s => s.Key.Name).Order()];

    public void Dispose() => arena.Dispose();

    [Theory]
    [MemberData(nameof(States))]
    public void HoweverItEndsTheUnitIsAsBefore(string name)
    {
        (string Name, Action<StateStart, StateBase> End)[] endings =
        [
            ("its time", static (_, _) => { }),
            ("its end", static (_, state) => state.onStateEnd()),
            ("its removal", static (_, state) => state.Destroy()),
            ("a dispel", static (_, state) => state.subBuffByPercent(10000)),
            ("a renewal", (start, _) => start.On(unit, caster)),
            ("a refusal", Refuse),
            ("a purge", (_, _) =>
            {
                unit.removeAllBuffState();
                unit.removeAllDebuffState();
            }),
            ("an end of all", (_, _) => unit.removeAllState()),
        ];
        // Lets the new arena settle, so that the look taken next is the one to which the unit
        // should return.
        arena.Advance(0.2);
        var before = Look();
        foreach (var start in StateStart.All.First(s => s.Key.Name == name))
        {
            foreach (var (ending, end) in endings)
            {
                var state = start.On(unit, caster);
                arena.Advance(0.1);
                end(start, state);
                // A state without a finite end would outlast any wait, so it is removed by hand.
                if (!float.IsFinite(state.StateTime))
                    unit.removeAllState();
                // A renewal comes 0.1 s after the first start and so ends 0.1 s later. This wait
                // still leaves 0.2 s after it.
                arena.Advance(StateStart.Seconds + 0.2);
                // Start and ending stand in both texts, so a failure names its case.
                Assert.Equal($"{start}, {ending}\n{before}", $"{start}, {ending}\n{Look()}");
            }
        }

        // Without this, a state that never began would pass, as nothing would have changed.
        Assert.Contains(arena.Trace, t => t.StartsWith($"Axe suffers {name}"));

        // Shuts out both harmful and helpful states, as the name does not tell which kind this one
        // is. Both are set back by hand: a helpful state may leave the count unused, and it would
        // then refuse the next start.
        void Refuse(StateStart start, StateBase state)
        {
            unit.mStateImmuneCount = 1;
            unit.mCanAddBuffState = false;
            start.On(unit, caster);
            unit.mStateImmuneCount = 0;
            unit.mCanAddBuffState = true;
        }
    }

    /// <summary>A replayed cast neither begins a state nor touches one that the server has begun.</summary>
    [Theory]
    [MemberData(nameof(States))]
    public void OnTheBattleServerOnlyThatBeginsIt(string name)
    {
        // These two are not held to the rule.
        if (name is nameof(changeColorState) or nameof(changeAlphaState))
            return;
        var isTelling = false;
        // The answer reads the local variable at each call, so the test can switch between told
        // and untold while the battle runs.
        arena.Battle.Online = Witness.Of<IBattleManager>([], (nameof(IBattleManager.IsTelling), (object?[] _) => (object)isTelling));
        Global.isPvPBattle = true;
        arena.Advance(0.2);
        var before = Look();
        // SetEffect changes how one looks that runs.
        foreach (var start in StateStart.All.First(s => s.Key.Name == name).Where(static s => s.Operation.Name != "SetEffect"))
        {
            start.On(unit, caster);
            arena.Advance(0.1);
            Assert.Equal($"{start}\n{before}", $"{start}\n{Look()}");
            Assert.Empty(unit.Object.GetAll<StateBase>());

            // Raised only around this one start, which thereby counts as the server's.
            isTelling = true;
            var state = start.On(unit, caster);
            isTelling = false;
            var end = state.StateTime;
            arena.Advance(0.1);
            var told = Look();
            start.On(unit, caster);
            // The untold start comes 0.1 s after the told one, so a renewal would show as a later
            // end.
            Assert.Equal((start, end, told), (start, state.StateTime, Look()));
            unit.removeAllState();
            arena.Advance(StateStart.Seconds + 0.2);
        }
    }

    [Fact]
    public void StepsLeaveNoGarbage()
    {
        // The witness writes a text for each call, which would count as garbage.
        GameManager.Instance.mFightUI = null;
        foreach (var starts in StateStart.All)
        {
            // The first round is not judged: compiling methods and filling caches or lists
            // allocate once.
            GarbageOf(starts);
            Assert.Equal((starts.Key.Name, 0), (starts.Key.Name, GarbageOf(starts)));
        }

        // Begins the starts of one type together, lets 0.1 s pass so that the beginning itself is
        // not measured, then counts the bytes of six steps. The counter is that of this thread, so
        // tests running beside it do not disturb it.
        long GarbageOf(IEnumerable<StateStart> starts)
        {
            foreach (var start in starts)
                start.On(unit, caster);
            arena.Advance(0.1);
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 6; i++)
                arena.Runtime.Advance();
            var garbage = GC.GetAllocatedBytesForCurrentThread() - before;
            unit.removeAllState();
            arena.Advance(0.1);
            return garbage;
        }
    }

    private string Look()
    {
        return string.Join('\n', [
            UnitLook.Of(unit),
            $"locks {IsLocked("setActorSkillLock")} {IsLocked("setActorCommonLock")}",
            $"below it {string.Join(' ', unit.Object.Children.Where(static c => c.IsActive).Select(static c => c.Name))}",
        ]);

        // Only the last call counts, and a lock never mentioned reads as open.
        bool IsLocked(string call) => screen.FindLast(n => n.StartsWith(call))?.EndsWith("True)") == true;
    }
}
