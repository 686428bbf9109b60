using ClientCore;
using Engine;

namespace Game;

/// <summary>The player's guild with all that its members do there, or the way into one.</summary>
public sealed partial class UGUI_GuildUI : UGUI_UIBase
{
    /// <summary>The icons of guilds and their members are heads of heroes.</summary>
    public const string ResourceDirectory = "HeadIcon";

    public SceneObject mGuildBattleHint = null!;
    public UGUI_Guild_MainPage mMainPage = null!;
    public UGUI_Guild_ManagerGuildPage mManagerGuildPage = null!;
    public UGUI_Guild_ApprovalApplyGuildPage mApprovalApplyGuildPage = null!;
    public UGUI_Guild_EditorNoticePage mEditorNoticePage = null!;
    public UGUI_Guild_SettingGuildPage mSettingGuildPage = null!;
    public UGUI_Guild_GuildMemberDetailInfoPage mGuildMemberDetailInfoPage = null!;
    public UGUI_Guild_GuildIconSettingPage mGuildIconSettingPage = null!;
    public UGUI_Guild_GuildDonatedPage mGuildDonatedPage = null!;
    public UGUI_Guild_GuildShopPage mGuildShopPage = null!;
    public UGUI_Guild_GuildDungeonManagerPage mGuildDungeonManagerPage = null!;
    public UGUI_Guild_GuildDungeonRulePage mGuildDungeonRulePage = null!;
    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;
    public SceneObject? mUpPartResaurce;

    /// <summary>Tells what the server says of something that a guild was asked for.</summary>
    public static void GuildSystemOperationResult(GuildSystem.Result theResult) => Refusals.Guild.Tell(theResult);

    /// <summary>Tells why something was refused. That it was done is told by what follows.</summary>
    internal static bool IsRefused(GuildSystem.Result result) => result != GuildSystem.Result.R_Ok && Refusals.Guild.Tell(result);

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);

        // Below all pages but the first, so that their questions cover it.
        mUpPartResaurce?.SiblingIndex = mMainPage.Object.SiblingIndex + 1;
        foreach (var page in mMainPage.Object.Parent!.Children.Where(page => page.Get<FadingPage>() is not null))
            page.SetActive(false);
        mGuildShopPage.SetActive(false);
        mRulePage.SetActive(false);
        UIManager.Instance.setSystemExplain(mRuleText, SystemExplainType.EP_Guild);
        mMainPage.Listen(WhileOpen);
        mManagerGuildPage.Listen(WhileOpen);
        mApprovalApplyGuildPage.Listen(WhileOpen);
        mEditorNoticePage.Listen(WhileOpen);
        mGuildMemberDetailInfoPage.Listen(WhileOpen);
        mGuildDonatedPage.Listen(WhileOpen);
        mGuildShopPage.Listen(WhileOpen);
        mGuildDungeonManagerPage.Listen(WhileOpen);
        mMainPage.InitMainPage(true, true);
        Client?.getGuildBattleMark();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        isOpenShopDirect = false;
    }

    /// <summary>For those who have come for the shop, once.</summary>
    internal void LeadToShop()
    {
        if (isOpenShopDirect)
            mMainPage.OnGuildShopButtonClick();
        isOpenShopDirect = false;
    }

    /// <summary>Leaves for the main screen.</summary>
    public void OnClickExitGuild() => LeadBack();

    /// <summary>Leaves for another window.</summary>
    public void ClosePage() => CloseSelf();

    /// <summary>The player may have another guild now.</summary>
    public void RefreshGuildInfoState() => mMainPage.InitMainPage(true, true);

    public void onClickRulePage() => mRulePage.SetActive(true);

    public void onCloseRulePage() => mRulePage.SetActive(false);

    [Hears]
    private void onGetGuildBattleMark(int mark) => mGuildBattleHint.SetActive(mark != 0);
}
