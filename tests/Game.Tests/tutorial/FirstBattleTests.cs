/*
 * Plays the opening battle in a headless client that is joined to a test world, by holding keys,
 * clicking named buttons and letting frames pass. The constructor signs in as a guest and stops
 * when the first talk is on the screen, so each test starts there. Listen, PassTalk and Do then
 * lead from one lit button to the next. Progress is read from singletons of the client, such as
 * GameUpdate, GuideUI and Battle.
 */
using System.Numerics;
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>The battle with which a new player begins, from the sign-in screen to the gate of the city.</summary>
public sealed class FirstBattleTests : IDisposable
{
    /// <summary>In one frame.</summary>
    private const float LongestStep = 1;

    /// <summary>Whoever stands so close before another one hides them.</summary>
    private const float Slim = 50;

    private readonly WorldHost world = TestWorld.Begin();
    private readonly HeadlessGame game;

    public FirstBattleTests()
    {
        // Waiting for the answer makes sure that the world has taken the setting before the client
        // signs in, since a new player is made by it.
        Assert.Null(world.Ask(static w => w.StartState = null).Result);
        game = new HeadlessGame(world, host: static () => new StandInHost());
        Enter();
    }

    /// <summary>
    /// There is a lesson only while the battle lasts. Checks that it has ended ask GameUpdate
    /// directly and expect null.
    /// </summary>
    private static GuideFight Lesson => GameUpdate.Instance.Get<GuideFight>()!;

    /// <summary>What the boss has lost of her life.</summary>
    private static float Wounds => Unit("Friend1") is { Info: var boss } ? 1 - (float)boss.Life / boss.MaxLife : 0;

    private static string Steered => UIManager.Instance.getUI<UGUI_FightUI>("FightUI")!.szCurMainActorName;

