using Engine;

namespace Game;

/// <summary>A question to the player that a routine can wait for.</summary>
public sealed class Question : Wait, IDisposable
{
    private readonly sMessageBoxInfo box;
    private bool isAnswered;

    /// <param name="refuse">What the other button says; none for a question that can only be accepted.</param>
    public Question(string text, string accept, string? refuse = null)
    {
        box = new sMessageBoxInfo
        {
            type = refuse is null ? eMessageBoxType.MB_OkWithoutSel : eMessageBoxType.MB_BothWithoutSel,
            szContent = text,
            szOkBtnText = accept,
            szCancelBtnText = refuse ?? "",
            callback = (isAccepted, _) => (isAnswered, IsAccepted) = (true, isAccepted),
        };
        Message.Instance.sendMessageBox(box);
    }

    public override bool IsOver => isAnswered;

    /// <summary>False until the player accepted.</summary>
    public bool IsAccepted { get; private set; }

    /// <summary>Takes the question back when nobody answered it and the answer does not matter any more.</summary>
    public void Dispose() => Message.Instance.Withdraw(box);
}
