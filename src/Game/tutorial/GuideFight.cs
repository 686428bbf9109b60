using System.Numerics;
using Engine;
using static Game.GuideFightEvent;

namespace Game;

/// <summary>
/// The battle with which a new player begins. Somebody teaches the stranger to walk, to strike, to cast and to lead friends,
/// and is the enemy herself. Each step waits for one thing to happen and hears of nothing else.
/// </summary>
public sealed partial class GuideFight : GuideStepBase, IGuideFight
{
    private const int Map = 0;
    private const float ArrowDistance = 5;

    private readonly Step[] steps;
    private readonly NavArrow arrow = new();
    private SceneObject? mShowDirectEffect;
    private UGUI_FightUI? screen;

    /// <summary>The view returns to the player's hero behind a lesson.</summary>
    private Routine? lookingBack;

    public GuideFight() => steps =
    [
        new(TalkOver, Warn),
        new(TalkOver, AskWho),
        new(TalkOver, GetReady),
        new(TalkOver, LearnToWalk),
        new(TalkOver, () => Run(LearnToStrike())),
        new(BossWounded, () => Run(LearnFirstSkill())),
        new(WaveFallen, TryCompleteStep),
        new(None, () => Run(LearnSecondSkill())),
        new(WaveFallen, StrikeAgain),
        new(BossWounded, LearnUltimate),
        new(BossWounded | UltimateCast, () => Run(CallFriends())),
        new(TalkOver, Doubt),
        new(TalkOver, LearnToSwitch),
        new(HeroTaken, FightTogether),
        new(BossWounded, () => Run(EndLesson())),
        new(TalkOver, Apologise),
        new(TalkOver, Invite),
        new(TalkOver, Leave),
    ];

    public override string OwnSkipQuestion => "Do you want to skip the whole first battle, with all its lessons and the beginning of the story?";

    /// <summary>The step that comes next.</summary>
    public int stepCount { get; private set; }

    /// <summary>How many of her marks of life the boss has passed.</summary>
    public int mBossStage { get; private set; }

    /// <summary>Whose models must be there when the battle begins.</summary>
    internal static IEnumerable<int> useResID => [Stranger, Mistress, Pupil, .. friends.Select(static friend => friend.Card)];

    private static CameraManager View => CameraManager.Instance;

    /// <summary>Leads a player without a name into the battle.</summary>
    public static void OpenGuideFight() => SceneManager.Instance.StartLoadMap(Map, MapType.MT_Guide);

    /// <summary>Takes over the map that is there now.</summary>
    public static void OnMapLoaded()
    {
        var lesson = GameUpdate.Instance.Object.Add<GuideFight>();
        lesson.Run(lesson.Begin());
    }

    public void TryCompleteStep(GuideFightEvent happened)
    {
        if (stepCount < steps.Length && (steps[stepCount].Awaited & happened) != 0)
            TryCompleteStep();
    }

    /// <summary>Begins the next step, whatever it waits for.</summary>
    public void TryCompleteStep()
    {
        if (stepCount == steps.Length)
            return;
        var step = steps[stepCount++];
        if (step.Awaited.HasFlag(BossWounded))
            mBossStage++;
        screen?.setFightGuideStr("");
        step.Begin();
    }

    /// <summary>The player's hero has come to one of the numbered places of the map.</summary>
    public void TryCompleteMove(int nID)
    {
        if (nID == 1)
        {
            EndLessonOfWalking();
            mDarrig?.LookAtTarget(mPlayer!.Object.Position);
        }
        else if (nID == 2)
        {
            EndLessonOfWalking();
            mShowDirectEffect.OrNone()?.Destroy();
            Run(Meet());
        }
    }

    public void CloseFight()
    {
        if (Battle.Current is not { } battle || battle.GuideFight != this)
            return;
        Global.isInGuideDungeon = false;
        foreach (var window in (ReadOnlySpan<string>)["FightUI", "FightFontUI"])
        {
            UIManager.Instance.CloseUI(window);
            UIManager.Instance.ReleaseUI(window);
        }

        ActorManager.Instance.removeAllActor();
        battle.End();
    }

    public void Leave()
    {
        Clear();
        StopRoutines();
        AudioManager.Instance.StopPlay();
        AudioManager.Instance.stopGuideAudio();
        CloseFight();
        GuideManager.Instance.SkipGuide();
        Scope.Add(() => UGUI_UpdateUI.OnUpdated += onUpdated, () => UGUI_UpdateUI.OnUpdated -= onUpdated);
        UIManager.Instance.Open(new UGUI_UpdateUI.Arguments { downloadMode = UGUI_UpdateUI.Mode.Patch1 });
    }

    public override void onSkipGuide() => Leave();

    protected override void OnFrame()
    {
        if (mPlayer?.Object.Position is not { } from)
            return;
        Vector3? goal = mShowDirectEffect.Exists() && Vector3.Distance(mShowDirectEffect.Position, from) >= NavArrow.InSight ? mShowDirectEffect.Position : null;
        arrow.Point(goal is { } there ? from + (there - from).Unit() * ArrowDistance : from, goal);
    }

    protected override void OnDestroy()
    {
        CloseFight();
        base.OnDestroy();
    }

    private IEnumerator<Wait?> Begin()
    {
        var battle = Battle.Begin();
        (battle.Errand, battle.GuideFight) = (new FirstBattleErrand(), this);
        battle.Scope.Add(() => ActorBase.OnActorDeath += onActorDeath, () => ActorBase.OnActorDeath -= onActorDeath);
        Global.isInGuideDungeon = true;
        Clock.TimeScale = 1;
        View.InitCameraSet();
        View.setCameraPosition(playerInitPos);
        UIManager.Instance.OpenUIAsync("FightFontUI");
        UIManager.Instance.OpenUIAsync("FightUI");
        yield return Wait.Until(() => (screen = UIManager.Instance.getUI<UGUI_FightUI>("FightUI")) is not null);
        CreatePlayerActor();
        CreateFriend1();
        Awake();
    }

    private void OnTalkOver() => TryCompleteStep(TalkOver);

    private void onUpdated()
    {
        Destroy();
        SceneManager.Instance.StartLoadMap(SceneManager.Creation, MapType.MT_CreateRole);
    }

    /// <param name="Awaited">What has to happen first.</param>
    private sealed record Step(GuideFightEvent Awaited, Action Begin);
}