    private Input Input => game.Runtime.Single<Input>();

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void AStrangerLearnsToFightAndComesToTheGate()
    {
        // Nothing but the end of the talk leads on from here.
        Lesson.TryCompleteStep(~GuideFightEvent.TalkOver);
        // The complement holds the bits of the other events all at once, so a count that is still
        // 0 shows that none of them moves the first step.
        Assert.Equal(0, Lesson.stepCount);

        Listen("guideMoveBtn");

        // What glows around the first button doesn't make the words jump.
        HashSet<Vector3> places = [];
        // Thirty steps of 0.1 are three seconds of play. The set keeps each different place, so a
        // single entry means that the panel has not moved at all.
        for (var i = 0; i < 30; i++)
        {
            game.Runtime.Advance(0.1);
            places.Add(GuideUI.Instance!.mTipsPanel.LocalPosition);
        }

        Assert.Single(places);
        Do(Key.W, "1");
        // Do would let go of the key as soon as the next button is lit. Here it has to stay down
        // through the whole talk, to show that he doesn't strike meanwhile.
        Input.Press(Key.J);
        game.Until(static () => GuideUI.Instance!.mTalkPanel.IsActive);
        game.Runtime.Advance(2);

        // She speaks of her pupils. He strikes none of them meanwhile, though the key is still held, and neither of the two hides one.
        var speaker = GuideUI.Instance!.headImage[1].Rect.OnCanvas;
        var hero = OnCanvas(Unit("Player")!);
        var pupils = ActorManager.Instance.GetAllActors().Values.Where(static unit => unit is { mIsAlive: true, Object.Name: "skill1Npc" }).Select(OnCanvas).ToList();
        Assert.Equal(3, pupils.Count);
        // A pupil fails when less than 50 canvas units to the left or right of the hero, whatever
        // the height, or when inside the rectangle of the speaker's picture.
        Assert.All(pupils, place => Assert.False(MathF.Abs(place.X - hero.X) < Slim || speaker.Contains(place)));
        Listen("2");
        Input.Release(Key.J);
        // Wounds is a share of her life: 700 left of 1000 gives 0.3. The later range begins where
        // this one ends, so the second round of blows has to cost her more.
        Assert.InRange(Wounds, 0.2f, 0.35f);
        game.Click("2");
        Do(Key.J, "3");
        Assert.DoesNotContain(ActorManager.Instance.GetAllActors().Values, static unit => unit is { mIsAlive: true, Object.Name: "skill1Npc" });
        game.Click("3");
        game.UntilText("Then use your skills, too.");
        Assert.False(GuideUI.Instance!.mMaskPanel.Object.IsActive);
        Do(Key.J, "10");
        Assert.DoesNotContain(ActorManager.Instance.GetAllActors().Values, static unit => unit is { mIsAlive: true, Object.Name: "skill2Npc" });
        Assert.InRange(Wounds, 0.35f, 0.6f);

        // Whoever meets her again at the ford finds her of the same camp.
        var bar = Assert.IsType<UGUI_FightLifeBar>(Unit("Friend1")!.mLifeBar);
        Assert.Same(bar.mTypeSprites[(int)CardTemplateSet.Instance.getCardTemplate(DungeonStage.Boss).CampType], bar.mBossHeadImg.Picture);
        game.Click("10");
        Listen("Friend2");
        Input.Press(Key.Tab);
        game.Runtime.Advance();
        Input.Release(Key.Tab);
        game.Until(static () => Steered == "Friend2");
        game.Click("Player");
        Assert.Equal("Player", Steered);
        game.Click("Friend2");
        Assert.Equal("Friend2", Steered);

        // Patch scripts say the name of a unit, which its head on the screen has as well.
        GuideUI.Instance!.CameraBackToPlayer();
        Assert.NotNull(Battle.Current!.mainCharacter!.Get<ActorBase>());
        foreach (var name in (string[])["Player", "Friend2"])
        {
            // Friend2 is steered at this point, so naming the player first makes both calls change
            // something.
            Lesson.changePlayerControlActor(name);
            Assert.Equal(name, Steered);
        }

        Input.Press(Key.J);
        game.Listen(static () => UIManager.Instance.getUI("CreatePlayerNameUI") is not null);
        Assert.Equal((null, null, false), (GameUpdate.Instance.Get<GuideFight>(), Battle.Current, Global.isInGuideDungeon));
    }

    /// <summary>The view stands still meanwhile, and he is sent to her side, far up in it.</summary>
    [Fact]
    public void NobodyRunsOutOfThePictureWhileTheBossIsAnnounced()
    {
        PassTalk("guideMoveBtn");
        Input.Press(Key.W);
        game.Until(static () => GuideUI.Instance!.mTalkPanel.IsActive);
        game.Click("skip");
        game.UntilText("She teaches by blows.");
        game.Runtime.Advance(2.8);
        var hero = Battle.Current!.mainCharacter!;
        Assert.InRange(Camera.Main!.ToView(hero.Position).Y, 0.2f, 0.78f);
        Assert.False(hero.Get<ActorBase>()!.mAnimator!.GetBool("isRun"));
        game.Until(static () => IsLit("1"));
    }

    [Fact]
    public void WhoeverSkipsTheTalksStillFights()
    {
        PassTalk("guideMoveBtn");
        // Two buttons ask the same question: this one, and "skip" once no talk is left for it to
        // pass. After "cancelBtn" the battle must go on, which the walk to the next talk shows.
        game.Click("skipBtn");
        game.UntilText("Do you want to skip the whole first battle");
        game.Click("cancelBtn");
        Input.Press(Key.W);
        game.Until(static () => GuideUI.Instance!.mTalkPanel.IsActive);
        Input.Release(Key.W);
        PassTalk("1");
        game.Click("skip");
        game.UntilText("Do you want to skip the whole first battle");
        game.Click("okBtn");
        game.UntilOpen("CreatePlayerNameUI");
    }

