using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// The screen over the city: who the player is, what they own, and the ways to everything else. Each subject has a file
/// of its own; here they come together.
/// </summary>
public sealed partial class UGUI_MainUI : UGUI_UIBase
{
    /// <summary>What gives way when the player is led straight to another window.</summary>
    public SceneObject[] NeedHidePanel = [];

    /// <summary>Can darken the whole city.</summary>
    public Image mMaskBackGround = null!;

    /// <summary>Closes what was opened from the city, but for one window.</summary>
    public static void CloseSubWindows(string? exceptUIName) => UIManager.Instance.CloseCityWindows(exceptUIName);

    public override void OpenWindow()
    {
        base.OpenWindow();
        Global.DungeonScenceUIneedResetPage = true;
        UGUI_DungeonSceneUI.isAfterBattle = false;
        WhileOpen.Add(ShowClaimed);
        holloksExplusion.SetActive(false);
        mChatHint.SetActive(isChatHintEnable);
        mMaskBackGround.Color = Color.Black.WithAlpha(0);
        ShowButtons();
        if (Client is { } client)
            Ask(client);
        Global.isLogoutState = false;
        displayUI();
        if (Global.serverTimeSuffix.Length > 0)
            setTime();
        ShowPanels();
        RefreshHandBookIcon();
        RefreshBagIcon();
        OnGetMails(0, ClientData.MailData.GetAllMails());
        setHeadIcon(GameUpdate.Instance.getCurRoleInLocal());
        setBagNotice(ClientData.BagData.checkIfHasLotteryCanOpen());
        HideObjectByLoadUiType();
        onNotifyWhatCanDo(Global.mWCDType);
        if (GuideData.Instance.isGetServerData)
            setGuideData();
    }

    public override void CloseWindow()
    {
        EndPulses();
        base.CloseWindow();

        // It lies beside the city, and would look out from behind whatever comes next.
        UIManager.Instance.CloseUI("ChatUI");
    }

    public override void ActiveWhenOpen()
    {
        base.ActiveWhenOpen();
        GameUpdate.Instance.Client?.getAchievements((int)Achievement.MainType.MT_Main);
        ShowPanels();
    }

    public override void OnLogout()
    {
        base.OnLogout();
        Runtime.Roots.Find("MainCityActor")?.Get<MainCityModels>()?.clearRes();

        // The next player gets a screen of their own.
        UIManager.Instance.ReleaseUI(Object.Name);
    }

    public void ShowPanels() => SetPanels(true);

    public void HidePanels() => SetPanels(false);

    protected override void OnDisable()
    {
        ControlBattlePointRevert();
        base.OnDisable();
    }

    private void SetPanels(bool on)
    {
        foreach (var panel in NeedHidePanel)
            panel.SetActive(on);
    }

    private void Ask(Client client)
    {
        client.getAchievements((int)Achievement.MainType.MT_Main);
        client.getAchievements((int)Achievement.MainType.MT_Daily);
        client.getAchievements((int)Achievement.MainType.MT_Normal);
        client.getMailList();
        client.getApplyFriends(1);
        client.getVesmarSearchInfo();
        WhileOpen.Run(this, getHolloksExpulsionBossInfo());
        ClientData.CardsData.getCards(false);
        client.getMainTeam();
        if (Global.isLogoutState)
            client.getPlayer();
        foreach (var activity in activitiesAtOpening)
            client.getActivityInfo(activity);
        client.getActivityList();
    }
}
