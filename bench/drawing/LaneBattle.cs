using Engine;
using Game;

namespace Bench;

/// <summary>Sixty units on two lanes, the fullest map there is: its pictures with all that is on the screen, and how much faster than real time it runs unseen.</summary>
internal static class LaneBattle
{
    private const int Stage = 1003003;
    private const int Units = 60;
    private const int Runs = 20;
    private const int Seconds = 1;
    private const int Roads = 4;

    public static void Run()
    {
        using var game = new PlayedGame(Stage);
        game.Fight(Stage);
        FrameTimes.Print("two lanes", FrameTimes.Of(() =>
        {
            Fill();
            game.Draw(Clock.FrameLength);
        }));
        var fastest = Stopwatches.Fastest(Runs, () =>
        {
            Fill();
            game.Runtime.Advance(Seconds);
        });
        Console.WriteLine($"  {LiveUnits.Current.Count} units, {Seconds / fastest.TotalSeconds:N0} times real time on one core");
    }

    /// <summary>Sends more footmen for those who have fallen.</summary>
    private static void Fill()
    {
        var lanes = (DungeonTowerType)DungeonManager.Instance.Rules;
        for (var road = 0; LiveUnits.Current.Count < Units; road = (road + 1) % Roads)
            lanes.createFootman(road < 2 ? ActorType.AT_Friend : ActorType.AT_Enemy, road);
    }
}
