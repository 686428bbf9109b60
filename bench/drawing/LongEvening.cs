/*
 * Plays one game through a round of battles and windows and prints the memory of the process at
 * set points, so that growth from one city visit to the next becomes visible. Run fights, goes
 * home, lets LookAt open and leave some windows, and draws on in the city before it prints again.
 * All of it shares one PlayedGame, as a new one would hide what piles up.
 */
using System.Diagnostics;
using Game;

namespace Bench;

/// <summary>
/// What the whole game takes of the machine's memory on the way to the city, through fifty battles and two hundred windows, its world included.
/// </summary>
internal static class LongEvening
{
    private const int Battles = 50;
    private const int Stages = 9;
    private const int FirstStage = 1001001;
    private const int PicturesPerBattle = 60;
    private const int WindowsPerBattle = 4;
    private const int PicturesPerWindow = 15;
    /// <summary>
    /// Long steps make the game pass quickly: 60 pictures are six seconds of it.
    /// </summary>
    private const double PictureTime = 0.1;

    /// <summary>Those that are full of pictures and heroes.</summary>
    private static readonly string[] windows =
    [
        "HeroListingUI", "BagUI", "CardDrawUI", "VIPUI", "ShopUI", "FormationMainUI", "AchievementUI", "FriendUI", "MailUI", "DungeonSceneUI",
        "ActionSelectUI", "ActiveDungeonUI", "HallOfFameUI", "GuildUI", "ArenaSelectUI", "FestivalUI", "ActivityUI", "SevenDaysGoalUI", "SignUI", "rankingUI",
    ];

    public static void Run()
    {
        // The player has come as far as stage 1001010, which leaves the nine stages fought below
        // cleared. The callback prints while the constructor is still at work.
        using var game = new PlayedGame(FirstStage + Stages, static () => Print("sign-in page"));
        Print("city");
        for (var battle = 0; battle < Extent.Of(Battles); battle++)
        {
            game.Fight(FirstStage + battle % Stages);
            for (var i = 0; i < Extent.Of(PicturesPerBattle); i++)
                game.Draw(PictureTime);
            // Tells of battles 1, 2, 3, 10, 20 and so on.
            var isTold = battle < 3 || (battle + 1) % 10 == 0;
            if (isTold)
                Print($"battle {battle + 1}");
            game.GoHome();
            // Four windows a battle walk through the list of twenty, so battle 6 starts again at
            // the first.
            for (var i = 0; i < Extent.Of(WindowsPerBattle); i++)
                LookAt(game, windows[(battle * WindowsPerBattle + i) % windows.Length]);
            for (var i = 0; i < Extent.Of(PicturesPerBattle); i++)
                game.Draw(PictureTime);
            if (isTold)
                Print("city again");
        }

        using var process = Process.GetCurrentProcess();
        Console.WriteLine($"  at its highest {process.PeakWorkingSet64 >> 20,5:N0} MB");
    }

    private static void LookAt(PlayedGame game, string window)
    {
        UIManager.Instance.OpenAnew(window);
        for (var i = 0; i < Extent.Of(PicturesPerWindow); i++)
            game.Draw(PictureTime);
        UIManager.Instance.getUI(window)?.LeadBack();
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
    }

    /// <summary>
    /// Shifting by 20 turns bytes into megabytes. No collection is forced, so the filled part may
    /// include garbage.
    /// </summary>
    private static void Print(string place) => Console.WriteLine(
        $"  {place,-14} {Environment.WorkingSet >> 20,5:N0} MB, {GC.GetGCMemoryInfo().TotalCommittedBytes >> 20,4:N0} of them managed, {GC.GetTotalMemory(false) >> 20,4:N0} filled");
}
