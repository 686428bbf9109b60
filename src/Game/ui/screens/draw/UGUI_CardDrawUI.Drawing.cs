using ClientCore;
using Engine;
using static ClientCore.CardDraw.Option;

namespace Game;

// From the press of a button to the heroes.
public partial class UGUI_CardDrawUI
{
    private static readonly Refusals<SysError> refusals = new("Unknown error") { InBox = true, [SysError.E_Cooldown] = "Cooling down…" };

    private CardDraw.Option mLastOption;

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        base.OnGetClickBtnMsg(obj);
        var player = Global.player;
        switch (obj.Name)
        {
            case "OnceJuniorButton":
                if (GuideStepBase.Runs("GuideStep1"))
                {
                    GuideUI.Instance?.ClearAll();
                    GuideStepBase.TryComplete("GuideStep1.setStep");
                }

                Draw(O_Gold);
                break;
            case "TenthJuniorButton":
                if (player?.GoldCardDrawTicket >= Ten)
                    Ask(O_TenGold, DrawQuestion.TenTickets);
                else
                    Draw(O_TenGold);
                break;
            case "OnceSeniorButton":
                if (seniorInfoOne is { FreeNum: > 0, Colddown: < 1 } || player?.GemsCardDrawTicket > 0)
                    Draw(O_Gems);
                else
                    Ask(O_Gems, DrawQuestion.Diamonds(seniorInfoOne?.Price ?? 0));
                break;
            case "TenthSeniorButton":
                Ask(O_TenGems, player?.GemsCardDrawTicket >= Ten ? DrawQuestion.TenTickets : DrawQuestion.Diamonds(seniorInfoTen?.Price ?? 0));
                break;
            case "OnceHighVIPButton":
                if (player?.VIPCardDrawTicket > 0)
                    Draw(O_HighVIPGems);
                else
                    Ask(O_HighVIPGems, DrawQuestion.Diamonds(highVIPInfoOne?.Price ?? 0));
                break;
            case "TenthHighVIPButton":
                Ask(O_HighVIPTenGems, player?.VIPCardDrawTicket >= Ten ? DrawQuestion.TenTickets : DrawQuestion.Diamonds(highVIPInfoTen?.Price ?? 0));
                break;
        }
    }

    public void onConfirmCarddraw(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            Draw(mLastOption);
    }

    private void Ask(CardDraw.Option option, string question)
    {
        mLastOption = option;
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = question, callback = onConfirmCarddraw });
    }

    private void Draw(CardDraw.Option option)
    {
        mLastOption = option;
        DisableButton();
        Client?.cardDraw(option);
    }

    [Hears]
    private void onCardDraw(SysError result, List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos, List<Reward> extraRewards)
    {
        if (result != SysError.E_Ok)
        {
            Refuse(result);
            return;
        }

        Show(mLastOption, rewards, convertedInfos);
        ClientData.CardsData.CardsDataChange();
        Client?.getCardDrawInfo();
    }

    /// <summary>Makes way for what was drawn.</summary>
    public void Show(CardDraw.Option option, List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos)
    {
        if (mChildUI.OrNone() is { } open)
        {
            open.onCardDraw(option, SysError.E_Ok, rewards, convertedInfos);
            return;
        }

        UIManager.Instance.Open(new UGUI_CardDrawResultUI.Arguments(), (_, window) =>
        {
            showUppart = false;
            mTweenPos.PlayForward();
            mChildUI = (UGUI_CardDrawResultUI)window;
            mChildUI.mParentUI = this;
            mChildUI.onCardDraw(option, SysError.E_Ok, rewards, convertedInfos);
        });
    }

    /// <summary>Nothing was drawn, so all buttons can be pressed again, also those for another draw.</summary>
    private void Refuse(SysError result)
    {
        mChildUI.OrNone()?.ShowButtons();
        EnableButton();
        refusals.Tell(result);
    }
}
