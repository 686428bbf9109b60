/*
 * Carries out the steps of the first battle, from the opening talk to the invitation. A talk ends
 * either in OnTalkOver, which moves the step table on, or in a method that continues the same
 * step. Lessons with pauses run as routines. Steps that teach an action call LetFight and then
 * point at a button, after which the table waits for an event. Walking ends outside the table:
 * TryCompleteMove starts Meet, whose closing talk moves it on.
 */
using System.Numerics;
using Engine;
using static Game.GuideFightEvent;

namespace Game;

// What each step shows.
public sealed partial class GuideFight
{
    private const float ShotTime = 2;
    private const float Calm = 1;
    private const string ToStrike = "Press here to attack the enemy.";

    private void Awake() => Talk(OnTalkOver);

    private void Warn() => Talk(OnTalkOver);

    private void AskWho() => Talk(OnTalkOver);

    /// <summary>
    /// Goes straight on to Follow without touching the step table, so two talks make up one step.
    /// </summary>
    private void GetReady() => Talk(Follow);

    private void Follow() => Talk(OnTalkOver);

    private void LearnToWalk()
    {
        LetFight();
        Point("guideMoveBtn", 45, "Use the virtual joystick to move your hero.\nHold W, A, S, D or an arrow key, or drag the wheel.", isFree: true);
        screen?.ShowJoystickHint(true);
        // OnFrame points the arrow at this marker while it exists; without the effect there is no
        // goal to point at.
        mShowDirectEffect = GameManager.Instance.getEffect("GuidePlace")?.Clone(Battle.Root);
        mShowDirectEffect?.Position = Runtime.Roots.Find("ZeroGate")?.Position ?? meetingPoint;
        mDarrig?.StoryMoveTo(bossPoint, 10);
    }

    private void EndLessonOfWalking()
    {
        screen?.ShowJoystickHint(false);
        Clear();
    }

    /// <summary>The two stand face to face, and the view goes around them.</summary>
    private IEnumerator<Wait?> Meet()
    {
        // Following is switched off so that it does not compete with the shots below;
        // LearnToStrike turns it on again.
        View.mCameraFollow = false;
        UIManager.Instance.HideFightUIInfo();
        mPlayer?.RunToPoint(meetingPoint);
        mDarrig?.StorySetPosition(bossPoint);
        mDarrig?.LookAtTarget(playerInitPos);
        // The wait equals the length of each move, so three shots would delay the challenge by 6
        // seconds, and a missing actor1 by none.
        foreach (var shot in Runtime.Roots.Find("actor1")?.Children ?? [])
        {
            View.setCameraMoveTo(shot.Position, shot.Degrees, null, ShotTime);
            yield return Wait.Seconds(ShotTime);
        }

        Challenge();
    }

    private void Challenge() => Talk(OnTalkOver);

    private IEnumerator<Wait?> LearnToStrike()
    {
        LetFight();
        WalkUp();
        // She turns enemy and the button appears after the warning has run; without a screen there
        // is nothing to wait for.
        if (screen is not null)
            yield return Run(screen.showBossWarning(null));
        View.mCameraFollow = true;
        BecomeEnemy();
        ShowSkill(1, 180, ToStrike);
    }

    private IEnumerator<Wait?> LearnFirstSkill()
    {
        BeginLesson();
        // Lasts as long as the camera move begun in BeginLesson, so the pupils come when the view
        // has settled.
        yield return Wait.Seconds(Calm);
        GuideSkill1();
        NeedFire();
    }

    /// <summary>
    /// MeetWave is passed as what follows the talk, so the pupils get no AI while it lasts.
    /// </summary>
    private void NeedFire() => Talk(() => MeetWave(2, 180));

    private IEnumerator<Wait?> LearnSecondSkill()
    {
        BeginLesson();
        yield return Wait.Seconds(Calm);
        GuideSkill2();
        NeedRing();
    }

    private void NeedRing() => Talk(() => MeetWave(3, 135));

