using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A load of a list that the server sends in parts, the last of them none. Windows ask for the same lists, and another load
/// may begin in the middle of one. Answers come in the order of the questions, so counting both tells whose a part is.
/// </summary>
/// <param name="request">What asks for the list.</param>
/// <param name="ask">Asks for all of it.</param>
internal sealed class ListLoad<T>(C2SProtocol request, Func<Client, bool> ask)
{
    private readonly List<T> received = [];
    private Client? client;
    private int asked;
    private int answered;
    private int newest;

    public bool IsRunning { get; private set; }

    /// <summary>Counts the questions of a client until the scope ends.</summary>
    public void Listen(Client asking, Scope scope)
    {
        Stop();
        ForgetQuestions();
        client = asking;
        scope.Add(() => asking.OnSendProtocol += onSendProtocol, () => asking.OnSendProtocol -= onSendProtocol);
        scope.Add(() => client = null);
    }

    /// <summary>Begins anew; what still comes for an earlier load is not used.</summary>
    public void Begin()
    {
        Stop();
        if (client is null)
            return;
        IsRunning = true;
        newest = ask(client) ? asked : 0;
    }

    public void Stop()
    {
        IsRunning = false;
        received.Clear();
    }

    /// <summary>Begins anew if the answer was lost with the connection.</summary>
    public void BeginAgain()
    {
        if (IsRunning)
            Begin();
    }

    /// <summary>Takes what the server sent, and returns the list once all of it is there.</summary>
    public List<T>? Receive(List<T>? part)
    {
        var isOurs = IsRunning && answered + 1 == newest;
        if (part is not null)
        {
            if (isOurs)
                received.AddRange(part);
            return null;
        }

        answered = Math.Min(answered + 1, asked);
        if (!isOurs)
            return null;
        List<T> all = [.. received];
        Stop();
        return all;
    }

    private void onSendProtocol(CC2SProtocol protocol, byte[] data, C2SProtocol? sent)
    {
        if (sent == request)
            asked++;
        else if (protocol is CC2SProtocol.CC2S_Login or CC2SProtocol.CC2S_ReLogin)
            ForgetQuestions();
    }

    /// <summary>On a new connection nothing of the last one is answered.</summary>
    private void ForgetQuestions() => asked = answered = newest = 0;
}
