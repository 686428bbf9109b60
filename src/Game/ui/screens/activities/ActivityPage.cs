using ClientCore;
using Engine;

namespace Game;

/// <summary>What a window with several events shows of one of them. That window asks for its data and tells what came of each thing that the player did there.</summary>
public abstract class ActivityPage : Component
{
    /// <summary>Which event it is, by which name, and for how long.</summary>
    public Activity Activity { get; set; } = new();

    /// <summary>Whether the player can claim or buy something there now, which lights the event's dot.</summary>
    public bool HintState { get; set; }

    /// <summary>What brings no rewards is told in words, unless the page shows it by itself and they would lie over it.</summary>
    public virtual bool TellsDone => true;

    protected static Client? Client => GameUpdate.Instance.Client;

    /// <summary>Draws what the server tells of the event.</summary>
    public abstract void Attach(int actID, string jsonString);

    /// <summary>After something that the player did there, before the page is drawn anew.</summary>
    /// <param name="answer">None when it came to nothing; the player knows why.</param>
    public virtual void OnDone(Json? answer)
    {
    }

    /// <summary>Whether what the player does or pays now counts. Whoever comes too early is told.</summary>
    protected bool HasBegun()
    {
        if (Activity.CurStatus != Activity.Status.S_Incomming)
            return true;
        Message.Instance.sendNotice("This event hasn't begun yet.");
        return false;
    }
}
