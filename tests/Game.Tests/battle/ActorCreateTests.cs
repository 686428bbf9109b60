/*
 * Checks what ActorCreate makes for each kind of battle: which side the unit is on, where it is
 * registered, what the mode is told and when. The dungeon and the other modes are witnesses that
 * write down the calls they get. Watch runs one creation on a fresh effect, frame by frame until
 * the effect is gone, and sums up the outcome in one line. The tests compare these lines, so a
 * change of order or timing shows up as a changed text.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class ActorCreateTests : IDisposable
{
    private const string Model = "arena/ActorBase";

    private readonly Arena arena = new();
    /// <summary>
    /// Stands both for the dungeon's TeamRoles and for the team fight's mSelfDict, so "own" in a
    /// result does not tell which of the two was filled.
    /// </summary>
    private readonly Dictionary<int, ActorBase> own = [];
    private readonly Dictionary<int, ActorBase> others = [];
    /// <summary>
    /// Holds the witnesses' calls as text, such as onActorCreated(7). Watch reports the first one.
    /// </summary>
    private readonly List<string> told = [];

    public ActorCreateTests()
    {
        // Makes the pool of the model.
        arena.Dummy("first", ActorType.AT_Friend, Vector3.Zero);
        var battle = arena.Battle;
        battle.Dungeon = Witness.Of<IDungeonManager>(told, (nameof(IDungeonManager.TeamRoles), own), (nameof(IDungeonManager.CurDungeon), new Dungeon()));
        battle.TeamFight = Witness.Of<ITeamFight>(told, (nameof(ITeamFight.mSelfDict), own), (nameof(ITeamFight.mEnemyDict), others));
        battle.Guard = Witness.Of<IDungeonGuardType>(told);
        battle.GuideFight = Witness.Of<IGuideFight>(told);
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void EachKindOfBattleGetsItsOwnKindOfUnit()
    {
        var card = new Card { ID = 7 };
        var info = new ActorInfo();
        var place = new Vector3(2, 0, 2);
        var turn = new Vector3(0, 90, 0);
        var rotation = Turn.FromDegrees(turn);
        var monster = arena.Dummy("monster", ActorType.AT_Enemy, place);
        // While inactive it is missing from the live units that Watch notes beforehand, so it
        // counts as new when createEnemy brings it back.
        monster.Object.SetActive(false);

        // What it is and whom it joins; what the mode hears; when that is, and when the effect is gone.
        (string Expected, Action<ActorCreate> Create)[] cases =
        [
            ("AT_Self turned main keys role own, onActorCreated(7), 1.55 4.05", c => c.createActor(-1, 7, Model, "", info, place, turn, true)),
            ("AT_Friend turned role own, onActorCreated(7), 1.6 4.1", c => c.createActor(-1, 7, Model, "", info, place, turn, false)),
            ("AT_Enemy, onTriggerMonsterCreate(monster), 2.15 3.65", c => c.createEnemy(monster, 2, true)),
            ("AT_Self turned main role own, onActorCreated(7), 1.7 4.2", c => c.createArenaActor(card, Model, "", info, place, rotation, true)),
            ("AT_Friend turned role own, onBackupCreated(7, old), 1.75 4.25", c => c.createSummitArenaActorBackUp(card, Model, "", info, place, rotation, "old")),
            ("AT_Enemy turned others, onEnemyBackupCreated(7), 1.8 4.3", c => c.createSummitArenaEnemy(card, Model, "", info, place, rotation)),
            ("AT_Friend guard, onGuardCreated(7), 1.85 4.35", c => c.createGuard(7, Model, "", info, place)),
            ("AT_Friend boss, onActorCreated(Friend1), 0.1 2.6", c => c.createGuideBoss(Model, "", "Friend1", info, place)),
            ("AT_Friend, onFriendActorCreated(Friend2), 1.9 3.4", c => c.createGuideActor(Model, "", "Friend2", info, place, false)),
            ("AT_Self main keys role own, onActorCreated(7), 1.95 4.45", c => c.createMineRobActor(7, Model, "", info, place, true)),
            ("AT_Friend turned role own, onEndlessTowerChangeActorCreated(old, 7), 1.5 4", c => c.createEndlessOtherActor(-1, 7, Model, "", info, place, turn, "old")),
            ("AT_Self main keys role, , 1.55 4.05", c => c.createWorldBossActor(7, Model, "", info, place, true)),
        ];
        // The cases run one after another in the same arena, and units from earlier ones may still
        // be alive; Watch leaves those out. The world boss expects no call at all, hence the blank
        // between its commas.
        Assert.Equal(cases.Select(static c => c.Expected), cases.Select(c => Watch(c.Create)));
    }

    [Fact]
    public void AModeThatWaitsForItsUnitsHearsOfThoseThatCannotBeMade()
    {
        // The missing model still leads to the call, with none in place of the unit and at the
        // same 1.55 as for a unit that was made. A mode that waits for this call would otherwise
        // never go on.
        Assert.Equal(", onActorCreated(none), 1.55 4.05", Watch(static c => c.createMineRobActor(
            7, "heroes/nobody", "", new ActorInfo(), Vector3.Zero, true)));
        Assert.Equal(", onNpcCreate(none), 1.1 2.6", Watch(static c => c.createNpc(7, 3, Vector3.Zero, Vector3.Zero)));
    }

    /// <summary>Lets a unit appear and tells what came of it.</summary>
    private string Watch(Action<ActorCreate> create)
    {
        var game = GameManager.Instance;
        game.mRoles.Clear();
        // Every map brings its own.
        game.mKeyBoardEvent?.Object.DestroyNow();
        new SceneObject("keyboardEvent").Add<keyboardEvent>();
        (arena.Battle.mainCharacter, var before) = (null, LiveUnits.Current.ToList<ActorBase>());
        told.Clear();
        own.Clear();
        others.Clear();
        var clock = arena.Runtime.Clock;
        // NaN means that nothing has appeared yet, which a time of 0 could not express.
        var (start, appeared) = (clock.Time, double.NaN);
        var effect = new SceneObject("effect", arena.Battle.Object);
        create(effect.Add<ActorCreate>());
        ActorBase? unit = null;
        // The effect's own end closes the watch, so the clock then gives the second time in the
        // result.
        while (effect.Exists())
        {
            arena.Runtime.Advance();
            unit ??= LiveUnits.Current.FirstOrDefault<ActorBase>(u => !before.Contains(u));
            // A call counts as well as a unit, because a creation that fails brings no unit and
            // would otherwise have no first time.
            if (double.IsNaN(appeared) && (unit is not null || told.Count > 0))
                appeared = clock.Time;
        }

        (bool Holds, string Word)[] facts =
        [
            (unit?.Object.Forward.X > 0.9f, "turned"), (unit is { mIsBoss: true }, "boss"), (unit is { mIsGuardNpc: true }, "guard"),
            (unit is not null && arena.Battle.mainCharacter == unit.Object, "main"),
            (unit is not null && game.mKeyBoardEvent.OrNone()?.mPlayer == unit, "keys"), (game.mRoles.Count > 0, "role"),
            (own.Count > 0, "own"), (others.Count > 0, "others"),
        ];
        // Without a unit the type is an empty text, so the line begins with the comma that the
        // failed creations expect.
        var words = facts.Where(static f => f.Holds).Select(static f => f.Word).Prepend($"{unit?.mType}");
        return FormattableString.Invariant(
            $"{string.Join(' ', words)}, {told.FirstOrDefault()}, {Round(appeared)} {Round(clock.Time)}");

        // Gives seconds since the start in steps of 0.05, which hides the length of a frame: 1.533
        // times 20 is 30.66, rounded 31, and that makes 1.55.
        double Round(double time) => Math.Round((time - start) * 20) / 20;
    }
}
