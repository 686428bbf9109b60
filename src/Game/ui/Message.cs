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

    public UGUI_MessageBoxUI? mMesBox { get => mesBox.OrNone(); set => mesBox = value; }

    public UGUI_NoticeUI? mNotice { get => notice.OrNone(); set => notice = value; }

    /// <summary>The question on the screen; none where nothing is asked.</summary>
    public Question? Shown => mMessageBoxInfos.FirstOrDefault();

    /// <summary>The questions that wait for an answer, the one on the screen first.</summary>
    private static List<Question> mMessageBoxInfos => Visit.Single<Waiting>().Questions;

    /// <summary>
    /// Asks the player something, behind the questions that wait already. It waits wherever the player is led meanwhile, until he
    /// signs out. What a click in a window has led to goes with that window; whoever else asks puts it into a scope that ends with him.
    /// </summary>
    public Question sendMessageBox(sMessageBoxInfo info)
    {
        var waiting = mMessageBoxInfos;
        if (waiting.Find(known => (info.nInstanceID != -1 && known.Box.nInstanceID == info.nInstanceID) || (known == waiting[^1] && known.Box == info)) is { } same)
            return same;
        info.Clicked = CanvasRoot.Current.Pointers.Clicking;

        // After an answer, an offer stays there for the next one.
        var answered = waiting.Count == 0 && mMesBox is { Object.IsActive: true } open ? open : null;
        Question question = new(info);
        waiting.Add(question);
        if (info.callback is not null)
            UIManager.Instance.Asking?.WhileOpen.Add(question);
        if (mMesBox is { } box)
            box.isLockingBtn = false;
        UIManager.Instance.OpenUIAsync("MessageBoxUI");
        if (info.type == eMessageBoxType.MB_addGoldNewStyle)
            mMesBox?.displayUIWhenNotClose();
        else
            answered?.displayUI();
        return question;
    }

    /// <summary>Asks whether the player wants something that can't be undone or costs, and does it if so.</summary>
    /// <param name="accept">What the button says that agrees.</param>
    public Question Ask(string question, Action then, string accept = "Accept") => sendMessageBox(new sMessageBoxInfo
    {
        szContent = question,
        szOkBtnText = accept,
        callback = (isAccepted, _) =>
        {
            if (isAccepted)
                then();
        },
    });

    /// <summary>Asks something that a routine waits for, which may come at any moment.</summary>
    /// <param name="refuse">What the other button says; none for a question that can only be accepted.</param>
    public Question Ask(string question, string accept, string? refuse = null) => sendMessageBox(new sMessageBoxInfo
    {
        type = refuse is null ? eMessageBoxType.MB_OkWithoutSel : eMessageBoxType.MB_BothWithoutSel,
        szContent = question,
        szOkBtnText = accept,
        szCancelBtnText = refuse ?? "",
        IsUnexpected = true,
    });

    /// <summary>Answers a press with something that the player has to have read. There is nothing to accept.</summary>
    public void SendMessageBoxNotice(string text) =>
        sendMessageBox(new sMessageBoxInfo { type = eMessageBoxType.MB_OkWithoutSel, szContent = text, szOkBtnText = "OK" });

    /// <summary>Tells the player something that may come at any moment, whatever he is about to press.</summary>
    /// <param name="then">What it leads to once he has read it.</param>
    internal Question TellNews(string text, MessageBoxCallBack? then = null, string accept = "OK") => sendMessageBox(new sMessageBoxInfo
    {
        type = eMessageBoxType.MB_OkWithoutSel,
        szContent = text,
        szOkBtnText = accept,
        IsUnexpected = true,
        callback = then,
    });

    /// <summary>Tells the player something in passing.</summary>
    public void sendNotice(string text, bool isInFight = false) => Notify(n => n.setNotice(text, isInFight));

    /// <inheritdoc cref="sendNotice(string, bool)"/>
    /// <param name="color">Without effect: all notices look alike.</param>
    public void sendNotice(string text, Color color, bool isInFight = false) => sendNotice(text, isInFight);

    /// <summary>Ends a notice whose subject is no longer seen, if it is still there.</summary>
    internal void TakeBack(string notice) => mNotice?.End(notice);

    public void sendBuyGoldNotice(int nCount, long nGold, int nCritCount) =>
        Notify(n => n.showBuyGoldResult(nCount, nGold, nCritCount));

    public void sendGoldCriticalNotice(int nNum) => Notify(n => n.sendGoldCritical(nNum));

    /// <summary>Takes the question on the screen out, for its answer.</summary>
    internal Question? Take()
    {
        var question = Shown;
        if (question is not null)
            mMessageBoxInfos.RemoveAt(0);
        return question;
    }

    internal void Withdraw(Question question)
    {
        var place = mMessageBoxInfos.IndexOf(question);
        if (place < 0)
            return;
        mMessageBoxInfos.RemoveAt(place);
        if (mMessageBoxInfos.Count == 0)
            UIManager.Instance.CloseUI("MessageBoxUI");
        else if (place == 0)
            mMesBox?.displayUI();
        question.EndUnanswered();
    }

    internal void WantNextOffer(ResShop.Type type) => NextOfferWanted?.Invoke(type);

    internal void OnBoxClosed() => BoxClosed?.Invoke();

    private void Notify(Action<UGUI_NoticeUI> show) => UIManager.Instance.OpenUIAsync("NoticeUI", (_, window) =>
    {
        if (window is not UGUI_NoticeUI opened)
            return;
        mNotice = opened;
        show(opened);
    });

    /// <summary>Whoever signs out is asked nothing any more.</summary>
    private sealed class Waiting : IDisposable
    {
        public List<Question> Questions { get; } = [];

        public void Dispose()
        {
            foreach (var question in Questions.ToArray())
                question.Dispose();
        }
    }
}
