using Engine;

namespace Game;

/// <summary>A question to the player that a routine can wait for.</summary>
public sealed class Question : Wait
{
    private bool isAnswered;

    /// <param name="refuse">What the other button says; none for a question that can only be accepted.</param>
    public Question(string text, string accept, string? refuse = null) => Message.Instance.sendMessageBox(new sMessageBoxInfo
    {
        type = refuse is null ? eMessageBoxType.MB_OkWithoutSel : eMessageBoxType.MB_BothWithoutSel,
        szContent = text,
        szOkBtnText = accept,
        szCancelBtnText = refuse ?? "",
        callback = (isAccepted, _) => (isAnswered, IsAccepted) = (true, isAccepted),
    });

    public override bool IsOver => isAnswered;

    /// <summary>False until the player accepted.</summary>
    public bool IsAccepted { get; private set; }
}
