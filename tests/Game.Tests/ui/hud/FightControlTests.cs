/*
 * Steers heroes through simulated keys, mouse and touches and checks what they do and what the
 * screen tells the player. Every test calls Begin, which opens the fight screen with three heroes
 * on a floor and sets screen, hero and friend; before that these are null. Skills that are cast
 * reach the casts list through the Told event of the battle, so a test compares that list after
 * letting time pass. Input takes effect while the runtime advances, which is why the helpers Tap
 * and MoveTo advance it themselves. Positions are meant in units of the canvas, and Pointer and
 * MoveTo convert from and to pixels. The later tests cover advice, notices and the change of
 * heroes.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>How the player steers a hero: joystick, buttons, keys, and who acts when nobody does.</summary>
public sealed class FightControlTests : IDisposable
{
    private readonly FightStage stage = new();
    /// <summary>
    /// Holds the details of the deeds of kind Casts in the order they were told, such as "skill2".
    /// It is never emptied, so tests with several rounds count upwards.
    /// </summary>
    private readonly List<string> casts = [];
    private UGUI_FightUI screen = null!;
    private ActorBase hero = null!;
    private ActorBase friend = null!;

    private Input Input => stage.Runtime.Single<Input>();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("tap", 1)]
    [InlineData("hold", 1)]
    [InlineData("hold on the zone that calls it off", 0)]
    [InlineData("hold past the zone", 1)]
    [InlineData("hold and lose the focus", 0)]
    [InlineData("hold and close", 0)]
    [InlineData("key", 1)]
    [InlineData("held key", 1)]
    [InlineData("held key and lose the focus", 0)]
    public void APressCastsOnceOrNotAtAll(string how, int expected)
    {
        Begin();
        var button = MiddleOf("2");
        // The words of the case choose the steps. Those that begin with h last 0.7 seconds and
        // become an aimed hold, while "tap" and "key" last 0.1. "past" only matters together with
        // "zone", which its case contains as well.
        var isKey = how.Contains("key");
        if (isKey)
            Input.Press(Key.U);
        else
            stage.Press(button.X, button.Y);
        stage.Runtime.Advance(how.StartsWith("h") ? 0.7 : 0.1);
        // The zone that calls a cast off belongs to aiming, so it may be seen after a hold but not
        // during a short press.
        Assert.Equal(how.StartsWith("h"), stage.IsSeen("cancel"));
        // Merely touching the zone must not be final: whoever goes on 150 beyond it is aiming
        // again and still casts.
        if (how.Contains("zone"))
        {
            MoveTo(MiddleOf("cancel"));
            if (how.Contains("past"))
                MoveTo(MiddleOf("cancel") - new Vector2(150, 0));
        }

        // Losing the focus and closing the screen end a press without a cast. A real release
        // happens at the button's column if the cast is allowed, but where the pointer is if it is
        // called off or was moved past the zone, as going back would leave the spot that the case
        // is about.
        if (how.Contains("focus"))
            Input.Cancel();
        else if (how.Contains("close"))
            UIManager.Instance.CloseUI("FightUI");
        else if (isKey)
            Input.Release(Key.U);
        else
            stage.Release(screen.canCast && !how.Contains("past") ? button.X : Pointer.X, Pointer.Y);
        stage.Runtime.Advance(0.2);
        Assert.Equal(expected, casts.Count);
        Assert.False(stage.IsSeen("cancel"));
    }

    /// <summary>Players who steered through a crowd lost every skill that they pressed during another one.</summary>
    [Theory]
    [InlineData("he steers", "skill2 skill3")]
    [InlineData("he steers and changes the key", "skill2 skill3")]
    [InlineData("he stands, and steers away afterwards", "skill2")]
    [InlineData("he gets up", "skill3")]
    [InlineData("he is stunned", "skill3")]
    [InlineData("he is stunned, and it rests by then", "")]
    [InlineData("he is stunned, and each of the others is steered meanwhile", "")]
    public void ASkillThatCannotComeAtOnceFollows(string pressedWhile, string expected)
    {
        Begin();
        // The whole "he steers" is looked for, as other cases also speak of steering without
        // holding a key at this point.
        if (pressedWhile.Contains("he steers"))
            Input.Press(Key.W);
        stage.Runtime.Advance(0.5);
        // A stun or the animation of getting up keeps him from acting without any cast, so only
        // skill3 can follow. In the other cases the first key casts skill2, and the second key
        // comes while that is still going on.
        if (pressedWhile.Contains("stunned"))
            hero.GetOrAdd<stunsState>().setState(1, 1, false);
        else if (pressedWhile.Contains("gets up"))
            hero.Object.GetInChildren<Animator>().First().Play("skill10Up");
        else
            Tap(Key.Digit1);
        Tap(Key.Digit2);
        // CurColdDown is the moment on the clock when the skill is ready. Five seconds ahead lies
        // beyond the four that are waited below, so the waiting press must lapse.
        if (pressedWhile.Contains("rests"))
            hero.SkillDict[3].CurColdDown = (float)stage.Runtime.Clock.Time + 5;
        // Three heroes are in the team, so three tabs lead round to the first one again. The press
        // that waited for him must not survive the round.
        for (var others = 0; others < 3 && pressedWhile.Contains("others"); others++)
            Tap(Key.Tab);
        if (pressedWhile.Contains("changes"))
        {
            Input.Release(Key.W);
            stage.Runtime.Advance(0.1);
        }

        // Changing from W to D goes on with the steering that was there when the skill was
        // pressed, and the skill still comes. Starting to steer only afterwards is a new wish and
        // drops it.
        if (pressedWhile.Contains("changes") || pressedWhile.Contains("away"))
            Input.Press(Key.D);
        stage.Runtime.Advance(4);
        Assert.Equal(expected, string.Join(' ', casts));
    }

    /// <summary>
    /// Up on the canvas is 0 degrees and the angle grows clockwise, so a drag to the right gives
    /// 90. The last case drags before the hold has become an aim, and must end the same way.
    /// </summary>
    [Theory]
    [InlineData(0, 200, 0)]
    [InlineData(200, 0, 90)]
    [InlineData(0, -200, 180)]
    [InlineData(-200, 0, 270)]
    [InlineData(-200, 0, 270, true)]
    public void AHeldSkillGoesWhereItIsDragged(float x, float y, float degrees, bool isDraggedAtOnce = false)
    {
        Begin();
        var button = MiddleOf("2");
        stage.Press(button.X, button.Y);
        // Both ways add up to about 0.7 seconds of holding. They differ in whether the finger
        // moves before or after the aim has begun.
        stage.Runtime.Advance(isDraggedAtOnce ? 0.1 : 0.7);
        MoveTo(button + new Vector2(x, y) / 2);
        MoveTo(button + new Vector2(x, y));
        stage.Runtime.Advance(isDraggedAtOnce ? 0.6 : 0.1);
        // The finger is 200 away, but the knob stops 70 from its middle. Only the direction counts
        // beyond that.
        Assert.Equal(70, stage.Find("2").Find("knob")!.LocalPosition.Length(), 0.1);
        stage.Release(button.X + x, button.Y + y);
        Assert.Single(casts);
        // An angle may come back negative: -90 plus 360 is the 270 that the case expects.
        Assert.Equal(degrees, (hero.Object.Degrees.Y + 360) % 360, 0.5);
    }

    /// <summary>The zone that calls a cast off lay over the rim of one of them.</summary>
    [Theory]
    [InlineData("2")]
    [InlineData("3")]
    [InlineData("10")]
    public void ASkillIsCastWhereverItIsTurned(string key)
    {
        Begin();
        var button = MiddleOf(key);
        // The finger goes 1.3 times the radius of the pad, a little outside it, where another
        // element on the screen could get in the way.
        var rim = 1.3f * stage.Find(key).Find("pad")!.Get<Rect>()!.Size.X / 2;
        for (var turn = 0; turn < 12; turn++)
        {
            // The cast before has to be over and the skill ready again, or the next turn would
            // fail for a reason that has nothing to do with its direction.
            hero.onCastEnd();
            hero.SkillDict[int.Parse(key)].CurColdDown = 0;
            stage.Press(button.X, button.Y);
            stage.Runtime.Advance(0.7);
            // Twelve steps of 30 degrees make the full circle. Sine goes to x and cosine to y, so
            // turn 0 points up, as in the dragging test.
            var (sin, cos) = MathF.SinCos(turn * MathF.PI / 6);
            MoveTo(button + rim * new Vector2(sin, cos));
            stage.Release(Pointer.X, Pointer.Y);
            stage.Runtime.Advance(0.1);
            Assert.Equal(turn + 1, casts.Count);
        }
    }

    [Fact]
    public void WhatIsHeldForAHeroWhoFallsIsNotCastByTheNext()
    {
        Begin();
        var button = MiddleOf("2");
        // The hero is changed once during a short press and once while aiming, as both end in a
        // release that could cast. The second round changes back from the friend, so both
        // directions are covered.
        foreach (var seconds in (double[])[0.1, 0.7])
        {
            stage.Press(button.X, button.Y);
            stage.Runtime.Advance(seconds);
            screen.changeHero(screen.mMainActor == hero ? "friend" : "hero");
            stage.Release(button.X, button.Y);
            stage.Runtime.Advance(0.2);
            Assert.Empty(casts);
        }
    }

    [Fact]
    public void ASkillThatIsNotReadyTellsWhenItWillBe()
    {
        Begin();
        var skill = hero.SkillDict[2];
        (skill.ColdDown, skill.CurColdDown) = (10, (float)stage.Runtime.Clock.Time + 2.5f);
        stage.Runtime.Advance(0.1);
        // Of the 2.5 seconds 2.4 are left. The label rounds them up to 3, and the shade covers 2.4
        // of 10, or 0.24.
        Assert.Equal("3", stage.Find("2").Find("seconds")!.Get<Label>()!.Text);
        Assert.Equal(0.24f, stage.Find("2").Find("shade")!.Get<Image>()!.FillAmount, 0.02f);

        // Whoever holds it reads what it does, and aims once it is ready.
        var button = MiddleOf("2");
        // The first hold leaves 1.4 seconds, shown as 2, and its release casts nothing. The second
        // lasts 2.6, so the skill gets ready under the finger: the label is empty and the release
        // casts. Only the longer hold brings up the explanation, and letting go takes it away.
        foreach (var (seconds, left, expected) in (ReadOnlySpan<(double, string, int)>)[(1, "2", 0), (2.6, "", 1)])
        {
            stage.Press(button.X, button.Y);
            stage.Runtime.Advance(seconds);
            Assert.Equal((left, seconds > 2), (stage.Find("2").Find("seconds")!.Get<Label>()!.Text, stage.IsSeen("explained")));
            stage.Release(button.X, button.Y);
            Assert.False(stage.IsSeen("explained"));
            Assert.Equal(expected, casts.Count);
        }
    }

    [Fact]
    public void AFingerOnTheJoystickSendsTheHero()
    {
        Begin();
        var start = hero.Object.Position;
        stage.Press(-400, -150);
        stage.Runtime.Advance(0.2);
        // Putting the finger down gives no direction yet, so the hero has to stay where he is
        // until it moves.
        Assert.Equal(start.X, hero.Object.Position.X, 0.01);
        MoveTo(new Vector2(-200, -150));
        stage.Runtime.Advance(0.5);
        // As with the skills, a drag of 200 moves the knob by no more than 70.
        Assert.Equal(new Vector3(70, 0, 0), stage.Find("stick").Find("knob")!.LocalPosition);
        Assert.True(hero.Object.Position.X > start.X + 1);

        // Losing the focus sends no release. The stick has to let go by itself, return to its
        // place and stop the hero, or he would walk on without a finger.
        Input.Cancel();
        stage.Runtime.Advance(0.1);
        Assert.False(screen.mbPress);
        Assert.Equal(new Vector3(100, 100, 0), stage.Find("stick").LocalPosition);
        var place = hero.Object.Position;
        stage.Runtime.Advance(0.3);
        Assert.Equal(place.X, hero.Object.Position.X, 0.01);

        Input.Press(Key.A);
        stage.Runtime.Advance(0.5);
        Input.Release(Key.A);
        stage.Runtime.Advance(0.1);
        Assert.True(hero.Object.Position.X < place.X - 1);
        // The animation is checked apart from the position: a hero who stands still must not go on
        // running on the spot.
        Assert.False(hero.mAnimator!.GetBool("isRun"));
    }

    [Fact]
    public void SteeringWinsOverAHeldAttackWhichEndsWithTheFocus()
    {
        Begin();
        Input.Press(Key.J);
        stage.Runtime.Advance(0.1);
        Assert.True(Global.AutoCommonAttack);
        Input.Press(Key.W);
        stage.Runtime.Advance(0.1);
        // J is still down here. The steering key takes precedence over the held attack without the
        // attack key being let go.
        Assert.False(Global.AutoCommonAttack);
        Input.Release(Key.W);
        stage.Runtime.Advance(0.1);
        // With W up, a held J would bring the attack back, as
        // AMouseAtTheButtonEndsNoAttackOfTheKey shows. Cancel has to make the input forget that
        // key.
        Input.Cancel();
        stage.Runtime.Advance(0.1);
        Assert.False(Global.AutoCommonAttack);
    }

    /// <summary>A talk hides the screen of the fight.</summary>
    [Fact]
    public void AHeldAttackGoesOnOnceTheScreenIsBack()
    {
        Begin();
        Input.Press(Key.J);
        stage.Runtime.Advance(0.1);
        // J stays down through both rounds and is not pressed again. The attack rests while the
        // screen is hidden and must come back from the held key alone.
        foreach (var isSeen in (bool[])[false, true])
        {
            screen.Object.SetActive(isSeen);
            stage.Runtime.Advance(0.1);
            Assert.Equal(isSeen, Global.AutoCommonAttack);
        }
    }

    /// <summary>Whoever holds the key clicks skills meanwhile, and the mouse comes past the button of the attack.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMouseAtTheButtonEndsNoAttackOfTheKey(bool isPressed)
    {
        Begin();
        Input.Press(Key.J);
        var button = MiddleOf("1");
        MoveTo(button);
        if (isPressed)
            stage.Click("1");
        MoveTo(button - new Vector2(400, 0));
        // Steering switches the attack off and on again. Without this step the flag could just be
        // left over from before the mouse came, and the test would not notice that the key had
        // been forgotten.
        Input.Press(Key.W);
        stage.Runtime.Advance(0.1);
        Input.Release(Key.W);
        stage.Runtime.Advance(0.1);
        Assert.True(Global.AutoCommonAttack);
    }

    [Fact]
    public void AnOrderKeepsTheHerosOwnWillAwayForASecond()
    {
        Begin();
        stage.Click("autoFightBtn");
        Assert.NotNull(hero.Get<AIOnCharacter>());
        Input.Press(Key.D);
        stage.Runtime.Advance(0.1);
        Input.Release(Key.D);
        // Shortly before a second has passed since the key was let go, his own will is still away.
        // The next 0.4 seconds take it beyond that, and it is back with nobody switching anything.
        stage.Runtime.Advance(0.8);
        Assert.Null(hero.Get<AIOnCharacter>());
        stage.Runtime.Advance(0.4);
        Assert.NotNull(hero.Get<AIOnCharacter>());
        stage.Click("autoFightBtn");
        Assert.Null(hero.Get<AIOnCharacter>());
    }

    [Theory]
    [InlineData(1000, false)]
    [InlineData(300, true)]
    public void HealingIsForTheSteeredHeroAsIsSaidWhenAFriendNeedsItMore(int lifeOfFriend, bool isSaid)
    {
        Begin();
        // The hero has 500, so a friend with 1000 needs nothing and one with 300 needs it more. In
        // both cases only the hero's life rises; what differs is whether the player is told.
        hero.Info.Life = 500;
        friend.Info.Life = lifeOfFriend;
        stage.Click("heal");
        stage.Runtime.Advance(1.2);
        Assert.Equal((true, lifeOfFriend), (hero.Info.Life > 500, friend.Info.Life));
        Assert.Equal(isSaid, stage.Texts.Contains("Only the hero you steer is healed"));
    }

    /// <summary>A press only tells that he has fallen.</summary>
    [Fact]
    public void NoKeyIsBrightForAHeroWhoHasFallen()
    {
        Begin();
        Assert.Equal([true, true, true, true], Bright());
        DungeonStage.Kill(hero);
        Assert.Equal([false, false, false, false], Bright());

        // Lets a moment pass so that the icons can follow the state of the hero. White is the
        // colour of a key that is not dimmed.
        bool[] Bright()
        {
            stage.Runtime.Advance(0.1);
            return [.. new[] { "2", "3", "10", "heal" }.Select(key => stage.Find(key).Get<UGUI_FightUISkillElement>()!.mSkillIcon.Color == Color.White)];
        }
    }

    /// <summary>Players healed, and wondered why their hero stood there. His friends fight on.</summary>
    [Fact]
    public void WhoeverEndsAutoFightByHealingReadsIt()
    {
        Begin();
        AIFactory.Instance.AddAIScript(friend.Object, "AIHeroDungeon");
        stage.Click("autoFightBtn");
        Assert.NotNull(hero.Get<AIOnCharacter>());
        // The friend with a life of 1 needs it more than the hero, which is a reason for the other
        // line about healing, too. Four seconds later the one about auto-battle must still be
        // there to read.
        friend.Info.Life = 1;
        stage.Click("heal");
        Assert.Equal((false, "Auto off"), (Global.isAutoFight, stage.Find("autoFightBtn").Find("words")!.Get<Label>()!.Text));
        // Healing ends only the will of the steered hero. The friend got his own by AddAIScript
        // and has to keep it.
        Assert.Equal((true, false), (hero.Get<AIOnCharacter>() is null, friend.Get<AIOnCharacter>() is null));
        stage.Runtime.Advance(4);
        Assert.Contains("Healing has ended auto-battle. F turns it on again.", stage.Texts);
        Input.Press(Key.F);
        stage.Runtime.Advance(0.1);
        Input.Release(Key.F);
        stage.Runtime.Advance(0.1);
        Assert.True(Global.isAutoFight);
    }

    [Fact]
    public void AutoFightWaitsForTheStageThatUnlocksIt()
    {
        SystemsOnOff.Instance.OnGetInfos([], [], [new() { TypeID = SystemOnOffManager.ESystemOnOffDungeonType.SOFDP_AuToFight, DungeonID = 7, Description = "Chapter 1" }]);
        Global.GuideKey = "Ann";
        Begin();
        screen.switchAutoFight();
        // A switch that is refused must leave no trace: neither the battle, nor the wish that is
        // kept, nor what is remembered for the player may say that it is on.
        Assert.Equal((false, false, false), (Global.isAutoFight, UGUI_FightUI.WantsAutoFight, Global.GuideAutoFight));
        Assert.Contains("Clear all stages in Chapter 1 to unlock the Auto-battle function.", stage.Texts);
        // This feature lifts the limit while the stage is still not cleared, so the same call now
        // succeeds and sets all three.
        Global.features.Add(GameFeature.GF_CloseAutoFightLimit);
        screen.switchAutoFight();
        Assert.Equal((true, true, true), (Global.isAutoFight, UGUI_FightUI.WantsAutoFight, Global.GuideAutoFight));
    }

    [Fact]
    public void WhoeverHasNeverSteeredABattleToItsEndBeginsTheNextOneByHand()
    {
        SystemsOnOff.Instance.OnGetInfos([], [], [new() { TypeID = SystemOnOffManager.ESystemOnOffDungeonType.SOFDP_AuToFight, DungeonID = 7 }]);
        Global.features.Add(GameFeature.GF_CloseAutoFightLimit);
        Global.GuideKey = "Ann";
        Begin();
        // The first battle ends on auto, but none was led by hand before, so auto goes off for the
        // next. The second is led by hand to its end. From then on auto survives the end of a
        // battle.
        Assert.False(IsAutoAfterABattle(isLedByThemselves: true));
        Assert.False(IsAutoAfterABattle(isLedByThemselves: false));
        Assert.True(IsAutoAfterABattle(isLedByThemselves: true));

        // switchAutoFight toggles, so it may only be called while auto is off. The three calls
        // keep to that, since the first two both leave it off.
        bool IsAutoAfterABattle(bool isLedByThemselves)
        {
            if (isLedByThemselves)
                screen.switchAutoFight();
            screen.FightEnd(false, new());
            Assert.Equal(Global.isAutoFight, UGUI_FightUI.WantsAutoFight);
            return Global.isAutoFight;
        }
    }

    /// <summary>
    /// The enemy stands ahead, behind or near. Ahead and behind get different words and an arrow,
    /// while one at a distance of 5 is to be attacked and needs none.
    /// </summary>
    [Theory]
    [InlineData(30, "Walk on! The arrow leads to the next fight.", true)]
    [InlineData(-30, "The arrow leads to the next fight.", true)]
    [InlineData(5, "Your hero waits for you. Hold J to attack!", false)]
    public void WhoeverLeavesTheHeroStandingReadsWhatToDo(float distance, string advice, bool isFarAway)
    {
        Begin();
        var enemy = PlaceHero("enemy", ActorType.AT_Enemy);
        enemy.Object.Position = new Vector3(0, 0, distance);
        DungeonManager.Instance.mMonstersDict[enemy.Object.Id] = enemy;
        DungeonManager.Instance.dungeonState = DungeonState.DS_Start;

        // Whoever reads what holds the battle up isn't idle, nor is one who can't go yet.
        using (Battle.Current!.Pause(Battle.Current))
            stage.Runtime.Advance(6);
        using (hero.Hold(Held.Helpless))
            stage.Runtime.Advance(6);
        // The 12 seconds of pause and helplessness must not count. If they did, the advice would
        // already be there now; it may come only in the 3 seconds that follow.
        stage.Runtime.Advance(2);
        Assert.DoesNotContain(advice, stage.Texts);
        stage.Runtime.Advance(3);
        Assert.Contains(advice, stage.Texts);
        Assert.Equal(isFarAway, stage.IsSeen("way"));
        if (isFarAway)
        {
            // The next wave comes from the right.
            enemy.Object.Position = new Vector3(30, 0, 0);
            stage.Runtime.Advance(0.1);
            // W is the cosine of half the angle, so 0.95 allows a turn of about 36 degrees. An
            // arrow that leads to the right is thus hardly turned at all.
            Assert.InRange(stage.Find("way").LocalRotation.W, 0.95f, 1);
        }

        Input.Press(Key.A);
        stage.Runtime.Advance(1.1);
        Assert.DoesNotContain(advice, stage.Texts);
        Input.Release(Key.A);
        stage.Click("autoFightBtn");
        // With auto on he has been left to himself on purpose, so waiting just as long again must
        // bring no advice.
        stage.Runtime.Advance(5);
        Assert.DoesNotContain(advice, stage.Texts);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(180, true)]
    public void NobodyIsSentOnWhileFriendsFightInView(float turn, bool isSentOn)
    {
        Begin();
        // The camera stands at the middle. Turned by 0 it looks towards the friend and the
        // enemies, turned by 180 away from them, so this alone decides whether the fight is in
        // view.
        new SceneObject("eye") { Tag = Camera.MainTag, Rotation = Turn.FromDegrees(0, turn, 0) }.Add<Camera>();
        friend.Object.Position = new Vector3(0, 0, 11);
        ActorBase[] enemies = [PlaceHero("enemy", ActorType.AT_Enemy), PlaceHero("next", ActorType.AT_Enemy)];
        foreach (var (i, enemy) in enemies.Index())
        {
            // The first enemy stands at 12, right beside the friend at 11, and the next at 24, out
            // of his reach.
            enemy.Object.Position = new Vector3(0, 0, 12 + 12 * i);
            DungeonManager.Instance.mMonstersDict[enemy.Object.Id] = enemy;
        }

        DungeonManager.Instance.dungeonState = DungeonState.DS_Start;
        friend.AttackTarget = enemies[0].Object;
        stage.Runtime.Advance(6);
        Assert.Equal((isSentOn, isSentOn), (IsSentOn, DungeonManager.Instance.Way is not null));

        // Between two blows.
        friend.AttackTarget = null;
        // A friend has no target for a moment between two blows. The way is known by now in both
        // cases, but the player is still not told to walk on if the fight is in view.
        stage.Runtime.Advance(1.5);
        Assert.Equal((isSentOn, true), (IsSentOn, DungeonManager.Instance.Way is not null));

        // Units come from a pool: whom he struck may be the next one.
        DungeonStage.Kill(enemies[0]);
        // The friend turns to an enemy who is far away from him. What was remembered about the
        // fight with the first must not keep the advice back any longer.
        friend.AttackTarget = enemies[1].Object;
        stage.Runtime.Advance(5);
        Assert.True(IsSentOn);
    }

    [Fact]
    public void AdviceStandsAboveThoseWhoFight()
    {
        Begin();
        new SceneObject("eye") { Tag = Camera.MainTag, Position = new Vector3(0, 1, -9) }.Add<Camera>();
        var enemy = PlaceHero("enemy", ActorType.AT_Enemy);
        enemy.Object.Position = new Vector3(0, 0, 5);
        friend.Object.Position = new Vector3(0, 0, 4);
        DungeonManager.Instance.mMonstersDict[enemy.Object.Id] = enemy;
        DungeonManager.Instance.dungeonState = DungeonState.DS_Start;
        friend.AttackTarget = enemy.Object;
        stage.Runtime.Advance(6);
        Assert.Contains("Your hero waits for you. Hold J to attack!", stage.Texts);
        // The advice keeps 60 to 70 below the notice, measured between their middles, so that
        // neither covers the other. The boss's life shown next may shift them, but not change that
        // distance.
        Assert.InRange(TopOfNotice() - HeightOfAdvice(), 60, 70);

        // Below a boss's life there is room for it, too.
        GameManager.Instance.mFightUI!.mBossLifeBar!.SetActive(true);
        stage.Runtime.Advance(1);
        Assert.InRange(TopOfNotice() - HeightOfAdvice(), 60, 70);

        // It stays where it is read, and is below the hero the next time.
        friend.AttackTarget = null;
        stage.Runtime.Advance(1);
        Assert.True(HeightOfAdvice() > 100);
        // A hero who has moved is no longer standing idle, so the advice ends. The next one looks
        // for its place anew and finds nobody fighting above.
        hero.Object.Position += Vector3.UnitX;
        stage.Runtime.Advance(6);
        Assert.Contains("Your hero waits for you. Hold J to attack!", stage.Texts);
        Assert.True(HeightOfAdvice() < -100);

        // The fight begins only after it has come, as when the heroes are left to themselves at the start.
        friend.AttackTarget = null;
        Assert.True(TopOfNotice() > 250);

        // The city has other things there. The screen of the fight rests until the next one.
        UIManager.Instance.CloseUI("FightUI");
        Assert.True(TopOfNotice() < -100);

        // Sends a new notice for each measurement, so that its place is chosen for what is on the
        // screen at that time. The long text also has to stay within a width of 512.
        float TopOfNotice()
        {
            Message.Instance.sendNotice("Your honey cart is under attack, at 97% of its life!", true);
            stage.Runtime.Advance(0.5);
            var notice = UIManager.Instance.getUI("NoticeUI")!.Object.Find("notice")!;
            Assert.True(notice.Find("band")!.Get<Rect>()!.Width <= 512);
            return notice.Get<Rect>()!.OnCanvas.Center.Y;
        }

        float HeightOfAdvice() => stage.Find("advice").Find("band")!.Get<Rect>()!.OnCanvas.Center.Y;
    }

    /// <summary>He may come while one is read, and fall.</summary>
    [Fact]
    public void NoticesMakeRoomForTheLifeOfABossAndStayThere()
    {
        Begin();
        Message.Instance.sendNotice("Your honey cart is under attack, at 97% of its life!", true);
        // The notice was sent once and is measured three times, without, with and again without
        // the boss's life. It has to move down for the bar, and not jump back up when that goes.
        float[] heights = [.. new[] { false, true, false }.Select(HeightWith)];
        Assert.Equal((true, heights[1]), (heights[1] < heights[0], heights[2]));

        float HeightWith(bool boss)
        {
            GameManager.Instance.mFightUI!.mBossLifeBar!.SetActive(boss);
            stage.Runtime.Advance(0.2);
            return UIManager.Instance.getUI("NoticeUI")!.Object.Find("notice")!.Get<Rect>()!.OnCanvas.Center.Y;
        }
    }

    /// <summary>What can still be struck near the hero keeps the words there, until they are others.</summary>
    [Fact]
    public void TheArrowToTheNextFightCoversNoWords()
    {
        Begin();
        new SceneObject("eye") { Tag = Camera.MainTag, Position = new Vector3(0, 1, -9) }.Add<Camera>();
        ActorBase[] enemies = [PlaceHero("near", ActorType.AT_Enemy), PlaceHero("next", ActorType.AT_Enemy)];
        (enemies[0].Object.Position, enemies[1].Object.Position) = (new Vector3(0, 0, 5), new Vector3(0, 0, 30));
        // Only the far enemy is among the monsters of the dungeon. The near one is known through
        // the friend's target alone, so there is an arrow to the next fight once that target is
        // gone.
        DungeonManager.Instance.mMonstersDict[enemies[1].Object.Id] = enemies[1];
        DungeonManager.Instance.dungeonState = DungeonState.DS_Start;
        friend.Object.Position = new Vector3(0, 0, 4);
        friend.AttackTarget = enemies[0].Object;
        stage.Runtime.Advance(6);
        Assert.Contains("Your hero waits for you. Hold J to attack!", stage.Texts);

        friend.AttackTarget = null;
        stage.Runtime.Advance(5);
        Assert.True(IsSentOn);
        var arrow = stage.Find("way").GetInChildren<Image>().Single().Rect.OnCanvas;
        // The words were placed while the friend was fighting, and the arrow came later. Their
        // areas on the canvas are compared, as the two have different parents and their local
        // places say nothing about each other.
        Assert.False(arrow.Overlaps(stage.Find("advice").Find("band")!.Get<Rect>()!.OnCanvas));
    }

    [Fact]
    public void WhomTheHealingIsForIsReadBelowTheLifeOfABoss()
    {
        Begin();
        screen.mBossLifeBar!.SetActive(true);
        // A friend with a life of 1 makes sure that the words about healing appear at all.
        friend.Info.Life = 1;
        screen.onClickHeal();
        stage.Runtime.Advance(0.5);
        var words = CanvasRoot.Current.Object.GetInChildren<Label>().Single(static label => label.Text == "Only the hero you steer is healed");
        Assert.False(words.Rect.OnCanvas.Overlaps(screen.mBossLifeBar.Get<Rect>()!.OnCanvas));
    }

    /// <summary>Striking him would cost the star, whether he is near or an arrow leads to him.</summary>
    [Theory]
    [InlineData(5)]
    [InlineData(15)]
    public void WhoeverHasThingsToBreakIsNotSentAtTheLastEnemy(int distance)
    {
        Begin();
        // There is one thing to break, and nobody breaks it during the test, so the condition of
        // the star is still open when the advice is chosen.
        Global.battleData = new BattleData { Actions = [new Dungeon.DASceneObj { Points = { [0] = null } }] };
        Global.conditions = [new() { Type = Dungeon.StarConditionType.SCT_DestroyAllSceneObj }];
        var run = DungeonManager.Instance;
        run.loadDungeonAction();
        // He is the only enemy, and thus the last one. At 5 he would otherwise be one to attack,
        // at 15 one to walk to, and neither may be advised.
        var enemy = PlaceHero("enemy", ActorType.AT_Enemy);
        enemy.Object.Position = new Vector3(0, 0, distance);
        run.mMonstersDict[enemy.Object.Id] = enemy;
        run.dungeonState = DungeonState.DS_Start;
        stage.Runtime.Advance(6);
        Assert.Contains("Break everything before the last enemy falls!", stage.Texts);

        // A single line stands in the middle.
        var band = stage.Find("advice").Find("band")!;
        Assert.Equal(band.Get<Rect>()!.OnCanvas.Center.Y, band.GetInChildren<Label>().Single().Rect.OnCanvas.Center.Y, 1f);
    }

    [Fact]
    public void TabPassesWhoHasFallen()
    {
        Begin();
        Assert.Equal(3, GameManager.Instance.mRoles.Count);
        // He falls by a blow far beyond his life, so that his death takes the usual way of a hit.
        friend.onHitIgnoreImmune(hero, -1, false, 10_000_000, false, false, 1, false);
        Assert.False(friend.mIsAlive);
        stage.Runtime.Advance();
        Assert.Equal("third", HeadWithTab());
        Tap(Key.Tab);
        // After the third the order begins again with the hero. The friend lies between them and
        // must be passed over.
        Assert.Equal(("third", hero.Object.Name), (screen.mMainActor!.Object.Name, HeadWithTab()));

        // Nobody is next to the last one, until somebody comes back.
        DungeonStage.Kill(hero);
        stage.Runtime.Advance();
        Assert.Null(HeadWithTab());
        // Being alive again is enough to be next. The mark has to follow the state of the team and
        // not only the change of heroes.
        friend.mIsAlive = true;
        stage.Runtime.Advance();
        Assert.Equal(friend.Object.Name, HeadWithTab());

        // SingleOrDefault throws if two heads bear the mark, so each call also checks that there
        // is at most one. Null means that nobody can be next.
        string? HeadWithTab() => screen.mDict.Values.SingleOrDefault(static head => head.element!.mNextKey!.IsActive)?.element!.Object.Name;
    }

    [Fact]
    public void AnotherHeroIsSteeredWithItsOwnLocks()
    {
        Begin();
        // The lock is set for the friend while the hero is steered. It must not show on the
        // buttons yet, but has to be remembered until the friend takes over.
        screen.setActorSkillLock(friend.Object.Name, true);
        Assert.False(stage.Find("2").Find("lock")!.IsActive);
        Input.Press(Key.Tab);
        stage.Runtime.Advance();
        Input.Release(Key.Tab);
        stage.Runtime.Advance();
        // The two change sides as well: whoever is steered is AT_Self and the other becomes a
        // friend, who then acts by his own will.
        Assert.Equal((friend, ActorType.AT_Self, ActorType.AT_Friend), (screen.mMainActor, friend.mType, hero.mType));
        Assert.True(stage.Find("2").Find("lock")!.IsActive);
        Assert.NotNull(hero.Get<AIOnCharacter>());
        Assert.Equal(friend.Object, FightStage.Fight.mainCharacter);

        stage.Click(hero.Object.Name);
        Assert.Equal((hero, false), (screen.mMainActor, stage.Find("2").Find("lock")!.IsActive));
        Assert.Null(hero.Get<AIOnCharacter>());

        // Nobody can steer the dead.
        DungeonStage.Kill(friend);
        // The call must simply be ignored. Otherwise the player would be left with keys for a hero
        // who can't act.
        screen.changeHero(friend.Object.Name);
        Assert.Equal(hero, screen.mMainActor);
    }

    [Fact]
    public void WhoeverOnlyWatchesLooksAtNobodyWhoHasFallen()
    {
        Begin(new ArenaErrand());
        // In the arena changeHero only chooses whom to look at. The friend is looked at before the
        // hero falls, so a refusal can be told from a view that never changed.
        screen.changeHero(friend.Object.Name);
        DungeonStage.Kill(hero);
        screen.changeHero(hero.Object.Name);
        Assert.Equal(friend.Object, FightStage.Fight.mainCharacter);
    }

    [Fact]
    public void AHeroTakenInTheFirstBattleCompletesItsLesson()
    {
        var told = new List<string>();
        Begin(new FirstBattleErrand());
        screen.setGuideHead(friend, 1);
        FightStage.Fight.GuideFight = Witness.Of<IGuideFight>(told);
        stage.Click(friend.Object.Name);
        // Witness writes down the calls it gets. Assert.Single returns the only one, so the click
        // must complete the step exactly once and tell the guide nothing else.
        Assert.Equal((friend, "TryCompleteStep(HeroTaken)"), (screen.mMainActor, Assert.Single(told)));
    }

    [Fact]
    public void EscapeStopsTheBattleAndLetsItGoOn()
    {
        Begin();
        foreach (var isPaused in (ReadOnlySpan<bool>)[true, false])
        {
            Input.Press(Key.Escape);
            // This is asked right after the press, before any time passes. While the battle runs,
            // Escape must not count as going back as well.
            Assert.False(Input.WasBackPressed);
            // The runtime still advances while its clock is paused, so the second round can press
            // Escape again and find the battle going on.
            stage.Runtime.Advance(0.2);
            Input.Release(Key.Escape);
            stage.Runtime.Advance(0.2);
            Assert.Equal((isPaused, isPaused), (stage.IsSeen("pause"), stage.Runtime.Clock.IsPaused));
        }
    }

    /// <summary>
    /// Covers only the words for an enemy ahead. For one behind, the advice starts differently and
    /// this stays false.
    /// </summary>
    private bool IsSentOn => stage.Texts.Contains("Walk on! The arrow leads to the next fight.");

    private Vector2 Pointer => stage.Runtime.Single<Display>().ToCanvas(Input.PointerPosition);

    /// <summary>
    /// Sets up the battle and waits 0.1 seconds, so that the first frames are over before a test
    /// touches anything. What must be known from the start, such as locked systems, has to be set
    /// before this call.
    /// </summary>
    private void Begin(Errand? errand = null)
    {
        screen = stage.Begin(errand, prepare: battle =>
        {
            new SceneObject("floor", battle.Object).Add(new GroundCollider { Size = new Vector2(80) });
            // The order matters: hero, friend and third are added to mRoles one after another, and
            // the tests with Tab rely on that round.
            hero = PlaceHero("hero", ActorType.AT_Self);
            friend = PlaceHero("friend", ActorType.AT_Friend);
            PlaceHero("third", ActorType.AT_Friend);
            battle.mainCharacter = hero.Object;
            battle.Told += deed =>
            {
                if (deed.Kind == DeedKind.Casts)
                    casts.Add(deed.Detail!);
            };
        });
        stage.Runtime.Advance(0.1);
    }

    /// <summary>
    /// Adds the unit to the roles whatever its side. An enemy does not become a monster of the
    /// dungeon by this, so tests that need one enter it in mMonstersDict themselves. The four
    /// skills have the numbers by which the buttons are found.
    /// </summary>
    private static ActorBase PlaceHero(string name, ActorType side)
    {
        // The pool has to know the model before AddActor asks for the same path.
        GameObjectPoolMgr.Instance.Prepare("heroes/Axe", "Axe");
        var sheet = new ActorInfo(TestTables.Hero, name, ActorJob.AJ_Physics, 1000, 10, 10, 10, 4, 2, 12)
        {
            Skills = [new Skill(1, 1, 8, 3), new Skill(2, 1, 8, 3), new Skill(3, 1, 8, 3), new Skill(10, 1, 8, 3)],
        };
        var unit = ActorManager.Instance.AddActor("heroes/Axe", "", name, default, -1, sheet, true, false, side, null)!;
        GameManager.Instance.mRoles.Add(unit);
        return unit;
    }

    /// <summary>
    /// Time passes after the press and again after the release, so both are noticed separately. A
    /// tap therefore costs 0.2 seconds, which counts wherever a test measures time.
    /// </summary>
    private void Tap(Key key)
    {
        Input.Press(key);
        stage.Runtime.Advance(0.1);
        Input.Release(key);
        stage.Runtime.Advance(0.1);
    }

    private Vector2 MiddleOf(string name)
    {
        var rect = stage.Find(name).Get<Rect>()!;
        // The middle of the area is local to the element. It is converted so that it can be
        // compared with the pointer and with other elements.
        return rect.PointToCanvas(rect.Area.Center);
    }

    private void MoveTo(Vector2 point)
    {
        // The mouse takes pixels, so this is the way back from what Pointer does. The advance
        // afterwards lets the screen see each move by itself, instead of only the last of several.
        Input.MoveMouse(stage.Runtime.Single<Display>().ToPixel(point));
        stage.Runtime.Advance();
    }
}
