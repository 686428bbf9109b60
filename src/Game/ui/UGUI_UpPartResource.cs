using ClientCore;
using Engine;
using static ClientCore.ModifiedAttributeType;
using static ClientCore.ResShop.Type;

namespace Game;

/// <summary>The bar along the top of many windows with what the player has to spend.</summary>
public sealed partial class UGUI_UpPartResource : Component
{
    private const double TimeBetweenOffers = 0.3;

    public SceneObject mTopResurcePart = null!;

    /// <summary>The window that the bar is on.</summary>
    public string mParentUIName = "";

    public Image[] mResaurces = [];
    public Label mGoldLabel = null!;
    public Label mDiamondLabel = null!;
    public Label mActivtyLabel = null!;
    public Label mJewelFragLabel = null!;
    public Label mVipTicketLabel = null!;
    public SceneObject mVitalityObject = null!;
    public SceneObject mJewelFragObject = null!;
    public SceneObject mVipTicketObject = null!;
    public Image mVipRewardNoticeHint = null!;

    private readonly Scope whileShown = new();
    private double lastRequestShopInfoTime;
    private bool isBehind;

    /// <summary>What a game has won is told by the game first.</summary>
    private bool KeepsSecret => Object.GetInParents<EventWindow>() is { IsBusy: true };

    /// <summary>Shows the fragments of jewels in place of stamina, until the bar moves on.</summary>
    public void showFrag()
    {
        ShowThird(mJewelFragObject);
        mJewelFragLabel.Text = Text(Global.player?.JewelFragment ?? 0);
    }

    /// <summary>Shows the tickets for VIP draws in place of stamina, until the bar moves on.</summary>
    public void showVipTicket()
    {
        ShowThird(mVipTicketObject);
        mVipTicketLabel.Text = Text(Global.player?.VIPCardDrawTicket ?? 0);
    }

    public void OnClickAddResource(SceneObject button)
    {
        switch (button.Name)
        {
            case "goldAddBtn":
                Offer(T_Gold);
                break;
            case "goldVitalityBtn":
                Offer(T_Vitality);
                break;
            case "goldGemBtn" when UIManager.Instance.getUI("VIPUI") is null:
                UIManager.Instance.OpenUIAsync("VIPUI");
                break;
        }
    }

    /// <summary>Puts the camera of the city back for a player who leaves the draws by the bar.</summary>
    public void judgeParentUINeedResetCamera()
    {
        if (mParentUIName == "CardDrawUI")
            Global.cameraMover.ResetAllCamera(0.01f, true);
    }

    /// <param name="absValue">What the player has now.</param>
    [Hears]
    public void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        if (value > 0 && KeepsSecret)
        {
            isBehind = true;
            return;
        }

        switch (attrType)
        {
            case MAT_Gold:
                mGoldLabel.Text = Text(absValue);
                break;
            case MAT_Gems:
                mDiamondLabel.Text = Text(absValue);
                break;
            case MAT_Vitality:
                mActivtyLabel.Text = $"{absValue}/{Global.player?.MaxVitality}";
                break;
            case MAT_VIPCardDrawTicket:
                mVipTicketLabel.Text = Text(absValue);
                break;
        }
    }

    protected override void OnCreate()
    {
        if (Object.Parent?.Name is { } parent)
            mParentUIName = parent == "MainPage-Panel" ? "GuildDungeonSceneUI" : parent;
        foreach (var button in Object.GetInChildren<Button>(withInactive: true))
            button.Clicked += UIManager.Instance.PlayerAudioOnClickButton;
    }

    protected override void OnEnable()
    {
        lastRequestShopInfoTime = Clock.Time;
        ShowThird(mVitalityObject);
        Listen(whileShown);
        ShowAmounts();
    }

    protected override void OnDisable() => whileShown.Dispose();

    protected override void OnFrame()
    {
        mVipRewardNoticeHint.SetActive(UGUI_MainUI.showVipRewardNotice);
        if (isBehind && !KeepsSecret)
            ShowAmounts();
    }

    private static string Text(int number) => $"{number:N0}";

    private void ShowAmounts()
    {
        isBehind = false;
        if (Global.player is not { } player)
            return;
        mGoldLabel.Text = Text(player.Gold);
        mDiamondLabel.Text = Text(player.Gems);
        mActivtyLabel.Text = $"{player.Vitality}/{player.MaxVitality}";
    }

    private void ShowThird(SceneObject shown)
    {
        foreach (var other in (ReadOnlySpan<SceneObject>)[mVitalityObject, mJewelFragObject, mVipTicketObject])
            other.SetActive(other == shown);
    }

    private void Offer(ResShop.Type goods)
    {
        if (Clock.Time - lastRequestShopInfoTime < TimeBetweenOffers)
            return;
        lastRequestShopInfoTime = Clock.Time;

        // The box that asks may be about the same goods already. Another offer takes its place.
        if (Message.Instance.Shown?.Box is { type: eMessageBoxType.MB_addGoldNewStyle } offered && offered.isAddGold == (goods == T_Gold))
            return;
        BuyResourcesMessage.Instance.BuyResRequest(goods, true, null);
    }
}
