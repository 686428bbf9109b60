/*
 * Compares the time of one request in a small world and in a crowded one, to show whether the cost
 * grows with the number of players. Measure fills a fresh world that has its database in a
 * temporary folder, signs one player in and keeps his fastest dungeon start. Ask and Until drive
 * server and client by turns on this thread, so a time covers the whole way there and back.
 */
using ClientCore;
using World;

namespace Bench;

/// <summary>What an answer costs that changes a player, with three players in the world and with three hundred.</summary>
internal static class WorldRequests
{
    private const int Runs = 300;

    public static void Run()
    {
        var few = Measure(3);
        var many = Measure(Extent.Of(300, 4));
        Console.WriteLine($"  3 players {few,8:N2} ms, 300 players {many,8:N2} ms, {many / few,6:N2} times as much");
    }

    private static double Measure(int players)
    {
        var folder = Directory.CreateTempSubdirectory("vesmar-bench");
        try
        {
            var content = WorldContent.FromPackages(BuiltContent.Here.Folder);
            Tables.Current = content.Tables;
            using World.World world = new(TimeProvider.System, new Random(1), content, Path.Combine(folder.FullName, "world.db"));
            for (var i = 0; i < players; i++)
                world.Begin(world.ResidentOf($"player {i}"), $"Player {i}", "full");
            Client client = new("127.0.0.1", world.Port, TimeProvider.System);
            var answers = 0;
            client.OnLogin += (_, _, _, _) => answers++;
            client.OnStartDungeon += (_, _, _, _, _) => answers++;
            Until(client.isOk);
            Ask(() => client.login(world.Accounts.SignIn("player 0", "")!, AuthType.AT_Internal, 1, ""));
            var fastest = Stopwatches.Fastest(Runs, () => Ask(() => client.startDungeon(1001001, [1], "")));
            client.close();
            return fastest.TotalMilliseconds;

            void Ask(Func<bool> request)
            {
                // The count is taken before the request goes out, so that its answer is sure to
                // raise it.
                var before = answers;
                request();
                Until(() => answers > before);
            }

            void Until(Func<bool> happened)
            {
                while (!happened())
                {
                    world.Pump();
                    client.update();
                }
            }
        }
        finally
        {
            // The world is disposed on leaving the try block, before its folder is deleted here.
            folder.Delete(recursive: true);
        }
    }
}
