using ClientCore;

namespace Game;

/// <summary>A load of a list that the server sends in parts, the last of them none. Another one may begin in the middle of it.</summary>
/// <param name="ask">A new request for all of the list.</param>
internal sealed class ListLoad<T>(Func<Request> ask)
{
    private readonly List<T> received = [];
    private Request? question;

    public bool IsRunning => question is not null;

    /// <summary>Begins anew; what still comes for an earlier load is not used.</summary>
    public void Begin()
    {
        Stop();
        if (GameUpdate.Instance.Client is not { } client)
            return;
        question = ask();
        client.Send(question);
    }

    public void Stop()
    {
        question = null;
        received.Clear();
    }

    /// <summary>Takes what the server sent, and returns the list once all of it is there.</summary>
    public List<T>? Receive(List<T>? part)
    {
        if (question is null || GameUpdate.Instance.Client?.Question != question)
            return null;
        if (part is not null)
        {
            received.AddRange(part);
            return null;
        }

        List<T> all = [.. received];
        Stop();
        return all;
    }
}
