using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Asks the server what the player can't go on without, such as what a battle has brought, until it answers or the player
/// signs out. After a lost connection the client asks again by itself; this asks again when the server is silent.
/// </summary>
/// <param name="subject">What the player waits for.</param>
public sealed class LastingQuestion(string subject = "the result")
{
    /// <summary>The seconds of silence after which it is asked again.</summary>
    private const double Patience = 10;

    /// <summary>The player is only told that something is on its way when that takes longer, in seconds.</summary>
    private const float UnseenWait = 2;

    /// <summary>After so many times the player may go on without an answer.</summary>
    private const int Tries = 3;

    private Action? repeat;

    public bool IsAnswered { get; private set; }

    /// <summary>Only the first answer counts.</summary>
    /// <returns>False when an answer was there before.</returns>
    public bool TakeAnswer() => !IsAnswered && (IsAnswered = true);

    /// <param name="ask">Sends the question, the same each time.</param>
    /// <param name="leave">What the player may do who has waited long enough.</param>
    /// <param name="remind">What a silent server is asked first; then <see cref="Repeat"/> is up to whoever hears the answer.</param>
    public IEnumerator<Wait?> Ask(Action<Client> ask, Action leave, Action<Client>? remind = null)
    {
        var clock = Runtime.Current.Clock;
        var client = GameUpdate.Instance.Client;
        repeat = () => ask(client!);
        for (var tries = 1; client is not null && !IsOver(); tries++)
        {
            (tries > 1 ? remind ?? ask : ask)(client);
            var end = clock.RealTime + Patience;
            UIManager.Instance.showWaitingUI($"Waiting for {subject}...", UnseenWait, this);
            try
            {
                yield return Wait.Until(() =>
                {
                    if (client.isOffline())
                        end = clock.RealTime + Patience;
                    return IsOver() || clock.RealTime >= end;
                });
            }
            finally
            {
                UIManager.Instance.closeWaitingUI(this);
            }

            if (tries % Tries != 0 || IsOver())
                continue;
            using var question = Message.Instance.Ask($"The server does not answer, so {subject} is still on its way.", "Try again", "To the city");
            yield return Wait.Until(() => question.IsOver || IsOver());
            if (IsOver() || question.IsAccepted)
                continue;
            leave();
            yield break;
        }

        bool IsOver() => IsAnswered || GameUpdate.Instance.Client != client;
    }

    public void Repeat() => repeat?.Invoke();
}
