/*
 * Runs the player's window with its two pages, profile and settings, and the page for choosing a
 * head. OpenWindow turns to the profile; from there Turn switches the pages and tells its callers
 * whether their page has to be filled. Clicks arrive in OnGetClickBtnMsg, which picks the action
 * by the name of the clicked object. Leave and SignOut are the ways out to other windows and to
 * the sign-in screen.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The player's own window: who they are, and how the game looks and sounds.</summary>
public sealed partial class UGUI_SystemUI : UGUI_UIBase
{
    /// <summary>Where the heads of heroes are.</summary>
    public string ResourceDirectory = "Icon";

    private Image mPage1Select = null!;
    private Image mPage2Select = null!;
    private Label mTitleText = null!;
    private SceneObject mMainPage = null!;
    private SceneObject mFirstPage = null!;
    private SceneObject mSetPage = null!;
    private SceneObject mChangePage = null!;
    private bool isOpenedProfile;

    public override void OpenWindow()
    {
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = 1;
        base.OpenWindow();
        // Reset so that Turn sees a change and the profile is filled at each opening, even if it
        // was the page shown last.
        isOpenedProfile = false;
        selectProfilePage();
    }

    /// <summary>Leads back to the sign-in screen, as if nobody had been here.</summary>
    internal static void SignOut()
    {
        GuideData.Instance.isGetServerData = false;
        UGUI_MainUI.mShowedLevelTimeLimit = true;
        GameUpdate.Instance.NtModule?.logout("{}");
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        base.OnGetClickBtnMsg(obj);
        switch (obj.Name)
        {
            case "closeBtn":
                CloseSelf();
                break;
            // The index starts at 1 at the least, so a player of VIP level 0, or no player at all,
            // is led to level 1.
            case "privilegeBtn":
                // The store lies over the city and leaves it there.
                UIManager.Instance.Open(new UGUI_VIPUI.Arguments { currentLevelIndex = Math.Max(Global.player?.VipLevel ?? 0, 1) }, (_, _) => CloseSelf());
                break;
            case "LogoutBtn":
                Message.Instance.sendMessageBox(new sMessageBoxInfo
                {
                    szContent = "Are you sure you want to return to the login interface?",
                    callback = mCallback,
                });
                break;
            case "CenterBtn":
                GameUpdate.Instance.NtModule?.querySelfInfo(Global.platform);
                break;
            case "changeHeadBtn":
                displayChangeHeadPage();
                break;
            // The cells for heads carry names made in AddHead, such as "mycard_0007", so they are
            // known by the common part. A changed prefix there has to be changed here as well.
            case var name when name.Contains("mycard", StringComparison.Ordinal):
                ChooseHead(obj.Get<UIElementScript>()!);
                break;
        }
    }

    private void selectProfilePage()
    {
        if (!Turn(toProfile: true))
            return;
        // The answer comes later, through OnGetAllVipInfo; until then the page shows what the
        // local player already holds.
        GameUpdate.Instance.Client?.getAllVipInfo();
        if (Global.player is { } player)
            onGetPlayer(player);
        // Without a player, -1 stands for no head. It has to be set before displaySelfHead, which
        // draws and sends on this ID.
        mCurSelRoleID = Global.player?.HeadIconID ?? -1;
        displaySelfHead();
    }

    private void selectSettingPage()
    {
        if (Turn(toProfile: false))
            ShowSettings();
    }

    /// <returns>Whether another page is shown now.</returns>
    private bool Turn(bool toProfile)
    {
        mPage1Select.SetActive(toProfile);
        mPage2Select.SetActive(!toProfile);
        // The tabs are marked in either case, but a page that is already open isn't filled or
        // asked for again.
        if (isOpenedProfile == toProfile)
            return false;
        isOpenedProfile = toProfile;
        mTitleText.Text = toProfile ? "Profile" : "Setting";
        mFirstPage.SetActive(toProfile);
        mSetPage.SetActive(!toProfile);
        // Turning to either page also leaves the choice of heads.
        mChangePage.SetActive(false);
        return true;
    }

    private void onClickSystemNotice()
    {
        if (Global.features.Contains(GameFeature.GF_MineText))
            Leave("SystemNoticeUI");
        else
            Message.Instance.sendNotice("There is no news today.");
    }

    private void onClickCDKey() => Leave("ActivityUI", new UGUI_ActivityUI.Arguments { expectSelectActivityID = 0 });

    /// <summary>Opens another window in the place of this one and the city's.</summary>
    private void Leave(string window, WindowArguments? arguments = null) => UIManager.Instance.OpenAnew(window, (_, _) =>
    {
        CloseSelf();
        UIManager.Instance.CloseUI("MainUI");
    }, arguments);

    private void mCallback(bool isclickOk, bool isSel)
    {
        // Only a confirmed message box signs the player out; any other answer leaves all as it is.
        if (isclickOk)
            SignOut();
    }
}
