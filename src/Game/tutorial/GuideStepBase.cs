using System.Runtime.CompilerServices;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A tutorial that runs. It is a part of the game's root for as long as it does. Each of its steps shows one thing; the
/// next one is called when a talk is over, or by the window whose button was lit.
/// </summary>
public abstract class GuideStepBase : Component
{
    /// <summary>Seconds until a button that was unlocked is there.</summary>
    private const double UnlockTime = 2.1;

    /// <summary>Seconds between two looks whether nothing else has come up before a lesson begins.</summary>
    private const double Pause = 0.15;

    /// <summary>The player wants no words before there is something to do.</summary>
    private bool passesTalks;

    /// <summary>The player has come to where it leads.</summary>
    private bool hasArrived;

    /// <summary>What becomes of it when the player presses something else than what is lit; none to hold them.</summary>
    protected virtual Action? MakeWay => Screen is null ? null : PutOff;

    /// <summary>Whether the player may do other things first: nothing is dark around what is lit.</summary>
    protected virtual bool Waits => false;

    /// <summary>Whether somebody says what belongs to a step.</summary>
    protected virtual bool HasNews(string step) => true;

    /// <summary>The city's screen while it is open.</summary>
    protected static UGUI_MainUI? mMainUI => UIManager.Instance.getUI<UGUI_MainUI>("MainUI");

    private static GuideUI? Screen => GuideUI.Instance;

    /// <param name="tutorial">Its name, or one of its steps.</param>
    public static bool Runs(string tutorial) => GameUpdate.Instance.Object.GetAll<GuideStepBase>().Any(running => running.GetType().Name == NameOf(tutorial));

    /// <summary>Completes a step of a tutorial, which begins now if it doesn't run yet.</summary>
    /// <param name="step">Named as in "GuideSign.TryCompleteStep1".</param>
    public static void Begin(string step)
    {
        if (!Runs(step) && Make(NameOf(step)) is { } script)
            GameUpdate.Instance.Object.Add(script);
        TryComplete(step);
    }

    /// <summary>Begins a tutorial that doesn't run yet, for players who are taught.</summary>
    /// <inheritdoc cref="Begin"/>
    public static void BeginOnce(string step)
    {
        if (Global.OpenGuide && !Runs(step))
            Begin(step);
    }

    /// <summary>Begins a lesson about what the player has before them, unless another tutorial runs. The first steps come before all lessons.</summary>
    /// <inheritdoc cref="Begin"/>
    public static void BeginLesson(string step)
    {
        if (Lesson.Of(NameOf(step)) is { IsKnown: false } && Global.GuideStep >= FirstStep.Count && GameUpdate.Instance.Get<GuideStepBase>() is null)
            BeginOnce(step);
    }

    /// <summary>Begins a lesson once the player has read and closed whatever lies above a window.</summary>
    public static IEnumerator<Wait?> InPeace(UIBase window, Action begin)
    {
        // Between two windows there is a moment without any.
        for (var looks = 0; looks < 2; looks = UIManager.Instance.IsInFront(window) ? looks + 1 : 0)
            yield return Wait.RealSeconds(Pause);
        begin();
    }

    /// <summary>Completes steps of those tutorials that run now. Whoever no lesson leads finds their own way.</summary>
    /// <param name="steps">Named as in "GuideSign.TryCompleteStep3".</param>
    public static void TryComplete(params ReadOnlySpan<string> steps)
    {
        if (GameUpdate.Instance.Get<GuideStepBase>() is null or FirstSteps)
            Lesson.Arrive(steps);
        foreach (var step in steps)
        {
            foreach (var tutorial in GameUpdate.Instance.Object.GetAll<GuideStepBase>().ToArray())
            {
                if (tutorial.GetType().Name != NameOf(step))
                    continue;
                tutorial.hasArrived |= Lesson.IsArrival(step);
                if (!Operations.Call(tutorial, step[(step.IndexOf('.') + 1)..]))
                    Log.Error($"There is no {step} to go on with.");
            }
        }
    }

    /// <summary>The player wants to do without.</summary>
    public virtual void onSkipGuide() => End();

    protected override void OnCreate()
    {
        // Whoever signs in next has tutorials of their own.
        var root = GameUpdate.Instance;
        Scope.Add(() => root.SignedOut += Destroy, () => root.SignedOut -= Destroy);
        Lesson.Of(GetType().Name)?.Remember();
    }

    protected override void OnStart() => UIManager.Instance.CloseUI("SignUI");

    /// <summary>Somebody says the line that belongs to this step.</summary>
    /// <param name="next">Follows when the player has read it.</param>
    protected void Talk(PGuideDialogOver next, [CallerMemberName] string step = "")
    {
        if (!HasNews(step) || passesTalks)
        {
            next();
            return;
        }

        Screen?.PlayTalk(Line(step).Portrait, [Line(step).Words], next);
        Screen?.OfferToPass(() => PassTalks(next.Invoke));
    }