    [Fact]
    public void EscapeStopsItAndTheWayOutAsksFirst()
    {
        PassTalk("guideMoveBtn");
        Input.Press(Key.Escape);
        game.Runtime.Advance(0.2);
        Input.Release(Key.Escape);
        game.Until(() => game.Runtime.Clock.IsPaused);
        game.Click("exitBtn");
        game.UntilText("Do you want to skip the whole first battle");
        game.Click("cancelBtn");
        game.Until(() => !game.Runtime.Clock.IsPaused);
    }

    [Fact]
    public void ALostConnectionDoesNotEndIt()
    {
        // The connection breaks during the first talk. Afterwards that talk can still be read to
        // its end, which lights the first button.
        game.Order("drop");
        game.UntilOpen("ReconnectUI");
        game.Until(static () => UIManager.Instance.getUI("ReconnectUI") is null);
        Listen("guideMoveBtn");
    }

    [Fact]
    public void WhoeverSignsOutLeavesNothingOfIt()
    {
        Listen("guideMoveBtn");
        Do(Key.W, "1");
        GameUpdate.Instance.DealLogout();
        game.UntilOpen("LoginUI");
        Assert.Equal((null, null, false), (GameUpdate.Instance.Get<GuideFight>(), Battle.Current, Global.isInGuideDungeon));

        // The next stranger begins anew.
        Enter();
        Assert.Equal((0, 0, 0), (Lesson.stepCount, Lesson.mBossStage, Wounds));
        Listen("guideMoveBtn");
        Do(Key.W, "1");
    }

    /// <summary>
    /// The view runs from 0 to 1 and the canvas has its origin in the middle. On a canvas 1000
    /// wide, 0.75 becomes (0.75 - 0.5) * 1000 = 250.
    /// </summary>
    private static Vector2 OnCanvas(ActorBase unit)
    {
        var place = Camera.Main!.ToView(unit.Object.Position);
        return new Vector2((place.X - 0.5f) * Screen.CanvasWidth, (place.Y - 0.5f) * Screen.CanvasHeight);
    }

    private static ActorBase? Unit(string name) => Runtime.Current.Roots.Find(name)?.Get<ActorBase>();

    private void Enter()
    {
        game.UntilText("Play now");
        game.Click("guestLogin");
        game.UntilText("001-Vesmar Harbour");
        game.Click("enterBtn");
        game.Until(static () => GuideUI.Instance?.mTalkPanel.IsActive == true);
    }

    private static bool IsLit(string button) => GuideManager.Instance.GetMaskPanelButtons()?.Name == button;

    /// <summary>
    /// Reads on until the button is lit, and checks the hero's movement each time the condition is
    /// asked. A hero who is missing at one check is not compared at the next, so appearing
    /// somewhere doesn't count as a jump.
    /// </summary>
    private void Listen(string button)
    {
        var stood = Vector3.Zero;
        var seen = Unit("Player")?.Object.Position;
        game.Listen(() =>
        {
            var place = Unit("Player")?.Object.Position;
            Assert.False(place is { } now && seen is { } before && Vector3.Distance(now, before) > LongestStep, "He was there, and now he is here.");
            seen = place;
            if (GuideUI.Instance!.mTalkPanel.IsActive && Unit("Player") is { } hero)
            {
                // Compares with the place at the previous check during a talk: the running
                // animation is fine as long as he has moved since then.
                Assert.False(hero.mAnimator!.GetBool("isRun") && hero.Object.Position == stood, "He runs on the spot while somebody talks.");
                stood = hero.Object.Position;
            }

            return IsLit(button);
        });
        LitPlace.Check(game.Runtime);
    }

    private void PassTalk(string button)
    {
        game.Click("skip");
        game.Until(() => IsLit(button));
    }

    /// <summary>Holds a key down until the next lesson lights its button.</summary>
    private void Do(Key key, string next)
    {
        Input.Press(key);
        Listen(next);
        Input.Release(key);
    }
}
