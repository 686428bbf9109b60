namespace World;

/// <summary>The world by itself: <c>--world-only [--web-port N] [--data DIR] [--debug]</c>.</summary>
public static class WorldProgram
{
    /// <summary>Whether a command line asks for it.</summary>
    public static bool IsMeant(string[] args) => args.Contains("--world-only");

    /// <summary>Runs the world alone until it is told to end.</summary>
    /// <exception cref="WorldException">It cannot start; the message says why.</exception>
    public static void Run(string[] args)
    {
        var port = 0;
        var data = DefaultData;
        var obeys = false;
        for (var i = 0; i < args.Length; i++)
        {
            var isUnderstood = args[i] switch
            {
                "--world-only" => true,
                "--web-port" => ++i < args.Length && int.TryParse(args[i], out port) && port is >= 0 and <= ushort.MaxValue,
                "--debug" => obeys = true,
                "--data" => ++i < args.Length && (data = args[i]) != "",
                _ => false
            };
            if (!isUnderstood)
                throw new WorldException($"\"{string.Join(' ', args)}\" can't be used like this.\n--world-only [--web-port N] [--data DIR] [--debug]");
        }
        WorldHost.RunAlone(Path.Combine(AppContext.BaseDirectory, "content"), data, port, obeys);
    }

    private static string DefaultData => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Vesmar");
}
