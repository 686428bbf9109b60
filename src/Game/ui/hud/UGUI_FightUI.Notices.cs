/*
 * Shows warnings, pictures and effects over the battle, mostly as coroutines that switch an object
 * on, wait, and switch it off in a finally block, so that it also goes when the coroutine is
 * disposed halfway. Several hold a pause on the fight for as long as they run. The monster guide
 * works differently: its pause, its hold on the clock and its timer live in the reading scope
 * until closeMonsterGuide disposes it. A guide asked for during the special quest waits in
 * waitForShowMonsterGuideID, and showSpecialQuest shows it afterwards. RestNotices puts everything
 * back for a new opening.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// What is announced over the fight, most of it while the battle waits.
public partial class UGUI_FightUI
{
    private const double GuideReadingTime = 3.5;

    /// <summary>
    /// Holds what lasts as long as the monster guide is open. It is disposed and filled again for
    /// each new picture.
    /// </summary>
    private readonly Scope reading = new();
    private SceneObject mBossWarning = null!;
    private Label mBossHint = null!;
    private SceneObject mSpecialQuest = null!;
    private SceneObject mArenaReadyCount = null!;
    private SceneObject[] mSummitArenaRoundEffect = null!;
    private SceneObject mSummitArenaRoundWin = null!;
    private SceneObject mSummitArenaRoundLose = null!;
    private SceneObject mCoupleCardEffectRect = null!;
    private Image mCoupleCardEffectImage = null!;
    private Image mCoupleCardBackImage = null!;
    private SceneObject mMonsterGuideObject = null!;
    private Image mMonsterGuideImage = null!;

    /// <summary>Whom it is about, who may be an old friend.</summary>
    private Label mMonsterGuideName = null!;
    private TweenRectPosition mArenaSupportEffect = null!;
    /// <summary>
    /// The picture that waits for the special quest to end, or -1 for none. There is room for one,
    /// so a later request replaces an earlier one.
    /// </summary>
    private int waitForShowMonsterGuideID = -1;

    public SceneObject? mScreenBlack { get; private set; }

    public float NoticePlace
    {
        get
        {
            SceneObject?[] top = [mBossLifeBar, mPvPSiegeInfoObj, mPvPDeathMatchFight, mPvPHeroesCraftFight, mPvPSingleTowerFight];
            // The charge bar counts only when one of the bars above is active: no bar gives 36, a
            // bar alone 98, a bar with the charge 146.
            return !Array.Exists(top, static bar => bar?.IsActive == true) ? 36 : mChargeObject.IsActive ? 146 : 98;
        }
    }

    /// <summary>Warns of a boss while the battle waits.</summary>
    /// <param name="target">Who is shown from near by; with none the view stays.</param>
    public IEnumerator<Wait?> showBossWarning(SceneObject? target)
    {
        using var hold = Fight?.Pause(this);
        if (Fight?.Dungeon is DungeonManager dungeon)
        {
            // Ends running casts before the boss makes its own below. The units are copied first,
            // so that onCastEnd may change the dictionaries without breaking the loop.
            foreach (var unit in dungeon.mMonstersDict.Values.Concat(dungeon.mTeamRoles.Values).ToArray())
                unit.onCastEnd();
        }

        // The close-up lasts until the coroutine ends. With a target the whole warning takes 1.1 +
        // 3 = 4.1 seconds, without one 3.
        using var view = target is null ? null : new CloseUp(target);
        if (target is not null)
        {
            yield return Wait.Seconds(1.1);
            if (target.Get<ActorBase>() is { } boss)
            {
                boss.Cast(1);
                boss.playBossVoice();
            }
        }

        if (Fight?.GuideFight is not null)
        {
            mBossHint.Text = "She teaches by blows. Strike back!";

            // Both stand where it is read elsewhere.
            mBossWarning.Get<Rect>()!.Position = new(0, -270);
        }

        mBossWarning.SetActive(true);
        try
        {
            yield return Wait.Seconds(3);
        }
        finally
        {
            mBossWarning.SetActive(false);
        }
    }

    public IEnumerator<Wait?> showSpecialQuest()
    {
        using (Fight?.Pause(this))
        {
            mSpecialQuest.SetActive(true);
            try
            {
                yield return Wait.Seconds(4.5);
            }
            finally
            {
                mSpecialQuest.SetActive(false);
            }
        }

        // By now the pause is released and mSpecialQuest is off. If it were still active,
        // showMonsterGuide would only put the picture back in the queue.
        if (waitForShowMonsterGuideID == -1)
            yield break;
        var picture = waitForShowMonsterGuideID;
        waitForShowMonsterGuideID = -1;
        showMonsterGuide(picture);
    }

    public IEnumerator<Wait?> showReadyCount(float fSec) => ShowFor(mArenaReadyCount, fSec);

    /// <summary>
    /// The round is used as an index from 0 and held within the array: with three effects, round 5
    /// shows the last one, index 2. The array must not be empty.
    /// </summary>
    public IEnumerator<Wait?> showReadyRound(float fSec, int nRound) =>
        ShowFor(mSummitArenaRoundEffect[Math.Clamp(nRound, 0, mSummitArenaRoundEffect.Length - 1)], fSec);

    public IEnumerator<Wait?> showSummitRoundResult(float fSec, bool isWin) => ShowFor(isWin ? mSummitArenaRoundWin : mSummitArenaRoundLose, fSec);

    /// <summary>
    /// Fades the sound out first and then covers the screen. Without a main camera or a cover image
    /// it stops after the sound. The cover stays on at the end, until the next run or RestNotices
    /// hides it.
    /// </summary>
    public IEnumerator<Wait?> onScreenBlack()
    {
        mScreenBlack?.SetActive(false);
        yield return AudioManager.Instance.Run(AudioManager.Instance.FadeOut(0.5f));
        if (Camera.Main is not { } camera || mScreenBlack?.Get<Image>() is not { } cover)
            yield break;
        var fading = camera.Add<FightUIBlackScreen>();
        fading.white = 0;
        // Starts fully transparent, so that the tween has something to fade in from.
        cover.Color = Color.Clear;
        cover.SetActive(true);
        TweenAlpha.Begin(cover.Object, 1, 1);
        try
        {
            yield return Wait.Seconds(1);
        }
        finally
        {
            fading.Destroy();
        }

        yield return null;
    }

    public void ShowArenaSupportEffect()
    {
        mArenaSupportEffect.SetActive(true);
        mArenaSupportEffect.PlayForward();
        mArenaSupportEffect.ResetToBeginning();
    }

    public void OnShowArenaSupportEffectEnd() => mArenaSupportEffect.SetActive(false);

    /// <summary>Shows both of a pair while they strike together.</summary>
    public IEnumerator<Wait?> ShowCoupleCardEffect(int cardID)
    {
        using var hold = Fight?.Pause(this);
        var picture = Global.loadHalfBodyTexture(HeroLook.Of(cardID).Painting);
        // The picture is set before SetNativeSize, which takes the size from it.
        foreach (var image in (ReadOnlySpan<Image>)[mCoupleCardEffectImage, mCoupleCardBackImage])
        {
            image.Picture = picture;
            image.SetNativeSize();
        }

        // Online the fight goes on meanwhile. A small one fits between it and the bars above.
        (mCoupleCardEffectRect.LocalScale, mCoupleCardEffectRect.LocalPosition) =
            Global.isPvPBattle ? (new(0.28f), new(0, Screen.CanvasHeight / 2 - 215, 0)) : (Vector3.One, Vector3.Zero);
        mCoupleCardEffectRect.SetActive(true);
        try
        {
            yield return Wait.Seconds(2);
        }
        finally
        {
            mCoupleCardEffectRect.SetActive(false);
        }
    }

    public IEnumerator<Wait?> PlayerAudioDelay(AudioSource sound, float duration)
    {
        yield return Wait.Seconds(duration);
        sound.PlaySound();
    }

    public void showMonsterGuide(int nImgID)
    {
        if (mSpecialQuest.IsActive)
        {
            waitForShowMonsterGuideID = nImgID;
            return;
        }

        // Releases the pause, clock hold and timer of a picture that is still open, so that an old
        // timer can't close the new one early.
        reading.Dispose();
        if (Fight is { } battle)
            reading.Add(battle.Pause(this));
        reading.Add(Clock.Hold(this));
        // The name comes from the card of the first guide with this picture. Without such a guide
        // a general text stands in.
        mMonsterGuideName.Text = MonsterGuideSet.Instance.MonsterGuides.Values.FirstOrDefault(guide => guide.ImageID == nImgID) is { } guide
            ? CardTemplateSet.Instance.getCardTemplate(guide.MonsterID).Name
            : "A new enemy";
        mMonsterGuideImage.Picture = Runtime.Single<Pictures>().Find($"monsterGuideImg/{nImgID}");
        mMonsterGuideObject.SetActive(true);
        reading.Run(this, CloseMonsterGuideOnceRead());
    }

    public void closeMonsterGuide()
    {
        reading.Dispose();
        mMonsterGuideObject.SetActive(false);
    }

    private void RestNotices()
    {
        HideAll(
        [
            mBossWarning, mSpecialQuest, mArenaReadyCount, mArenaSupportEffect.Object, mCoupleCardEffectRect, mMonsterGuideObject, mScreenBlack,
            mSummitArenaRoundWin, mSummitArenaRoundLose, .. mSummitArenaRoundEffect,
        ]);
        // Forgets a picture left waiting, which would otherwise appear after a special quest in a
        // later battle.
        waitForShowMonsterGuideID = -1;
        // The pause and the clock hold outlive the call to showMonsterGuide, so closing has to be
        // arranged here as well.
        WhileOpen.Add(closeMonsterGuide);
        HideBanners();
    }

    /// <summary>Heroes who fight by themselves don't wait for anybody to press.</summary>
    private IEnumerator<Wait?> CloseMonsterGuideOnceRead()
    {
        // Counts real time, because showMonsterGuide holds the clock while the picture is open.
        yield return Wait.RealSeconds(GuideReadingTime);
        // If automatic fighting is already on, the picture closes after 3.5 seconds. If it is
        // switched on after 10 seconds, it closes then; otherwise it stays until closeMonsterGuide
        // is called.
        yield return Wait.Until(static () => Global.isAutoFight);
        closeMonsterGuide();
    }

    /// <summary>
    /// As an iterator it shows nothing when called, only once the coroutine takes its first step.
    /// </summary>
    private static IEnumerator<Wait?> ShowFor(SceneObject notice, float seconds)
    {
        notice.SetActive(true);
        try
        {
            yield return Wait.Seconds(seconds);
        }
        finally
        {
            notice.SetActive(false);
        }
    }
}
