using Engine;

namespace Game;

// What follows the game's clock. The order matters: steering and casts see what was decided before them.
public partial class UGUI_FightUI
{
    private const float LowLife = 0.2f;

    private SceneObject mFightWarning = null!;

    protected override void OnStep()
    {
        StepCharge();
        ReturnToAutoFight();
        foreach (var head in mDict.Values)
            head.element?.mBuffs?.updateActorState(head.actor);
        updateSelfBuff();
        if (mDict.GetValueOrDefault(szCurMainActorName) is { } own && mMainActor is not null)
            own.element?.mColdDown.setMainActor();
        StepJoystick();
        StepHero();
        mSkillDescObj.ShowWhatIsHeld();
        if (!IsWatched)
            StepBattleground();
    }

    private void StepHero()
    {
        if (mMainActor is { } hero)
        {
            ShowCooldowns(hero);
            if (hero.mIsAlive)
                EndFreeView();
        }

        mFightWarning.SetActive(Hero is { } living && ShareOfLife(living.Info) < LowLife);
    }

    private void StepBattleground()
    {
        if (mTowerInfo is not null && Clock.Time > mShowTowerLifeBarTime)
            disableTowerLifeBar();
        HideKillBanner();
        updatePositionPins();
        if (mMainActor is not { } hero || Clock.FrameCount % 10 != 0)
            return;
        if (!hero.mIsAlive)
        {
            HitBtnEffect();
            SetRuneIconActive(false);
            hero.mHaveRuneType = RuneType.RT_None;
        }
        else if (IsTowerMap)
        {
            // It is used by itself once it was held for long, and another hero holds others.
            ShowRuneIcon(hero.mHaveRuneType);
            ShowRebirthIcon(Fight?.Towers?.mRuneRebrithEffectDic.ContainsKey(hero.Object.Id) == true);
        }
    }

    /// <summary>Whoever has a hero sees the battle in colour, and from behind it.</summary>
    private static void EndFreeView()
    {
        var camera = CameraManager.Instance;
        camera.mGrayEffect?.Destroy();
        if (camera.mScreenMove is { } mover)
            mover.IsEnabled = false;
    }

    private static float ShareOfLife(ActorInfo sheet) => sheet.MaxLife > 0 ? Math.Clamp((float)sheet.Life / sheet.MaxLife, 0, 1) : 0;
}
