/*
 * Lists sample dialogs and notices, each a name with an action that brings up one window with
 * made-up content. Questions go through Box to Message.sendMessageBox, and most notices are sent
 * through Message too. WaitingUI and HorseUI are made by UIManager.MakeStanding inside their own
 * action, and stored in UIManager before they are used.
 */
using ClientCore;
using static Game.eMessageBoxType;

namespace Game;

public sealed class DialogExhibits : IExhibits
{
    private const string Long =
        "Your heroes lost <color=#FF9D40>3</color> duels in a row. A stronger weapon, a better skill or another team often " +
        "turns the tide. Your friends may lend you one of their heroes as well, once a day and without a price. " +
        "Do you want to look at your team before you go on to the next opponent?";

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Box("", new sMessageBoxInfo { szContent = "Do you want to leave the battle?" }),
        Box("long", new sMessageBoxInfo { szContent = Long, szOkBtnText = "Team", szCancelBtnText = "Next" }),
        Box("tick", new sMessageBoxInfo { type = MB_BothWithSel, szContent = "Do you want to use 20 diamonds?" }),
        Box("one button", new sMessageBoxInfo { type = MB_OkWithoutSel, szContent = "The server is being looked after.\nPlease come back at 18:00." }),
        Box("offer", new sMessageBoxInfo
        {
            type = MB_addGoldNewStyle,
            szContent = "Exchange Diamonds for Gold?\n(3 exchanges remaining today)",
            isAddGold = true,
            mNewStyleResaurceNum = 20,
            mNewStyleGoodNum = 18500,
        }),
        LiveWindow.Exhibit("WaitingUI", static () =>
        {
            UIManager.Instance.mWaitingUI = UIManager.Instance.MakeStanding<UGUI_WaitingUI>("WaitingUI");
            UIManager.Instance.showWaitingUI("Connecting…", 0, nameof(DialogExhibits));
        }),
        LiveWindow.Exhibit("HorseUI", static () =>
        {
            UIManager.Instance.mHorseUI = UIManager.Instance.MakeStanding<HorseUI>("HorseUI");
            UIManager.Instance.mHorseUI?._OpenWindow();
            // HorseUI drops whatever is not on one of its two channels, so the channel has to be
            // C_Horse. Of the other arguments it uses only the message.
            UIManager.Instance.mHorseUI?.onChat(0, 0, 0, 0, 0, 0, (int)ChatTypes.Channel.C_Horse, "", "", "", "<color=#FF9D40>Anna</color> drew a hero of the sixth grade!");
        }),
        LiveWindow.Exhibit("HighNoticeUI", static () =>
        {
            // Sent in one go, but the window queues them and begins a line every 10 frames at the
            // earliest. Their letters differ, so none takes the place of another.
            foreach (var gain in (string[])["Life +120", "Equipped   Attack +175   HP +1,520   Crit +1.73%   PDEF +126   MDEF +126   Dodge +1.16%   Hit +1.2%", "Team Vemt +86"])
                Message.Instance.sendHighNotice(gain);
        }),
        LiveWindow.Exhibit("NoticeUI", static () => Message.Instance.sendNotice("The stage opens at level 12.")),
        LiveWindow.Exhibit("NoticeUI gold", static () => Message.Instance.sendBuyGoldNotice(10, 216400, 2)),
        LiveWindow.Exhibit("NoticeUI gold once", static () => Message.Instance.sendBuyGoldNotice(1, 37000, 1)),
    ];

    /// <summary>
    /// Trim takes off the space that an empty name leaves: "" gives "MessageBoxUI", "long" gives
    /// "MessageBoxUI long".
    /// </summary>
    private static Exhibit Box(string name, sMessageBoxInfo info) =>
        LiveWindow.Exhibit($"MessageBoxUI {name}".Trim(), () => Message.Instance.sendMessageBox(info));
}
