using ClientCore;
using Engine;

namespace Game;

/// <summary>The arena: rivals, the player's defence, and how a fight ended.</summary>
public sealed partial class UGUI_ArenaUI : UGUI_UIBase
{
    public UGUI_Arena_MainPage mUGUI_Arena_MainPage = null!;
    public UGUI_Arena_ExchangeShopPage mUGUI_Arena_ExchangeShopPage = null!;
    public UGUI_Arena_PromptDialogBoxPage mPromptDialogBoxPage = null!;
    public UGUI_Arena_FightFinishWinPage mArenaBattleFinishWinPageObj = null!;
    public UGUI_Arena_FightFinishLosePage mArenaBattleFinishLosePageObj = null!;

    /// <summary>The pages that no opening begins with.</summary>
    public SceneObject[] mInitDisableObjs = null!;

    /// <summary>What hides the place of the fight while the player is in the city.</summary>
    public SceneObject mBackdrop = null!;
    public SceneObject? mUpPartResaurce;

    private static ArenaManager Fight => ArenaManager.Instance;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);

        // Below the pages, which need its room.
        mUpPartResaurce?.SetParent(mUGUI_Arena_MainPage.Object, keepWorldPose: false);
        mUGUI_Arena_MainPage.Listen(WhileOpen);
        mUGUI_Arena_ExchangeShopPage.Listen(WhileOpen);
        foreach (var page in mInitDisableObjs)
            page.SetActive(false);
        mUGUI_Arena_MainPage.SetActive(!mArenaFinishUI);
        mBackdrop.SetActive(!mArenaFinishUI);
        if (mArenaFinishUI)
            return;
        mUGUI_Arena_MainPage.InitMainPage();
        Client?.getArenaInfo();
    }

    public override void CloseWindow()
    {
        mArenaFinishUI = false;
        mUGUI_Arena_MainPage.EndSweeps();
        base.CloseWindow();
    }

    public override void OnLogout() => mUGUI_Arena_MainPage.ClearData();

    public void onClickExitArena() => LeadBack();

    /// <summary>Opens the shop alone: leaving it leaves the arena.</summary>
    public void OpenArenaExchangeShopPage() => mUGUI_Arena_MainPage.OnlyOpenExchangeShopPage();

    /// <summary>Celebrates a victory before the page with its rewards.</summary>
    /// <param name="newRank">Counted from 0.</param>
    public void OpenArenaBattleFinishWinPage(
        List<Reward> rewards, List<Reward> maxRankRewards, int pointChanged, int newRank, int oldRank, int newMaxRank, int oldMaxRank) =>
        WhileOpen.Run(this, showWinPage([.. rewards, .. maxRankRewards], pointChanged, newRank, oldRank));

    public void OpenArenaBattleFinishLosePage(Card? theBattleLeaderCard)
    {
        AudioManager.Instance.playLoseSource();
        mArenaBattleFinishLosePageObj.ShowLosePage(theBattleLeaderCard, mUGUI_Arena_MainPage.Object);
    }

    private IEnumerator<Wait?> showWinPage(List<Reward> rewards, int pointChanged, int newRank, int oldRank)
    {
        for (var celebration = Fight.Celebrate(); celebration.MoveNext();)
            yield return celebration.Current;
        mArenaBattleFinishWinPageObj.ShowWinPage(mUGUI_Arena_MainPage.Object, rewards, pointChanged, newRank, oldRank);
    }
}
