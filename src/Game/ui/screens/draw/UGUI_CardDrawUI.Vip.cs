/*
 * Runs the button that leads to the VIP draws and the notice of a promotion. The gate vipDraw
 * decides both how rechargeGems paints the button and whether a press leads on. OpenWindow calls
 * rechargeGems, which is also bound to RechargeGems so that the button can follow a recharge. The
 * promotion comes separately, through onGetActivityInfo.
 */
using ClientCore;
using Engine;

namespace Game;

// The way to the draws for VIP players.
public partial class UGUI_CardDrawUI
{
    private const string PoolChanges = "Its heroes reset every 3 days";

    private static readonly FeatureGate vipDraw = new(SystemOnOffManager.EVipPrivilege.VIP_GemsCardDraw);

    public Button mVipBtn = null!;
    public Label mVipBtnText = null!;

    /// <summary>Tells of a promotion while there is one.</summary>
    public Image mVIPUpImg = null!;
    public UGUI_TimeMeterComponent mVIPUpText = null!;
    public UGUI_DownloadImageFromServer mDownloader = null!;

    [Hears(nameof(UGUI_VIPUI.RechargeGems))]
    public void rechargeGems()
    {
        var isOpen = vipDraw.IsOpen;
        mVipBtn.IsInteractable = isOpen;
        mVipBtnText.Text = isOpen ? "Go to VIP Draw" : vipDraw.Reason;
        if (isOpen)
        {
            UIManager.Instance.ReductionImageColor(mVipBtn.Get<Image>());
            UIManager.Instance.ReductionTextColor(mVipBtnText);
        }
        else
        {
            UIManager.Instance.FadeImageColor(mVipBtn.Get<Image>());
            UIManager.Instance.FadeTextColor(mVipBtnText);
        }
    }

    public void onClickGoToVipDraw()
    {
        // Asks the gate again at the press, since the button shows only what held when it was last
        // painted.
        if (vipDraw.LetPass())
            LeadTo("CardDrawVIPUI");
    }

    [Hears]
    private void onGetActivityInfo(int actID, string jsonString)
    {
        var promotion = Json.Parse(jsonString);
        // News of another activity, or an empty promotion, leaves the notice as it is.
        if (actID != EventID.DrawPromotion || promotion.Count == 0)
            return;
        var isOpen = promotion["Open"].Bool;
        mVIPUpImg.SetActive(isOpen);
        if (!isOpen)
        {
            mVIPUpText.Rest(PoolChanges);
            return;
        }

        // Without an address the image stays as it was, but the countdown below still starts.
        if (promotion["ImageUrl"].Text is { Length: > 0 } address)
            mDownloader.DownloadImage(mVIPUpImg, address);
        mVIPUpText.SetMeter("Closes in: ", PoolChanges, promotion["LeftTime"].Int, null, "");
    }
}
