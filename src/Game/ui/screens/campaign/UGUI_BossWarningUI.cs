/*
 * Plays the entrance of a boss as a coroutine over a paused fight: a warning of 2 seconds, 4
 * seconds of the boss before a camera of its own, then a cast with name and values for 3 more.
 * HoldFight and FaceBoss put each change to the fight into one Scope together with its undoing, so
 * the fight is restored when that scope ends. A press on the cover only sets isPassed, which the
 * waits look at. OpenWindow registers the window with GameManager, and CloseWindow takes it back.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The entrance of a boss: a warning, then the boss alone in the land, who shows what they can do.</summary>
public sealed class UGUI_BossWarningUI : UGUI_UIBase, IBossWarningUI
{
    private const int StageLayer = 14;
    private const int UnseenLayer = 9;
    private const float PopTime = 0.3f;

    public SceneObject mBossWaringEffect = null!;

    /// <summary>Covers the screen during the entrance: a press ends it.</summary>
    public SceneObject mPass = null!;
    public SceneObject mNameBg = null!;
    public SceneObject mAttriBg = null!;
    public Image mCamp = null!;
    public Label mName = null!;

    /// <summary>What is said of the boss.</summary>
    public Label mBossNameText = null!;
    public Label mBossAttackLabel = null!;
    public Label mBossHPLabel = null!;
    public Label mBossPDefLabel = null!;
    public Label mBossMDefLabel = null!;

    /// <summary>Stands where the boss stands, as large as the boss, and carries the camera.</summary>
    public SceneObject mEffectCamera = null!;
    public Camera mCamera = null!;

    /// <summary>
    /// Stays true once pressed, so that the waits still to come end at once; HoldFight clears it
    /// for the next entrance.
    /// </summary>
    private bool isPassed;

    public override void OpenWindow()
    {
        base.OpenWindow();
        GameManager.Instance.mFightBossWarningUI = this;
        disableEffect();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        disableEffect();
        // Another window may have registered since, and closing this one must not remove it.
        if (GameManager.Instance.mFightBossWarningUI == this)
            GameManager.Instance.mFightBossWarningUI = null;
    }

    public void disableEffect()
    {
        foreach (var part in (ReadOnlySpan<SceneObject>)[mPass, mBossWaringEffect, mBossNameText.Object, mEffectCamera, mNameBg, mAttriBg])
            part.SetActive(false);
        mCamp.SetActive(false);
    }

    public void setSkyBox()
    {
        // Gives the boss's camera the same sky and background as the main one; without a main
        // camera it keeps what it has.
        if (Camera.Main is { } main)
            (mCamera.Sky, mCamera.Background) = (main.Sky, main.Background);
    }

    /// <summary>
    /// Sets the layer on the object and on everything below it; null is passed over.
    /// </summary>
    public void SetLayerRecursively(SceneObject? obj, int nLayer)
    {
        if (obj is null)
            return;
        obj.Layer = nLayer;
        foreach (var child in obj.Children)
            SetLayerRecursively(child, nLayer);
    }

    /// <inheritdoc/>
    public IEnumerator<Wait?> showBossWarning(ActorBase boss, int showGuideNext)
    {
        // The scope ends before the guide is shown. Since this is an iterator, disposing it
        // halfway ends the scope as well.
        using (var entrance = new Scope())
        {
            HoldFight(entrance);
            mBossWaringEffect.SetActive(true);
            yield return WaitUnlessPassed(2);
            mBossWaringEffect.SetActive(false);
            // The boss may have vanished during the warning, and after a press the close view is
            // left out altogether.
            if (boss.Exists() && !isPassed)
            {
                FaceBoss(boss, entrance);
                // A press during this wait does not leave out the cast and the two panels; it only
                // makes the last wait end at once.
                yield return WaitUnlessPassed(4);
                boss.Cast(1);
                PopIn(mNameBg);
                PopIn(mAttriBg);
                yield return WaitUnlessPassed(3);
            }
        }

        // -1 stands for no guide; another number is handed to the fight window half a second after
        // the fight has been restored.
        if (showGuideNext == -1)
            yield break;
        yield return Wait.Seconds(0.5);
        GameManager.Instance.mFightUI?.showMonsterGuide(showGuideNext);
    }

    /// <summary>The player has seen enough.</summary>
    public void onClickPass() => isPassed = true;

    private Wait WaitUnlessPassed(double seconds)
    {
        // The end is fixed once, when the wait is made: begun at 10 with 4 seconds, it ends at 14,
        // or earlier with a press.
        var end = Clock.Time + seconds;
        return Wait.Until(() => isPassed || Clock.Time >= end);
    }

    private static void PopIn(SceneObject part)
    {
        part.SetActive(true);
        // The tween is given only its goal, so the part has to be at zero before it begins in
        // order to grow.
        part.LocalScale = Vector3.Zero;
        TweenScale.Begin(part, PopTime, Vector3.One);
    }

    /// <summary>Everything goes on when the entrance ends, also when it is cut short.</summary>
    private void HoldFight(Scope entrance)
    {
        // Needs a running battle. The pause goes into the scope, which thereby ends it.
        var dungeon = DungeonManager.Instance;
        entrance.Add(Battle.Current!.Pause(this));
        isPassed = false;
        mPass.SetActive(true);
        // ToArray takes a copy first, so the loop does not depend on the dictionaries staying
        // unchanged while onCastEnd runs.
        foreach (var unit in dungeon.mMonstersDict.Values.Concat(dungeon.mTeamRoles.Values).Where(static u => u.mIsAlive).ToArray())
        {
            unit.onCastEnd();
            if (unit.mAnimator is { Object.IsActive: true } animator)
                animator.SetBool("isRun", false);
        }

        var windows = UIManager.Instance;
        entrance.Add(windows.HideFightUIInfo, windows.RecoverFightUIInfo);
        if (GameManager.Instance.mFightFontUI is Component { Object: { } numbers })
            entrance.Add(() => numbers.Layer = UnseenLayer, () => numbers.Layer = Canvas.InterfaceLayer);
        entrance.Add(() =>
        {
            // The window itself may be gone by the time the scope ends.
            if (this.Exists())
                disableEffect();
        });
    }

    private void FaceBoss(ActorBase boss, Scope entrance)
    {
        setSkyBox();
        mEffectCamera.WorldPose = boss.Object.WorldPose;
        mEffectCamera.Snap();
        mEffectCamera.SetActive(true);
        // Read before the change, because the undoing below gives this layer back to the boss and
        // everything under it.
        var layer = boss.Object.Layer;
        entrance.Add(
            () =>
            {
                // The flag is set before the layer changes and cleared before it is restored, so
                // it covers the whole time on the stage layer.
                boss.notUpdateLayer = true;
                SetLayerRecursively(boss.Object, StageLayer);
            },
            () =>
            {
                // A boss that vanished during the entrance has nothing to restore.
                if (!boss.Exists())
                    return;
                boss.notUpdateLayer = false;
                SetLayerRecursively(boss.Object, layer);
            });
        boss.playBossVoice();

        var row = CardTemplateSet.Instance.getCardTemplate(boss.Info.ID);
        mName.Text = row.Name;
        mBossNameText.Text = row.Description;
        mBossNameText.SetActive(true);
        var camp = HeroLook.Of(row).CampMark;
        mCamp.Show(camp);
        mCamp.SetActive(camp is not null);
        mBossHPLabel.Text = $"HP: {boss.Info.MaxLife}";
        mBossAttackLabel.Text = $"ATK: {boss.Info.Damage}";
        mBossPDefLabel.Text = $"PDEF: {boss.Info.PhysicsDefend}";
        mBossMDefLabel.Text = $"MDEF: {boss.Info.MagicDefend}";
    }
}
