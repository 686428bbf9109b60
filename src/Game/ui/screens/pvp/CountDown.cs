using Engine;

namespace Game;

/// <summary>The seconds that are counted before players meet.</summary>
internal static class CountDown
{
    private const int Seconds = 5;

    /// <param name="pulse">Plays with each second.</param>
    public static IEnumerator<Wait?> Run(Label number, TweenScale? pulse, Action then)
    {
        for (var left = Seconds; left > 0; left--)
        {
            number.Text = $"{left}";
            pulse?.ResetToBeginning();
            pulse?.PlayForward();
            yield return Wait.Seconds(1);
        }

        then();
    }
}
