using Game;

namespace Bench;

/// <summary>What the whole game takes of the machine's memory on the way to the city and through fifty battles, its world included.</summary>
internal static class LongEvening
{
    private const int Battles = 50;
    private const int Stages = 9;
    private const int FirstStage = 1001001;
    private const int PicturesPerBattle = 60;
    private const double PictureTime = 0.1;

    public static void Run()
    {
        using var game = new PlayedGame(FirstStage + Stages, static () => Print("sign-in page"));
        Print("city");
        for (var battle = 0; battle < Extent.Of(Battles); battle++)
        {
            game.Fight(FirstStage + battle % Stages);
            for (var i = 0; i < Extent.Of(PicturesPerBattle); i++)
                game.Draw(PictureTime);
            var isTold = battle < 3 || (battle + 1) % 10 == 0;
            if (isTold)
                Print($"battle {battle + 1}");
            game.GoHome();
            for (var i = 0; i < Extent.Of(PicturesPerBattle); i++)
                game.Draw(PictureTime);
            if (isTold)
                Print("city again");
        }
    }

    private static void Print(string place) => Console.WriteLine(
        $"  {place,-14} {Environment.WorkingSet >> 20,5:N0} MB, {GC.GetGCMemoryInfo().TotalCommittedBytes >> 20,4:N0} of them managed, {GC.GetTotalMemory(false) >> 20,4:N0} filled");
}
