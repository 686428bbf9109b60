using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Where new heroes are drawn, before the gate through which they come. While it opens, this window makes way for the
/// one that shows who it is.
/// </summary>
public partial class UGUI_CardDrawUI : DrawOffers
{

    public Label mGoldTicketOwnLabel = null!;
    public Label mGemTicketOwnLabel = null!;

    /// <summary>The bar with what the player has to spend.</summary>
    public SceneObject? mUpPartResaurce { get; private set; }

    public override void InitUI()
    {
        base.InitUI();
        mPreviewPanelDefaultPosition = mPreviewGrid.Get<Rect>()!.Position;
        mPreviewPanel.SetActive(false);
        mPreviewElement.SetActive(false);
    }

    public override void OpenWindow()
    {
        Global.mMainCityDrawScene?.SetActive(true);
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        if (Client is not null)
            UIManager.Instance.showWaitingUI("Loading...", 0, this);
        AskForOffers();
        ShowTickets();
        rechargeGems();
    }

    public override void CloseWindow()
    {
        UIManager.Instance.closeWaitingUI(this);
        Global.mMainCityDrawScene?.SetActive(false);
        base.CloseWindow();
    }

    public override void resetUI()
    {
        ShowTickets();
        base.resetUI();
        GuideStepBase.TryComplete("GuideStep1.TryCompleteStep11");
    }

    public void onAnimaEnd() => EnableButton();

    public void onClickClose()
    {
        Global.cameraMover.ResetAllCamera(0.01f, true);
        LeadBack();
        GuideStepBase.TryComplete("GuideStep1.TryCompleteStep12");
    }

    protected override void AskForOffers()
    {
        base.AskForOffers();
        Client?.getSystemLoot((int)GameSystemType.GST_CardDrawVip);
        Client?.getActivityInfo(EventID.DrawPromotion);
    }

    private void ShowTickets()
    {
        mGoldTicketOwnLabel.Text = $"x{Global.player?.GoldCardDrawTicket ?? 0}";
        mGemTicketOwnLabel.Text = $"x{Global.player?.GemsCardDrawTicket ?? 0}";
    }
}
