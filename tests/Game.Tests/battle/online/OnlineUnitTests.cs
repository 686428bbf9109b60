/*
 * Plays the battle server's part message by message and checks what each one does to the units in
 * the player's game. The constructor takes a stage through the lobby into a battle, where unit 10,
 * the player's own, stands at (0, 0, 0) and unit 20, the enemy, at (0, 0, 6). Messages come in two
 * ways: Hear hands one straight to the client, so its effect shows in the same moment, while
 * stage.Send puts it in a queue that Settle or further frames must empty. xUnit makes a new
 * instance for each case, so each has its own stage.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.BattleClient;
using static Game.PVPStateEffectType;

namespace Game.Tests;

/// <summary>What a battle server lets happen to units.</summary>
public sealed class OnlineUnitTests : IDisposable
{
    private readonly OnlineStage stage = new();

    public OnlineUnitTests() => stage.Begin();

    /// <summary>
    /// Looked up again at each use, so it gives whoever bears the number 10 now, and fails while
    /// nobody does.
    /// </summary>
    private ActorBase Hero => stage.Unit(10);

    private ActorBase Other => stage.Unit(20);

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(1, true, 0)]
    [InlineData(2.5f, false, 2.5f)]
    [InlineData(3.5f, true, 3.5f)]
    public void AUnitThatStopsElsewhereComesThere(float away, bool standsAtOnce, float way)
    {
        // The three cases are three answers to the distance: 1 away is let be and the unit stays,
        // 2.5 away is walked, and 3.5 away is taken at once. That is why mIsMoving is read before
        // a frame is made.
        var place = Other.Object.Position;
        Hear(new S2C_ActorStopMove { Index = 20, X = place.X + away, Z = place.Z });
        Assert.Equal(standsAtOnce, !Other.mIsMoving);
        stage.Game.Runtime.Advance(1);
        Assert.Equal(way, Other.Object.Position.X - place.X, 0.1);
    }

    [Fact]
    public void WhoeverHasRunTooFarStepsBackWithoutTurningRound()
    {
        // At speed 4 he has come about 4 of the 9 after a second, so he is still running when the
        // way back is told.
        Go(9);
        stage.Game.Runtime.Advance(1);
        var stop = Other.Object.Position.X - 1;
        // This order meets a runner and takes him 1 back with his face still forward. The same
        // order below meets one who stands, and there he turns at once.
        Go(-1);
        stage.Game.Runtime.Advance(1);
        Assert.Equal(stop, Other.Object.Position.X, 0.1);
        Assert.Equal(1, Other.Object.Forward.X, 0.1);
        Go(-1);
        Assert.Equal(-1, Other.Object.Forward.X, 0.1);

        void Go(float way) =>
            Hear(new S2C_ActorMoveTo { Index = 20, X = Other.Object.Position.X + way, Z = Other.Object.Position.Z, Speed = 4 });
    }

    /// <summary>Meanwhile the server tells where he will be.</summary>
    [Fact]
    public void WhoeverASkillCarriesGetsThereAndNoFarther()
    {
        var place = Other.Object.Position;
        // Speed times Fram is 5.2, which is also where the stop is told, while ToPosX lies 0.9
        // farther. He has to end at 5.2.
        Hear(new S2C_HitBackSync { ActorIndex = 20, Speed = 0.65f, Fram = 8, ToPosX = place.X + 6.1f, ToPosZ = place.Z });
        Hear(new S2C_ActorStopMove { Index = 20, X = place.X + 5.2f, Z = place.Z });
        stage.Game.Runtime.Advance(0.15);
        // The stop must not put him at its place at once: after 0.15 seconds he is still on the
        // way.
        Assert.InRange(Other.Object.Position.X - place.X, 2, 4);
        Hear(new S2C_ActorSync { ActorInfo = { ActorIndex = 20, PosX = place.X + 5.2f, PosZ = place.Z, MoveSpeed = 4 } });
        stage.Game.Runtime.Advance(0.8);
        Assert.Equal(5.2, Other.Object.Position.X - place.X, 0.1);
    }

    /// <summary>In the same moment, the skill wins the duel, and he begins the next one.</summary>
    [Fact]
    public void WhoeverIsPutSomewhereGoesOnNoWayOfBefore()
    {
        var place = Other.Object.Position;
        Hear(new S2C_HitBackSync { ActorIndex = 20, Speed = 0.53f, Fram = 6, ToPosX = place.X - 4.1f, ToPosZ = place.Z });
        // No frame passes between the two messages, so the carry has hardly begun. Were any of it
        // left, he would be drawn towards -4.1 and not stand at 3 half a second later.
        Hear(new S2C_ActorSetPosition { Index = 20, X = place.X + 3, Z = place.Z });
        stage.Game.Runtime.Advance(0.5);
        Assert.Equal(3, Other.Object.Position.X - place.X, 0.1);
    }

    [Theory]
    [InlineData(T_Stunned, typeof(stunsState))]
    [InlineData(T_Fear, typeof(stunsState))]
    [InlineData(T_SkillImmune, typeof(skiImmuneState))]
    [InlineData(T_StateImmune, typeof(stateImmuneState))]
    [InlineData(T_Forbidden, typeof(forbiddenState))]
    [InlineData(T_Disarm, typeof(disarmState))]
    [InlineData(T_AttackPer, typeof(damageIncreaseState))]
    [InlineData(T_MagicDefense, typeof(defenseState))]
    [InlineData(T_Hit, typeof(missState))]
    [InlineData(T_Dodge, typeof(dodgeState))]
    [InlineData(T_AttackSpeed, typeof(OffsetAttackSpeedPerState))]
    [InlineData(T_MoveSpeedPer, typeof(OffsetMoveSpeedPerState))]
    [InlineData(T_Dot, typeof(poison))]
    public void AStateLastsUntilTheServerEndsIt(PVPStateEffectType kind, Type state)
    {
        // Ending a state that he doesn't have must do no harm: the message is still taken, and the
        // state can begin afterwards.
        Hear(new S2C_ActorRemoveState { Index = 20, Type = (int)kind });
        // Thirty seconds are far more than the one frame that follows, so it is the server's word
        // that ends the state and not its time.
        Hear(new S2C_ActorAddState { Index = 20, CasterIndex = 10, SkillID = 2, Type = (int)kind, Seconds = 30 });
        Assert.Contains(Other.Object.GetInChildren<StateBase>(), shown => shown.GetType() == state);
        Hear(new S2C_ActorRemoveState { Index = 20, Type = (int)kind });
        stage.Advance();
        Assert.DoesNotContain(Other.Object.GetInChildren<StateBase>(), shown => shown.GetType() == state);
    }

    /// <summary>Whoever comes back to a battle hears of both in the same moment.</summary>
    [Theory]
    [InlineData(T_Stunned, typeof(stunsState))]
    [InlineData(T_Forbidden, typeof(forbiddenState))]
    public void AUnitComesWithWhatHoldsIt(PVPStateEffectType kind, Type state)
    {
        // Both messages are queued before a frame is made, so the state is told right behind the
        // unit it belongs to.
        stage.Place(21, 1, 1, Vector3.Zero);
        stage.Send(new S2C_ActorAddState { Index = 21, CasterIndex = 10, SkillID = 2, Type = (int)kind, Seconds = 30 });
        stage.Settle();
        stage.Advance();
        Assert.Contains(stage.Unit(21).Object.GetInChildren<StateBase>(), shown => shown.GetType() == state);
        // A stun holds the unit in place. T_Forbidden leaves it free to move.
        Assert.Equal(kind != T_Stunned, stage.Unit(21).mCanMove);
    }

    /// <summary>Two skills share a picture, and one of them does two things.</summary>
    [Fact]
    public void AnIconGoesWithWhatItStandsFor()
    {
        using OnlineStage own = new();
        // Must come before Begin, which sends Units to the game. Units[1] is the enemy's hero, who
        // casts here as unit 20.
        own.Units[1].Skills = [new Skill(TestTables.Frost, 1, 8, 3), new Skill(TestTables.Sleet, 1, 8, 3)];
        own.Begin();
        // The icon has to outlast the stun, as T_AttackPer of the same skill still needs it. Then
        // T_Forbidden of the other skill keeps it when T_AttackPer goes, and with the last of the
        // three the count is 0.
        Add(T_Stunned, 2);
        Add(T_AttackPer, 2);
        Assert.Equal(1, LeftAfter(T_Stunned));
        Add(T_Forbidden, 3);
        Assert.Equal(1, LeftAfter(T_AttackPer));
        Assert.Equal(0, LeftAfter(T_Forbidden));

        void Add(PVPStateEffectType kind, int skill) =>
            own.Send(new S2C_ActorAddState { Index = 10, CasterIndex = 20, SkillID = skill, Type = (int)kind, Seconds = 30 });

        int LeftAfter(PVPStateEffectType kind)
        {
            // The removal queues behind the states added before it, so the game hears them in
            // order. Settle then waits until it has.
            own.Send(new S2C_ActorRemoveState { Index = 10, Type = (int)kind });
            own.Settle();
            return own.Unit(10).mShowDebuffList["frost"].Count;
        }
    }

    /// <summary>Two, and half of one for each body.</summary>
    [Theory]
    [InlineData(2.9f, true)]
    [InlineData(3.1f, false)]
    public void AHeldAttackReachesAsFarAsOnTheServer(float away, bool strikes)
    {
        // The reach is 2 + 0.5 + 0.5 = 3, so 2.9 is just inside and 3.1 just outside.
        Other.Object.Position = Hero.Object.Position + away * Vector3.UnitZ;
        Global.AutoRun = Global.AutoCommonAttack = true;
        stage.Advance();
        Assert.Equal(strikes, !Hero.IsNoAttackAction());
    }

    [Fact]
    public void ASpeedThatIsToldWithoutItsFractionChangesNone()
    {
        Hear(new S2C_ActorMoveTo { Index = 20, Z = 9, Speed = 4.6f });
        // A sync carries whole speeds, and 5 is what 4.6 rounds to. Taking it over would make the
        // unit faster than the server moves it.
        Hear(new S2C_ActorSync { ActorInfo = new() { ActorIndex = 20, PosZ = 6, MoveSpeed = 5 } });
        Assert.Equal(4.6f, Other.Info.MoveSpeed);
    }

    [Fact]
    public void ACastBeginsBeforeTheServerAnswers()
    {
        // He has to be running first, or the check that the cast stops him would prove nothing.
        Hear(new S2C_ActorMoveTo { Index = 10, X = 9, Speed = 4 });
        stage.Battle.Cast(2);
        Assert.Equal(("skill2", 2, false), (Hero.mAnimator!.StateName, Hero.curSkillID, Hero.mIsMoving));
        Assert.Equal(2, stage.Until<C2S_ActorCastSkill>().SkillID);
        // The answer comes while the skill is already shown. It may add the target, but must not
        // start the animation again, which would set this time back.
        var before = Hero.mAnimator.NormalizedTime;
        Hear(Cast(10, 2));
        Assert.Equal((Other.Object, true), (Hero.SkillTarget, Hero.mAnimator.NormalizedTime >= before));

        // For somebody else's unit the message itself begins the skill, as nobody cast it here.
        Hear(Cast(20, 2));
        Assert.Equal("skill2", Other.mAnimator!.StateName);
        // Lets the first skill end, so that the next cast begins at once and doesn't wait.
        stage.Game.Runtime.Advance(3);
        stage.Battle.Cast(3);
        Assert.Equal("skill3", Hero.mAnimator.StateName);
        // A refusal takes back what was shown ahead of the answer.
        Hear(new S2C_ActorCastSkill { Result = BattleGame.ActorCastResult.CR_NoTarget, Index = 10, SkillID = 3 });
        Assert.Equal("stand", Hero.mAnimator.StateName);
    }

    /// <summary>Who strikes goes on until the server hears of the stick. In a skill, the stick has to wait.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void TheServerHearsOfTheStickDuringABlow(int slot, bool isHeard)
    {
        Hear(Cast(10, slot));
        // A stick pushed half way, against the direction in which he strikes.
        Hero.RunTo(-Vector3.UnitZ / 2);
        stage.Advance();
        Assert.Equal(isHeard, stage.Orders.Exists(static order => order is C2S_ActorMoveTo));
    }

    /// <summary>The nearest enemy is out of reach, and the hero would run to him before he casts.</summary>
    [Fact]
    public void AHeldAttackRunsNowhereWhileASkillWaits()
    {
        // The enemy is 6 away and the reach is 3, so with both switches on he would set out at
        // once if no skill were waiting.
        Global.AutoRun = Global.AutoCommonAttack = true;
        stage.Battle.Cast(2);
        stage.Battle.Cast(3);
        stage.Game.Runtime.Advance(1.2);
        // Gathers the requests of the whole 1.2 seconds too, since they arrive ahead of the mark
        // that Advance waits for.
        stage.Advance();
        Assert.DoesNotContain(stage.Orders, static order => order is C2S_ActorMoveTo);
        // The run was put off and not dropped: it comes once the skills are done.
        stage.Until<C2S_ActorMoveTo>();
    }

    [Fact]
    public void TheServerTellsWhenASkillIsReady()
    {
        Hear(new S2C_ActorSkillColddown { Index = 10, SkillID = 2, Colddown = 4000 });
        // The message counts milliseconds, while CurColdDown is the moment on the clock when the
        // skill is ready: 4000 becomes now + 4.
        Assert.Equal(stage.Now + 4, Hero.SkillDict[2].CurColdDown, 0.1);
        // Number 5 is kept in mRelifeSkill, not looked up in SkillDict here.
        Hear(new S2C_ActorSkillColddown { Index = 10, SkillID = 5, Colddown = 9000 });
        Assert.Equal(stage.Now + 9, Hero.mRelifeSkill.CurColdDown, 0.1);
        Assert.True(stage.Battle.MayAttack);
        // Asking for a blow bars the next one at once, before the server has said how long.
        stage.Battle.Cast(1);
        Assert.False(stage.Battle.MayAttack);
        Hear(new S2C_ActorSkillColddown { Index = 10, SkillID = 1, Colddown = 500 });
        stage.Game.Runtime.Advance(0.6);
        Assert.True(stage.Battle.MayAttack);
    }

    [Fact]
    public void WhoeverIsLeftAfterADuelHasAllSkillsReady()
    {
        using OnlineStage duel = new(BattleGame.GameType.GT_DeathMatch);
        duel.Begin();
        duel.Send(new S2C_ActorSkillColddown { Index = 10, SkillID = 2, Colddown = 60_000 });
        duel.Send(new S2C_DestroyActor { Index = 20 });
        duel.Settle();
        // A moment that isn't later than now means ready. Had the cooldown stayed, it would lie
        // about 60 seconds ahead.
        Assert.InRange(duel.Unit(10).SkillDict[2].CurColdDown, 0, duel.Now);
    }

    /// <summary>He would strike the air while the server still waits.</summary>
    /// <param name="told">Other servers tell 1, whatever the pace.</param>
    [Theory]
    [InlineData(50, 2)]
    [InlineData(200, 0.5)]
    [InlineData(1, 1)]
    public void ABlowOfThePlayerTakesAsLongAsTheServerSays(int told, double seconds)
    {
        Hero.cast(1);
        stage.Battle.Cast(1);
        // The pace is in percent of one blow a second: 50 gives 100 / 50 = 2 seconds and 200 gives
        // 0.5. By that rule 1 would be 100 seconds, so it counts as the usual one second. The
        // checks lie 0.15 seconds before and after the end.
        Hear(new S2C_ActorCastSkill { Result = BattleGame.ActorCastResult.CR_Ok, Index = 10, TargetIndex = 20, SkillID = 1, AttackSpeed = told, OriZ = 1 });
        stage.Game.Runtime.Advance(seconds - 0.15);
        Assert.Equal((false, false), (stage.Battle.MayAttack, Hero.IsNoAttackAction()));
        stage.Game.Runtime.Advance(0.3);
        Assert.Equal((true, true), (stage.Battle.MayAttack, Hero.IsNoAttackAction()));
    }

    [Fact]
    public void WhoFallsComesBackUnderTheSameNumber()
    {
        // Kept because Hero finds nobody once the unit is gone from AllActors.
        var fallen = Hero;
        Hear(new S2C_ActorDamage { Index = 10, CasterIndex = 20, Value = 1000, MaxLife = 1000 });
        Hear(new S2C_DestroyActor { Index = 10 });
        Assert.Equal((-1, false, false), (stage.Battle.CurActorIndex, fallen.mIsAlive, stage.Battle.AllActors.ContainsKey(10)));
        stage.Place(10, 0, 0, Vector3.Zero);
        stage.Settle();
        Assert.Equal((10, ActorType.AT_Self, 1000), (stage.Battle.CurActorIndex, Hero.mType, Hero.Info.Life));
    }

    /// <summary>His body is free for the next who comes, friend or enemy.</summary>
    [Fact]
    public void WhoeverWatchesAFriendWhoFallsIsWithHisOwnHeroAgain()
    {
        stage.Place(11, 0, 0, new Vector3(5, 0, 0));
        stage.Settle();
        // Set by hand, as if the player were watching his friend.
        Battle.Current!.mainCharacter = stage.Unit(11).Object;
        Hear(new S2C_DestroyActor { Index = 11 });
        Assert.Null(Battle.Current!.mainCharacter);
        Assert.Contains($"changeHero({Hero.Object.Name})", stage.Game.Shown);
    }

    [Fact]
    public void OnlyTheLivingShineThroughThoseWhoHideThem()
    {
        // Taken before he falls, so that the check afterwards is on the same look he was drawn
        // with.
        var look = Other.Object.GetInChildren<ModelRenderer>().First().DrawnLook;
        Assert.Contains(Look.WhenHidden, look.Colors.Keys);
        Hear(new S2C_DestroyActor { Index = 20 });
        Assert.DoesNotContain(Look.WhenHidden, look.Colors.Keys);
    }

    /// <summary>
    /// The target is the other of the two: 30 - 10 = 20 and 30 - 20 = 10. It fits no other caster.
    /// </summary>
    private static S2C_ActorCastSkill Cast(int caster, int skill) =>
        new() { Result = BattleGame.ActorCastResult.CR_Ok, Index = caster, TargetIndex = 30 - caster, SkillID = skill, OriZ = 1 };

    /// <summary>
    /// Skips the queue, the connection and Delay, and fails the test if the client doesn't take the
    /// message. It needs a battle that has begun, as there is no client before.
    /// </summary>
    private void Hear(BattleReply message) => Assert.True(stage.Battle.battleClient!.Raise(message));
}
