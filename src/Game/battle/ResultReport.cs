using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells the server how a battle ended, again and again until it answers. Only the first answer counts.</summary>
public sealed class ResultReport
{
    /// <summary>The seconds after which a result without an answer is sent again.</summary>
    private const double Patience = 11;

    /// <summary>The player is only told that a result is on its way when that takes longer, in seconds.</summary>
    private const float UnseenWait = 2;
    private const string WaitingKey = "BattleResult";

    /// <summary>After so many times the player may go on without an answer.</summary>
    private const int Tries = 3;

    public bool IsAnswered { get; private set; }

    /// <returns>False when an answer was there before.</returns>
    public bool TakeAnswer() => !IsAnswered && (IsAnswered = true);

    /// <param name="tell">Sends the result, the same each time.</param>
    /// <param name="leave">What the player may do who has waited long enough.</param>
    public IEnumerator<Wait?> Send(Action<Client> tell, Action leave)
    {
        var clock = Runtime.Current.Clock;
        for (var tries = 1; !IsAnswered; tries++)
        {
            if (GameUpdate.Instance.Client is { } client)
                tell(client);
            var end = clock.RealTime + Patience;
            UIManager.Instance.showWaitingUI("Waiting for the result...", UnseenWait, WaitingKey);
            try
            {
                yield return Wait.Until(() => IsAnswered || clock.RealTime >= end);
            }
            finally
            {
                UIManager.Instance.closeWaitingUI(WaitingKey);
            }

            if (tries % Tries != 0 || IsAnswered || GameUpdate.Instance.Client?.isOffline() != false)
                continue;
            using var question = new Question("The server does not answer, so the result of the battle is still on its way.", "Try again", "To the city");
            yield return Wait.Until(() => question.IsOver || IsAnswered);
            if (IsAnswered || question.IsAccepted)
                continue;
            leave();
            yield break;
        }
    }
}