    /// <summary>The same from the right, where what is named lies to the left.</summary>
    protected void TalkFromTheRight(PGuideDialogOver next, [CallerMemberName] string step = "")
    {
        Talk(next, step);
        Screen?.ShowTalker(Line(step).Portrait, 1);
    }

    /// <summary>What is said in a step, for the button that it is about.</summary>
    protected string Words(string step) => Line(step).Words;

    /// <summary>Shows the player what to press. The window with that button calls the next step.</summary>
    /// <param name="angle">Where the arrow stands: 0 to the right of the button, 180 to its left.</param>
    protected void Light(string window, string button, int angle, string tips = "")
    {
        Screen?.ClearCallback();
        Screen?.SetLightButton(window, button, tipsIsLeft: true, tips, angle, 0, PositionNoChange: true, noMask: false, useGirl: true, canSkip: true);
        OfferSkip();
        if (Waits)
            LetWait();
    }

    /// <summary>Asked before any of its steps is skipped, where more is lost than the step.</summary>
    public virtual string? OwnSkipQuestion => null;

    /// <summary>Lets the player do without the tutorial.</summary>
    protected virtual void OfferSkip() => Screen?.OfferSkip(onSkipGuide, MakeWay);

    protected void LightWayBack(string window, string button) =>
        Light(window, button, 0, "Press Back to return to the main interface.");

    /// <summary>Lets the player do other things before they press what is lit.</summary>
    protected static void LetWait() => Screen?.LetWait();

    protected void LightTeam(string tips = "") => Light("MainUI", "06_HeroFormation_Btn", 180, tips);

    /// <summary>Somebody of the team who can do what comes next: whom its window shows, if possible.</summary>
    protected static Card? Member(Func<Card, bool> can)
    {
        var team = (UGUI_FormationMainUI.mInfos ?? []).Select(static slot => ClientData.CardsData.GetCardByIndex(slot.CardIndex)).OfType<Card>();
        var able = team.Where(can).ToList();
        return able.Find(IsShown) ?? able.FirstOrDefault();
    }

    protected static bool IsShown(Card member) => member.Index == UGUI_FormationMainUI.mCurrentCardIndex;

    /// <summary>Points at somebody whom the team's window doesn't show yet.</summary>
    protected void LightMember(Card hero, string tips) =>
        Light("FormationMainUI", $"{UGUI_FormationMainUI.mInfos!.FindIndex(slot => slot.CardIndex == hero.Index)}", 0, tips);

    protected virtual void LightChallenge(string tips) => Light("DungeonInfoUI", "challengeBtn", 180, tips);

    /// <summary>The way from the city to the modes besides the campaign.</summary>
    protected void LightModes(string tips) => Light("MainUI", "11_Activity_Btn", 180, tips);

    protected void LightMode(string button, string tips, int angle = 180) => Light("ActionSelectUI", button, angle, tips);

    /// <summary>Gives the screen back to the player.</summary>
    protected static void Clear()
    {
        Screen?.ClearAll();
        Screen?.ClearCallback();
    }

    /// <summary>Lets a button of the city appear, which the player can't disturb.</summary>
    /// <param name="next">Follows when it is there.</param>
    protected void Unlock(MainUIIconHideType button, Action next)
    {
        Clear();
        Screen?.SetNoColorMask();
        if (mMainUI is { } city)
            Run(city.showUnlockEffect(button));
        Run(GoOn(passesTalks));

        IEnumerator<Wait?> GoOn(bool isHurried)
        {
            yield return Wait.Seconds(UnlockTime);
            if (isHurried)
                PassTalks(next);
            else
                next();
        }
    }

    protected static void Track(string key) => Analytics.Instance?.AddEvent(key, Device.getDeviceDescription());

    /// <summary>The main tutorial has come to a step, and won't go back behind it.</summary>
    protected static void Save(int step)
    {
        Global.GuideStep = step;
        GuideData.Instance.SaveGuideData();
    }

    /// <summary>Ends the tutorial with all that it shows.</summary>
    protected void End()
    {
        Clear();
        Destroy();
    }

    private void PutOff()
    {
        if (!hasArrived && Lesson.PutOff(GetType().Name))
        {
            Screen?.ForgetWords();
            End();
            mMainUI?.UpdateMainZoneButton();
        }
        else
        {
            Screen?.DoWithout();
        }
    }

    private void PassTalks(Action next)
    {
        passesTalks = true;
        next();
        passesTalks = false;
    }

    private static string NameOf(string step) => step.Split('.')[0];

    private (int Portrait, string Words) Line(string step) => Runtime.Single<GuideLines>().Of($"{GetType().Name}.{step}");

    private static GuideStepBase? Make(string tutorial) =>
        typeof(GuideStepBase).Assembly.GetType($"{typeof(GuideStepBase).Namespace}.{tutorial}") is { } type
            ? Activator.CreateInstance(type) as GuideStepBase
            : null;
}
