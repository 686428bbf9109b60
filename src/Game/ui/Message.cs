using ClientCore;
using Engine;

namespace Game;

/// <summary>Talks to the player outside any window: questions, notices and tips.</summary>
public sealed partial class Message
{
    private UGUI_MessageBoxUI? mesBox;
    private UGUI_NoticeUI? notice;

    /// <summary>Raised after the player answered an offer of gold or stamina, which asks for the next offer.</summary>
    public event Action<ResShop.Type>? NextOfferWanted;

    /// <summary>Raised when the last question was answered and its window closes.</summary>
    public event Action? BoxClosed;

    public static Message Instance => Runtime.Current.Single<Message>();

    /// <summary>The questions that wait for an answer; the first one is on the screen.</summary>
    public List<sMessageBoxInfo> mMessageBoxInfos { get; } = [];

    public UGUI_MessageBoxUI? mMesBox { get => mesBox.OrNone(); set => mesBox = value; }

    public UGUI_NoticeUI? mNotice { get => notice.OrNone(); set => notice = value; }

    /// <summary>Asks the player something, behind the questions that wait already.</summary>
    public void sendMessageBox(sMessageBoxInfo info)
    {
        if (info.nInstanceID != -1 && mMessageBoxInfos.Exists(b => b.nInstanceID == info.nInstanceID))
            return;
        info.Clicked = CanvasRoot.Current.Pointers.Clicking;

        // After an answer, an offer stays there for the next one.
        var answered = mMessageBoxInfos.Count == 0 && mMesBox is { Object.IsActive: true } open ? open : null;
        if (mMessageBoxInfos.Count == 0 || mMessageBoxInfos[^1] != info)
        {
            mMessageBoxInfos.Add(info);
        }
        else if (mMesBox is { } shown)
        {
            shown.Object.SetActive(true);
            return;
        }

        if (mMesBox is { } box)
            box.isLockingBtn = false;
        UIManager.Instance.OpenUIAsync("MessageBoxUI");
        if (info.type == eMessageBoxType.MB_addGoldNewStyle)
            mMesBox?.displayUIWhenNotClose();
        else
            answered?.displayUI();
    }

    /// <summary>Asks whether the player wants something that can't be undone or costs, and does it if so.</summary>
    /// <param name="accept">What the button says that agrees.</param>
    public void Ask(string question, Action then, string accept = "Accept") => sendMessageBox(new sMessageBoxInfo
    {
        szContent = question,
        szOkBtnText = accept,
        callback = (isAccepted, _) =>
        {
            if (isAccepted)
                then();
        },
    });

    /// <summary>Takes a question back that nobody has answered, because the answer does not matter any more.</summary>
    public void Withdraw(sMessageBoxInfo info)
    {
        var place = mMessageBoxInfos.IndexOf(info);
        if (place < 0)
            return;
        mMessageBoxInfos.RemoveAt(place);
        if (mMessageBoxInfos.Count == 0)
            UIManager.Instance.CloseUI("MessageBoxUI");
        else if (place == 0)
            mMesBox?.displayUI();
    }

    /// <summary>Tells the player something that has to be confirmed.</summary>
    public void SendMessageBoxNotice(string text) =>
        sendMessageBox(new sMessageBoxInfo { szContent = text, type = eMessageBoxType.MB_OkWithoutSel });

    /// <summary>Tells the player something in passing.</summary>
    public void sendNotice(string text, bool isInFight = false) => Notify(n => n.setNotice(text, isInFight));

    /// <inheritdoc cref="sendNotice(string, bool)"/>
    /// <param name="color">Without effect: all notices look alike.</param>
    public void sendNotice(string text, Color color, bool isInFight = false) => sendNotice(text, isInFight);

    public void sendBuyGoldNotice(int nCount, long nGold, int nCritCount) =>
        Notify(n => n.showBuyGoldResult(nCount, nGold, nCritCount));

    public void sendGoldCriticalNotice(int nNum) => Notify(n => n.sendGoldCritical(nNum));

    internal void WantNextOffer(ResShop.Type type) => NextOfferWanted?.Invoke(type);

    internal void OnBoxClosed() => BoxClosed?.Invoke();

    private void Notify(Action<UGUI_NoticeUI> show) => UIManager.Instance.OpenUIAsync("NoticeUI", (_, window) =>
    {
        if (window is not UGUI_NoticeUI opened)
            return;
        mNotice = opened;
        show(opened);
    });
}
