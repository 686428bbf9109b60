using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The buttons that steer no hero: pause, sound, auto-fight and the ways out of a battle.
public partial class UGUI_FightUI
{
    private const string LeavingLoses = "You will lose this battle if you exit now. Are you sure you want to do this?";

    private static readonly Vector3 autoFightBesideInfo = new(210, -50, 0);
    private static readonly Vector3 autoFightAlone = new(124, -50, 0);

    private SceneObject mPausePage = null!;
    private Label mPauseTitle = null!;
    private Image mSoundSprite = null!;
    private Picture mOpenSoundSpr = null!;
    private Picture mCloseSoundSpr = null!;
    private SceneObject mAutoFightBtn = null!;

    /// <summary>Shows on the button that the heroes fight by themselves.</summary>
    private SceneObject mAutoFightEffect = null!;
    private IDisposable? pause;

    public bool IsPausePageOpen => mPausePage.IsActive;

    private static BattleGame.GameType? OnlineGame => Fight?.Online?.battleGameInfo?.GameType;

    /// <summary>Opens the page of the pause, or closes it. Battles that others take part in go on meanwhile.</summary>
    public void onPause(bool bPause)
    {
        pause?.Dispose();
        mPausePage.SetActive(bPause);
        if (!bPause)
            return;
        var goesOn = IsGuildDungeon || Global.isPvPBattle;
        mPauseTitle.Text = goesOn ? "The battle goes on" : "Pause";
        if (!goesOn)
            WhileOpen.Add(pause = Clock.Hold(this));
        displayPausePage();
    }

    public void displayPausePage()
    {
        mPausePage.SetActive(true);
        ShowSound(Global.isAudioOpen);
    }

    public void onClickSound()
    {
        var isOn = !(Global.isMusicOpen && Global.isAudioOpen);
        GameManager.Instance.setMusicOpen(isOn);
        GameManager.Instance.setSFXOpen(isOn);
        ShowSound(isOn);
    }

    public void switchAutoFight()
    {
        GameUpdate.Instance.Get<GuideAutoFight>()?.TryCompleteStep3();
        realSwitchAutoFight();
        if (!Global.isAutoFight || Global.GuideAutoFight)
            return;

        // Whoever has found it needs no lesson.
        Global.GuideAutoFight = true;
        GuideData.Instance.SaveGuideData();
    }

    /// <summary>The player wants to steer, though whoever only wanted to heal may not know it.</summary>
    public void cancelAutoFight(bool showNotice)
    {
        if (Global.isAutoFight && showNotice)
            Message.Instance.sendNotice("Healing has ended auto-battle. F turns it on again.", true);
        Global.isAutoFight = false;
        Clock.TimeScale = 1;
        ShowAutoFight();
        if (mMainActor.OrNone()?.Get<AIOnCharacter>() is not { } rules)
            return;
        rules.Destroy();
        mMainActor!.RunStop();
    }

    public void onClickExit()
    {
        if (Global.isPvPBattle)
        {
            onClickExitPvP();
            onPause(false);
            return;
        }

        onPause(false);
        Errand.GiveUp();
    }

    /// <summary>Asks before a battle is given up that others count on.</summary>
    public void onClickExitPvP() =>
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = LeavingLoses, callback = ReallyExitPvPCallBack });

    public void ReallyExitPvPCallBack(bool IsClickOk, bool isSelect)
    {
        if (!IsClickOk)
            return;
        Clock.TimeScale = 1;
        GameUpdate.Instance.Client?.fgLeaveTeam();
        if (OnlineGame != BattleGame.GameType.GT_DeathMatch)
            Fight?.Online?.onBattleEnd();
    }

    public void OnClickContinue() => GoOn(NextNormalDungeonOver.Continue);

    /// <summary>Leads to the same stage once more.</summary>
    public void OnClickCycle() => GoOn(NextNormalDungeonOver.Cycle);

    public void OnClickPvPRankContinue() => GoOn(NextNormalDungeonOver.Continue);

    public void LoseAndGotoSkillUp(string gotoName) => onInfoIconClick(gotoName);

    public void LoseAndGotoEquipUp(string gotoName) => onInfoIconClick(gotoName);

    public void LoseAndGotoHeroUp(string gotoName) => onInfoIconClick(gotoName);

    public void LoseAndGotoHeroAtlar(string gotoName) => onInfoIconClick(gotoName);

    /// <summary>Leads to a screen where the team's first hero grows.</summary>
    public void onInfoIconClick(string gotoName)
    {
        if (Global.battleData is not { Team: [var hero, ..] })
            return;
        UGUI_MainUI.heroToGrow = hero.Index;
        SceneManager.Instance.nextNormalDungeonOver = NextNormalDungeonOver.None;
        DungeonManager.Instance.onLeaveDungeon(gotoName);
    }

    private void GoOn(NextNormalDungeonOver next)
    {
        if (Global.GuideStep >= 0 && Global.GuideStep < FirstStep.PlaceOf("GuideStep7"))
            GuideUI.Instance?.ClearAll();
        DungeonManager.Instance.onLeaveDungeon(next);
    }

    private void ShowSound(bool isOn) => mSoundSprite.Picture = isOn ? mCloseSoundSpr : mOpenSoundSpr;
}