    private void MeetWave(int skill, int angle)
    {
        LetFight();
        LetPupilsFight();
        ShowSkill(skill, angle, "Use skills to attack these enemies.");
        // Kept so that the next BeginLesson can stop it.
        lookingBack = Run(LookBack());
    }

    private static IEnumerator<Wait?> LookBack()
    {
        View.setCameraMoveTo(View.GetTargetCameraPos(), new Vector3(View.mAngle, 0, 0), null, Calm);
        yield return Wait.Seconds(Calm);
        View.mCameraFollow = true;
    }

    private void StrikeAgain()
    {
        LetFight();
        WalkUp();
        // Undoes the LetActBoss(false) with which BeginLesson held her back during the waves.
        LetActBoss(true);

        // The player knows all of them by now, and may begin with any.
        Point("1", 180, $"{ToStrike}\nThen use your skills, too.", isFree: true);
    }

    private void LearnUltimate()
    {
        Global.OpenAI = Global.AutoCommonAttack = false;
        // He stays frozen through both talks that follow, until StopHer lets him act again.
        LetAct(mPlayer, false);
        StepAside();
        GetSerious();
    }

    private void GetSerious() => Talk(Promise);

    private void Promise() => Talk(StopHer);

    private void StopHer()
    {
        LetFight();
        GatherBreath();
        LetAct(mPlayer, true);
        // Cleared so that the one button on offer can be used at once; key 10 must be among the
        // hero's skills.
        mPlayer?.SkillDict[10].CurColdDown = 0;
        ShowSkill(10, 90, "Control skills can interrupt enemies trying to use skills.\nThis one stuns her: now!");
    }

    private IEnumerator<Wait?> CallFriends()
    {
        // The blow is worth seeing.
        yield return Wait.Seconds(Calm);
        stopAllActor(false);
        View.mCameraFollow = false;
        View.setCameraPosition(new Vector3(998.0247f, -3, 24.5f));
        NeedFriends();
    }

    private void NeedFriends() => Talk(Arrive);

    private void Arrive()
    {
        CreateFriend2();
        Talk(OnTalkOver);
    }

    private void Doubt() => Talk(OnTalkOver);

    private void LearnToSwitch()
    {
        LetFight();
        // The fight screen is back, yet the actors stay frozen until HeroTaken leads to
        // FightTogether.
        stopAllActor(false);
        View.mCameraFollow = true;
        Point("Friend2", 180, "You can switch heroes in battle.");
    }

    private void FightTogether()
    {
        Clear();
        stopAllActor(true);

        // She holds out until each of their skills could be tried.
        mDarrig?.Info.DamageResist = 1.3f;
    }

    private IEnumerator<Wait?> EndLesson()
    {
        stopAllActor(false);
        UIManager.Instance.HideFightUIInfo();
        yield return Wait.Seconds(2);
        Judge();
    }

    private void Judge() => Talk(OnTalkOver);

    private void Apologise() => Talk(OnTalkOver);

    private void Invite() => Talk(OnTalkOver);

    /// <summary>The battle goes on, with all that the player has to fight with.</summary>
    private static void LetFight()
    {
        Clear();
        UIManager.Instance.RecoverFightUIInfo();
    }

    /// <summary>Brings in the button of an attack or skill, the only one that works until it is pressed.</summary>
    private void ShowSkill(int id, int angle, string tips)
    {
        screen?.ShowSkill(id);
        Point($"{id}", angle, tips);
    }

    /// <param name="isFree">Leaves the rest of the screen to the player.</param>
    private void Point(string button, int angle, string tips, bool isFree = false)
    {
        // The window's own skipping is off; a button that locks the screen gets an offer to skip
        // the whole battle instead, which ends in Leave.
        GuideUI.Instance?.SetLightButton("FightUI", button, tipsIsLeft: true, tips, angle, 0, PositionNoChange: true, noMask: isFree, useGirl: false, canSkip: false);
        if (!isFree)
            GuideUI.Instance?.OfferSkip(onSkipGuide);
    }
}
