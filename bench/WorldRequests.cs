using ClientCore;
using World;

namespace Bench;

/// <summary>What an answer costs that changes a player, with three players in the world and with three hundred.</summary>
internal static class WorldRequests
{
    private const int Runs = 300;

    public static void Run()
    {
        double few = Measure(3);
        double many = Measure(300);
        Console.WriteLine($"  3 players {few,8:N2} ms, 300 players {many,8:N2} ms, {many / few,6:N2} times as much");
    }

    private static double Measure(int players)
    {
        var folder = Directory.CreateTempSubdirectory("vesmar-bench");
        try
        {
            using World.World world = new(TimeProvider.System, new Random(1), WorldContent.FromPackages(BuiltContent.Here.Folder), Path.Combine(folder.FullName, "world.db"));
            for (int i = 0; i < players; i++)
                world.Begin(world.ResidentOf($"player {i}"), $"Player {i}", "full");
            Client client = new("127.0.0.1", world.Port, TimeProvider.System);
            int answers = 0;
            client.OnLogin += (_, _, _, _) => answers++;
            client.OnStartDungeon += (_, _, _, _, _) => answers++;
            Until(client.isOk);
            Ask(() => client.login(world.Accounts.SignIn("player 0", "")!, AuthType.AT_Internal, 1, ""));
            var fastest = Stopwatches.Fastest(Runs, () => Ask(() => client.startDungeon(1001001, [1], "")));
            client.close();
            return fastest.TotalMilliseconds;

            void Ask(Func<bool> request)
            {
                int before = answers;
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
            folder.Delete(recursive: true);
        }
    }
}
