/*
 * Plays attacks and skills in a small battle and checks the order of events, the animator's state,
 * cooldowns and the choice of target. Place makes a Fighter through the Arena, while dummies serve
 * as targets. Story gives the trace without the damage at the end of a line; it is evaluated anew
 * at each use, so it shows what has happened by then. Its first lines tell who appeared, which is
 * why the tests skip them. An attack may use up Global.AutoRun, so tests that attack repeatedly
 * set it again each time.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>Attacks and skills as the clips of a real figure drive them.</summary>
public sealed class CastCycleTests : IDisposable
{
    /// <summary>
    /// As far as the attack range on the Arena's cards, so whoever stands here can be struck
    /// without a run.
    /// </summary>
    private static readonly Vector3 ahead = new(0, 0, 1.5f);

    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void TheHeroRunsToItsTargetAndStrikesInThreeMovements()
    {
        var hero = Place("Axe", ActorType.AT_Self, Vector3.Zero);
        // With the usual 1000 life he might fall before the series of strikes starts over.
        var doom = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 8), c => c.Life = c.CurLife = 5000);
        var states = new List<string>();
        Global.AutoRun = Global.AutoCommonAttack = true;
        for (var i = 0; i < 200; i++)
        {
            arena.Runtime.Advance();
            // Only changes are noted, so a clip that lasts many frames counts once.
            if (states.LastOrDefault() != hero.mAnimator!.StateName)
                states.Add(hero.mAnimator.StateName);
        }

        Assert.Equal(["run", "attack1"], states.Where(static s => s != "stand").Take(2));
        // After the third movement the series begins again with the first.
        Assert.Equal(["attack1", "attack2", "attack3", "attack1"], states.Where(static s => s.StartsWith("attack")).Take(4));
        Assert.Equal(["Axe attacks Doom", "Axe hits Doom", "Axe attacks Doom", "Axe hits Doom"], Story.Skip(2).Take(4));
        Assert.InRange(Vector3.Distance(hero.Object.Position, doom.Object.Position), 1.6f, 1.85f);
        // The wish to run is used up by the attack and doesn't outlast it.
        Assert.False(Global.AutoRun);
    }

    [Fact]
    public void AUnitFightsOnAfterAnInterruptionAndAfterItsDeath()
    {
        var hero = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero, static c => c.Life = c.CurLife = 5000);
        var first = Place("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 4), null, new Skill(1, 1, 5, 3));
        // The enemy stands 4 metres away and has to come nearer first, so the attack is asked for
        // in each frame until one begins.
        while (first.IsNoAttackAction())
        {
            first.onCommonAttack(hero.Object, 0);
            arena.Runtime.Advance();
        }

        arena.Advance(1.2);
        Assert.True(first.onSkillAttack(2, hero.Object));
        arena.Advance(0.1);
        // Interrupts the cast after 0.1 seconds, before it strikes. No cooldown may remain from
        // it: the skill is refused while attacks are forbidden and works as soon as they are
        // allowed again.
        first.setAttack(false);
        arena.Advance(2);
        Assert.False(first.onSkillAttack(2, hero.Object));
        first.setAttack(true);
        Assert.True(first.onSkillAttack(2, hero.Object));
        arena.Advance(0.1);
        // Far more damage than he has life. He dies in the middle of a cast, so there is an
        // unfinished action that the next user of the object could inherit.
        first.onHit(hero, -1, false, 9999, false, false, 1, true);
        Assert.False(first.onSkillAttack(2, hero.Object));
        // Long enough for the dead unit to leave, which returns it to the pool.
        arena.Advance(4.1);

        var second = Place("Chen", ActorType.AT_Enemy, ahead, null, new Skill(1, 1, 5, 3));
        // The pool hands out the very same object under another name, so what follows checks that
        // nothing of its former life is left: no action, no count of skills, no cooldown.
        Assert.Same(first, second);
        Assert.Equal((true, 0, false), (second.IsNoAttackAction(), second.skillCount, second.isColddown(2)));
        // Without a given target he finds Axe by himself, as the story shows.
        Assert.True(second.onSkillAttack(2, null));
        arena.Advance(2);
        Assert.True(second.IsNoAttackAction());
        Assert.True(second.isColddown(2));
        // The first cast of Doom was interrupted and the second ended with his death, so two casts
        // stand in a row without a hit from either.
        Assert.Equal(
        [
            "Doom attacks Axe", "Doom hits Axe", "Doom casts Axe skill2", "Doom casts Axe skill2", "Axe hits Doom",
            "Doom dies", "Doom leaves", "Chen appears", "Chen casts Axe skill2", "Chen hits Axe",
        ], Story.Skip(2));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASkillAskedForDuringAnotherFollowsIt(bool isAttackHeld)
    {
        // A skill made with 1 is asked for as 2 and plays the clip skill2; one made with 2 is
        // asked for as 3.
        var hero = Place("Axe", ActorType.AT_Self, Vector3.Zero, null, new Skill(1, 1, 5, 3), new Skill(2, 1, 5, 3));
        arena.Dummy("Doom", ActorType.AT_Enemy, ahead);
        hero.cast(1);
        hero.Add<curseOfTheSilent>();
        // Accepted although the cast before is still going on, and the silence is gone after it.
        Assert.True(hero.onSkillAttack(2, null));
        Assert.Null(hero.Get<curseOfTheSilent>());
        Assert.False(hero.onSkillAttack(3, null));
        // The refusal is no loss: the number is kept and the skill follows by itself once the
        // present one is over.
        Assert.Equal(3, hero.mNextSkillID);
        Global.AutoCommonAttack = isAttackHeld;
        arena.Advance(3);
        Assert.Equal(["Axe casts Doom skill2", "Axe hits Doom", "Axe casts Doom skill3", "Axe hits Doom"], Story.Skip(3).Take(4));
        // Seven lines are the three skipped ones and the four of the two skills. More come only if
        // the attack button is held.
        Assert.Equal(isAttackHeld, Story.Count() > 7);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void ABossIsRootedWhileItCharges(bool canBreak, bool isImmune)
    {
        var told = new List<string>();
        // Writes down the calls to the fight's display, so the slider of the charge can be
        // checked.
        GameManager.Instance.mFightUI = Witness.Of<IFightUI>(told);
        var boss = Place("Doom", ActorType.AT_Enemy, Vector3.Zero, null, new Skill(1, 1, 5, 3) { ChargeTime = 2, CanBreakCharge = canBreak });
        boss.mIsBoss = true;
        boss.cast(2);
        arena.Advance(1);
        // One of the two seconds of charging has passed. Only a charge that can't be broken makes
        // the boss immune, and the cooldown hasn't begun.
        Assert.Equal((false, false, true, isImmune, false), (boss.CanMove, boss.CanAttack, boss.isCharge, boss.mIsStateImmune, boss.IsNoAttackAction()));
        Assert.False(boss.isColddown(2));

        if (canBreak)
            boss.setAttack(false);
        else
            arena.Advance(1.1);
        // The cooldown runs after a broken charge as well as after a complete one. After a break
        // CanAttack stays false, because nobody has allowed attacks again.
        Assert.Equal((true, !canBreak, false, false, true), (boss.CanMove, boss.CanAttack, boss.isCharge, boss.mIsStateImmune, boss.isColddown(2)));
        Assert.Equal(canBreak ? "stand" : "skill2", boss.mAnimator!.StateName);
        Assert.Equal([$"SetChargeSliderActive({canBreak}, 2)", "SetChargeSliderActive(False, 0)"], told.Where(static c => c.StartsWith("SetCharge")));
    }

    [Fact]
    public void AReversedSkillHitsItsCaster()
    {
        var hero = Place("Axe", ActorType.AT_Self, Vector3.Zero, null, new Skill(1, 1, 5, 3));
        var doom = arena.Dummy("Doom", ActorType.AT_Enemy, ahead);
        var bite = hero.Add<skillReverseBiteState>();
        (bite.mCaster, bite.mDamage) = (doom, 70);
        hero.cast(2);
        // No time passes after the cast: the damage comes at once, no clip plays, the cooldown is
        // spent all the same, and the state is used up by this one skill.
        Assert.Equal(("Doom hits Axe", "stand", true), (Story.Last(), hero.mAnimator!.StateName, hero.isColddown(2)));
        Assert.Null(hero.Get<skillReverseBiteState>());
    }

    [Theory]
    [InlineData(false, 0, 0, -1.5f, "Axe attacks Doom")]
    [InlineData(false, 0, 0, -6, "")]
    [InlineData(true, 0, 0, -6, "runs")]
    [InlineData(false, 0, 0, 6, "runs")]
    [InlineData(true, 0, 0, 25, "runs")]
    [InlineData(true, 0, 25, 0, "Axe attacks")]
    [InlineData(true, 0, 0, 25, "Axe attacks", 0f)]
    [InlineData(true, 0, 0, 25, "runs", 20f)]
    [InlineData(false, 2, 0, 3.2f, "Axe attacks Doom")]
    [InlineData(false, 2, 0, 3.7f, "runs")]
    public void WhereTheEnemyStandsDecidesWhatACommonAttackDoes(bool autoRun, float towerWidth, float x, float z, string expected, float? cart = null)
    {
        // Only some cases have a cart to guard. With it at 0 an enemy at 25 is too far from it to
        // be pursued; with it at 20 he is 5 metres away and the hero runs.
        if (cart is { } place)
        {
            var run = DungeonManager.Begin(new Dungeon { DungeonGameType = Dungeon.GameType.GT_Guard }, new StageErrand(), 60);
            arena.Battle.Dungeon = run;
            ((DungeonGuardType)run.Rules).mGuards.Add(new PlacedActor(arena.Dummy("cart", ActorType.AT_Friend, new Vector3(3, 0, place))));
        }

        // Looks along the hero's way from behind him. It decides who is in the picture: an enemy
        // at 25 straight ahead is, one at 25 to the side isn't.
        new SceneObject("eye") { Tag = Camera.MainTag, Position = new Vector3(0, 2, -10) }.Add<Camera>();
        var hero = Place("Axe", ActorType.AT_Self, Vector3.Zero);
        if (towerWidth > 0)
            arena.Place<DungeonTower>("Doom", ActorType.AT_EnemyTower, new Vector3(x, 0, z)).mBuildHalfWidth = towerWidth;
        else
            arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(x, 0, z));
        (Global.AutoRun, Global.AutoCommonAttack) = (autoRun, true);
        hero.onCommonAttack(null, 0);
        // Puts the outcome into one word or line: a run, an attack with or without a target, or
        // nothing at all.
        Assert.Equal(expected, hero.IsRun() ? "runs" : string.Join(' ', Story.Where(static line => !line.EndsWith(" appears"))));
        // A blow at the air ends the held attack; otherwise it goes on.
        Assert.Equal(expected != "Axe attacks", Global.AutoCommonAttack);
    }

    [Fact]
    public void TheAttackButtonMeansWhoFightsUnlessThePlayerTurnsToAThing()
    {
        arena.Battle.Dungeon = DungeonManager.Begin(new Dungeon(), new StageErrand(), 60);
        var hero = Place("Axe", ActorType.AT_Self, Vector3.Zero);
        var pot = arena.Dummy("pot", ActorType.AT_Wreck, new Vector3(0, 0, 2));
        var far = arena.Dummy("far", ActorType.AT_Enemy, new Vector3(0, 0, -8));
        var beside = arena.Dummy("beside", ActorType.AT_Enemy, new Vector3(1.5f, 0, 0));
        // The pot straight ahead wins over an enemy who stands nearer, but at his side.
        Assert.Equal(pot, Choice());
        Global.conditions = [new Dungeon.StarCondition { Type = Dungeon.StarConditionType.SCT_DontDestroySceneObj }];
        // One thing is broken already, so the star for sparing them is lost and the pot may be
        // meant again. Once the list is empty the star can still be won, and the enemy is chosen.
        DungeonManager.Instance.mDestroyedSceneObject.Add(1);
        Assert.Equal(pot, Choice());
        DungeonManager.Instance.mDestroyedSceneObject.Clear();
        Assert.Equal(beside, Choice());
        Global.conditions = [];

        // He has come to look at the pot over his enemy's body, and means it only once he is turned to it.
        beside.mIsAlive = false;
        hero.LookAtTarget(pot.Object.Position);
        Assert.Equal(far, Choice());
        hero.RunTo(Vector3.UnitZ);
        Assert.Equal(pot, Choice());

        // The pot is now 4 metres away and no longer meant before an enemy 6 metres behind him;
        // it's his choice only when no enemy is left.
        hero.Object.Position = new Vector3(0, 0, -2);
        Assert.Equal(far, Choice());
        far.mIsAlive = false;
        Assert.Equal(pot, Choice());

        arena.Dummy("behind", ActorType.AT_Enemy, new Vector3(0, 0, -3.5f));
        var ahead = arena.Dummy("ahead", ActorType.AT_Enemy, new Vector3(0, 0, 3));
        // The enemy behind is 1.5 metres away and this one 5, yet the one he faces is chosen.
        Assert.Equal(ahead, Choice());

        ActorBase? Choice()
        {
            // Set before each press, so that each choice is made under the same conditions.
            Global.AutoRun = true;
            hero.onCommonAttack(null, 0);
            return hero.AttackTarget?.Get<ActorBase>();
        }
    }

    /// <summary>Keys turn a hero by quarters, and the last enemy has turned him to the next one: he seldom looks at what lies beside his way.</summary>
    [Theory]
    [InlineData(9, "pot")]
    [InlineData(9, "Doom", true)]
    [InlineData(3, "Doom")]
    public void WhoeverComesPastWhatAStarAsksForMeansItUnlessHeIsFought(float distance, string expected, bool isBeyondRiver = false)
    {
        arena.Battle.Dungeon = DungeonManager.Begin(new Dungeon(), new StageErrand(), 60);
        Global.battleData = new BattleData { Actions = [new Dungeon.DASceneObj { Points = { [0] = null } }] };
        Global.conditions = [new() { Type = Dungeon.StarConditionType.SCT_DestroyAllSceneObj }];
        // Comes after the battle data and the star's condition are set, since it loads the actions
        // of the dungeon.
        DungeonManager.Instance.loadDungeonAction();
        var hero = Place("Axe", ActorType.AT_Self, Vector3.Zero);
        arena.Battle.mainCharacter = hero.Object;
        var pot = arena.Dummy("pot", ActorType.AT_Wreck, new Vector3(12, 0, 0));
        var enemy = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, distance));
        // A wall between the hero and the pot's later place: 1 metre thick at 3, with the pot at
        // 4. It turns the choice back to the enemy.
        if (isBeyondRiver)
            new SceneObject("river") { Position = new Vector3(3, 1, 0), Layer = 13 }.Add(new BoxCollider { Size = new Vector3(1, 3, 12) });
        // Twelve metres away, the pot isn't beside his way yet, so the enemy is meant in each
        // case.
        Assert.Equal("Doom", Choice());
        pot.Object.Position = new Vector3(4, 0, 0);
        Assert.Equal(expected, Choice());

        // Whom the player has brought to it means it, even while somebody comes.
        hero.RunTo(Vector3.UnitZ);
        pot.Object.Position = hero.Object.Position + new Vector3(1.5f, 0, 0);
        Assert.Equal("pot", Choice());

        // Whoever stands before him comes first.
        arena.Advance(2);
        hero.RunTo(Vector3.UnitZ);
        (pot.Object.Position, enemy.Object.Position) = (hero.Object.Position + Vector3.UnitX, hero.Object.Position + new Vector3(0, 0, 1.5f));
        Assert.Equal("Doom", Choice());

        string? Choice()
        {
            Global.AutoRun = true;
            hero.onCommonAttack(null, 0);
            return hero.AttackTarget?.Name;
        }
    }

    /// <summary>He beat the air while somebody came into the picture head first.</summary>
    [Fact]
    public void WhoeverIsSeenInPartIsMeant()
    {
        // The enemy is only 3 metres before an eye that looks out from 2 metres up, so the lower
        // part of him is below the picture.
        new SceneObject("eye") { Tag = Camera.MainTag, Position = new Vector3(0, 2, 27) }.Add<Camera>();
        var hero = Place("Axe", ActorType.AT_Self, Vector3.Zero);
        arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 30));
        (Global.AutoRun, Global.AutoCommonAttack) = (true, true);
        hero.onCommonAttack(null, 0);
        Assert.Equal("Doom", hero.AttackTarget?.Name);
    }

    [Fact]
    public void TheHeroRunsAroundWhatLiesBetween()
    {
        var hero = Place("Axe", ActorType.AT_Self, Vector3.Zero);
        var doom = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 8));
        // Twelve metres wide and right across the straight way, so he can't reach the enemy
        // without going round an end.
        new SceneObject("river") { Position = new Vector3(0, 1, 4) }.Add(new BoxCollider { Size = new Vector3(12, 3, 1) });
        for (var frames = 0; frames < 200; frames++)
        {
            // Renewed in each frame, because a single wish to run might be used up before he is
            // around the river.
            Global.AutoRun = true;
            arena.Runtime.Advance();
        }

        Assert.Equal(doom.Object, hero.AttackTarget);
        Assert.Contains("Axe attacks Doom", Story);
    }

    [Fact]
    public void GuardsAndTauntersGoBeforeTheChosenTarget()
    {
        var doom = Place("Doom", ActorType.AT_Enemy, Vector3.Zero);
        var chosen = arena.Dummy("chosen", ActorType.AT_Friend, ahead);
        var taunter = arena.Dummy("taunter", ActorType.AT_Friend, -ahead);
        var guard = arena.Dummy("guard", ActorType.AT_Friend, new Vector3(1.5f, 0, 0));
        (doom.mForceAttackTarget, doom.mForceAttackGuard) = (taunter.Object, guard.Object);
        // The order is the order of precedence: the one just checked dies, and the next must take
        // his place. All three stand 1.5 metres away, so distance can't decide.
        foreach (var expected in new[] { guard, taunter, chosen })
        {
            doom.onCommonAttack(chosen.Object, 0);
            Assert.Equal(expected.Object, doom.AttackTarget);
            expected.mIsAlive = false;
        }
    }

    /// <summary>What happened, whatever the damage was.</summary>
    private IEnumerable<string> Story => arena.Trace.Select(static t => Regex.Replace(t, " [0-9]+$", ""));

    private Fighter Place(string name, ActorType side, Vector3 at, Action<Card>? change = null, params Skill[] skills) =>
        arena.Place<Fighter>(name, side, at, change, skills);
}
