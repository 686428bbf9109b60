/*
 * Runs the VIP window, which switches between a store page and a privilege page that share one
 * title and one progress bar. OpenWindow picks the page from currentLevelIndex, then draws the
 * levels from kept data or asks the server for them. Changes to the player's VIP level or
 * purchased diamonds arrive in onNotifyModified, which redraws the levels. CloseWindow resets the
 * chosen level and raises RechargeGems if diamonds were bought meanwhile.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Sells diamonds and blood stones, and tells what each VIP level brings.</summary>
public sealed partial class UGUI_VIPUI : UGUI_UIBase
{
    private const int TopVipLevel = 15;

    public Label mTitleText = null!;
    public SceneObject recharge = null!;
    public SceneObject privilege = null!;

    /// <summary>The way to the next VIP level; both pages show it.</summary>
    public Image experienceProgress = null!;
    public Label experiencePoints = null!;

    public SceneObject upgradePanel = null!;
    public Label upgradeNumText = null!;
    public AudioSource? upgradeAudio;

    /// <summary>Diamonds were bought since the window opened.</summary>
    private bool gemsChanged;
    /// <summary>
    /// Starts as the level at opening and rises with each one announced, so a repeated notice of
    /// the same level doesn't open the upgrade panel again.
    /// </summary>
    private int currentVipLevel;

    private static int VipLevel => Global.player?.VipLevel ?? 0;

    private static int Bought => Global.player?.GemsPurchased ?? 0;

    public override void OpenWindow()
    {
        base.OpenWindow();

        // Below the panel that tells of a new level.
        UIManager.Instance.GetVIPUpPartResourcePanel(Object)?.SiblingIndex = 2;
        Client?.iapGetAllProducts(GameUpdate.PayChannel);
        (currentVipLevel, gemsChanged) = (VipLevel, false);
        upgradePanel.SetActive(false);
        txt_mcDays.SetActive(false);
        if (currentLevelIndex != -1 && Global.features.Contains(GameFeature.GF_VipUI))
            ShowPrivileges(currentLevelIndex);
        else
            ShowStore();
        currentLevel.Text = $"VIP {VipLevel}";
        if (isTheLatestVipRewardsData)
            ShowLevels();
        else
            Client?.getAllVipInfo();
    }

    public override void CloseWindow()
    {
        // ShowStore and ShowPrivileges leave a level of at least 1 here. Without the reset, the
        // next opening could land on the privileges instead of the store.
        currentLevelIndex = -1;
        base.CloseWindow();
        if (gemsChanged)
            Now.Recharged?.Invoke();
    }

    public void ClickRecharge() => ShowStore();

    public void ClickPrivilege() => ShowPrivileges(VipLevel);

    public void ClickCloseUpgradePanel() => upgradePanel.SetActive(false);

    [Hears]
    public void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        switch (attrType)
        {
            case ModifiedAttributeType.MAT_VipLevel:
                currentLevel.Text = $"VIP {absValue}";
                ShowLevels();
                if (absValue > currentVipLevel)
                    OpenVipUpgradePanel(absValue);
                break;
            case ModifiedAttributeType.MAT_GemsPurchased:
                gemsChanged = true;
                ShowLevels();

                // A window below may tell how much was bought.
                Client?.getActivityInfo(EventID.VipGifts);
                break;
        }
    }

    private void OpenVipUpgradePanel(int level)
    {
        currentVipLevel = level;
        upgradeNumText.Text = $"{level}";
        upgradePanel.SetActive(true);
        upgradePanel.LocalScale = new Vector3(0.1f);
        TweenScale.Begin(upgradePanel, 0.2f, Vector3.One);
        upgradeAudio.PlaySound();
    }

    /// <summary>Shows how far the player is, and what each level holds.</summary>
    private void ShowLevels()
    {
        // Has to run before SetCurrentLevelPrivilege, which overwrites the shared bar with the
        // chosen level's goal while the privilege page is on.
        SetVipLevel();
        SetCurrentLevelPrivilege();
        SetRewardHint();
        SetPrivilegeBtn();
    }

    private static void Scroll(GridLayout grid, float down)
    {
        var content = grid.Get<Rect>()!;
        content.Position = content.Position with { Y = down };
    }

    private void ShowProgress(int goal)
    {
        // The cast keeps the fraction: 300 of 1,000 fills 0.3, where whole numbers would give 0.
        // Going past the goal leaves the bar full, and a goal of 0 counts as reached, which also
        // avoids dividing by it.
        experienceProgress.FillAmount = goal > 0 ? Math.Min(1, (float)Bought / goal) : 1;
        experiencePoints.Text = $"{Bought:N0}/{goal:N0}";
    }

    private void ShowTop(int reached)
    {
        experienceProgress.FillAmount = 1;
        experiencePoints.Text = $"{reached:N0}/<color=#af0c00>Max</color>";
    }
}
