/*
 * Turns presses on the window's buttons into draws. A press either draws at once or goes through
 * Ask, which keeps the option in mLastOption until onConfirmCarddraw draws it. Tickets and the
 * offers kept by onGetCardDrawInfo decide which way is taken and what the question says. MakeWay
 * names this window as the opener, so that the result window can call resetUI on it when it
 * closes.
 */
using ClientCore;
using Engine;
using static ClientCore.CardDraw.Option;

namespace Game;

// From the press of a button to the heroes.
public partial class UGUI_CardDrawUI
{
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
                // A free draw or one ticket goes through unasked. With FreeNum 1, Colddown 30 and
                // no ticket, the player is asked for diamonds.
                if (seniorInfoOne is { FreeNum: > 0, Colddown: < 1 } || player?.GemsCardDrawTicket > 0)
                    Draw(O_Gems);
                else
                    Ask(O_Gems, DrawQuestion.Diamonds(seniorInfoOne?.Price ?? 0));
                break;
            case "TenthSeniorButton":
                // Ten draws ask even when tickets pay: 10 tickets bring the ticket question, 9 the
                // price in diamonds.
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
        // Set before the box opens, since the answer does not say which draw it is for.
        mLastOption = option;
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = question, callback = onConfirmCarddraw });
    }

    protected override void MakeWay(UGUI_CardDrawResultUI show)
    {
        show.mParentUI = this;
    }
}
