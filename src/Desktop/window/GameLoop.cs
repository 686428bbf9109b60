using System.Diagnostics;
using World;

namespace Desktop;

/// <summary>Runs a programme until the player closes the window, the game ends itself, or the program is told to end.</summary>
internal sealed class GameLoop(GameWindow window, Artist artist, Loudspeaker loudspeaker, EndSignal end)
{
    /// <param name="afterPicture">Is told how many seconds the game has kept up with, before the picture is shown; true ends the loop.</param>
    public void Run(IProgramme programme, Func<double, bool>? afterPicture = null)
    {
        PassingTime time = new(TimeProvider.System);
        var lived = 0.0;
        var isOver = false;
        while (!isOver && !window.WantsToClose && !end.IsGiven && !programme.Current.IsOver)
        {
            var now = Stopwatch.GetTimestamp();
            var session = programme.Current;
            var passed = time.Next();
            session.Advance(passed);
            lived += Math.Min(passed, Session.LongestStep);
            if (!session.WantsPicture)
            {
                // What it waits for needs a moment, too.
                Thread.Sleep(1);
                continue;
            }

            session.Play(loudspeaker);
            if (window.IsHidden)
            {
                Thread.Sleep(10);
                continue;
            }

            window.BeginPicture();
            if (!session.Draw(artist, window.Area))
                continue;
            isOver = afterPicture?.Invoke(lived) == true;
            session.Hands.LookAgain();
            window.EndPicture();
            session.Hands.Read();
            if (!session.IsHurried)
                Rest(now, session.Hands);
        }

        // Closing the window ends the game like its own way out does.
        programme.Current.Runtime.Single<Engine.GameProcess>().Quit();
    }

    /// <summary>Waits for the display where presenting a picture does not.</summary>
    private void Rest(long pictureStart, Hands hands)
    {
        while (window.RefreshTime * 0.8 > Stopwatch.GetElapsedTime(pictureStart).TotalSeconds)
        {
            Thread.Sleep(2);
            hands.LookAgain();
        }
    }
}
