using Engine;

namespace Game;

/// <summary>
/// Something that the player was asked. It belongs to whoever asked it, who may wait for it, and takes it back by disposing it
/// once the answer doesn't matter any more.
/// </summary>
public sealed class Question : Wait, IDisposable
{
    private bool isOver;

    internal Question(sMessageBoxInfo box) => Box = box;

    /// <summary>Also when the question went without an answer.</summary>
    public override bool IsOver => isOver;

    /// <summary>False until the player accepted.</summary>
    public bool IsAccepted { get; private set; }

    /// <summary>What the player reads.</summary>
    public sMessageBoxInfo Box { get; }

    public void Dispose() => Message.Instance.Withdraw(this);

    internal void Answer(bool isAccepted, bool isSelected)
    {
        (isOver, IsAccepted) = (true, isAccepted);
        Box.callback?.Invoke(isAccepted, isSelected);
    }

    internal void EndUnanswered()
    {
        isOver = true;
        Box.Unanswered?.Invoke();
    }
}
