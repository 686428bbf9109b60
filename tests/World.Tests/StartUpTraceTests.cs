using System.Text;
using ClientCore;

namespace World.Tests;

/// <summary>
/// Client and world share their layouts, so a mistake in one could hide itself. This is what travels when somebody comes
/// in, byte by byte, as it was once checked by hand.
/// </summary>
public sealed class StartUpTraceTests
{
    [Fact]
    public void WhatTravelsAtStartUpIsWhatWasChecked()
    {
        using WorldRun run = new(folder: "startup");
        StringBuilder trace = new();
        var answers = 0;
        var client = run.Connect(c =>
        {
            c.OnRecvProtocol += (kind, data) =>
            {
                var name = kind == CS2CProtocol.CS2C_Proxy ? $"{(S2CProtocol)BitConverter.ToUInt16(data, 13)}" : $"{kind}";
                if (kind == CS2CProtocol.CS2C_Login)
                    HideSession(data);
                trace.Append($"< {name}\n{Dump(data)}");
                answers++;
            };
            c.OnSendProtocol += (kind, _, request) => trace.Append($"> {request?.ToString() ?? $"{kind}"}\n");
        });
        run.Until(() => answers == 1);
        client.login(run.World.Accounts.SignIn("me", "secret")!, AuthType.AT_Internal, 1, "test");
        run.Until(() => answers == 10);
        client.getDungeonGroups(Dungeon.Type.T_Normal);
        client.getCards();
        client.getBag(-1);
        client.getMailList();
        run.Until(() => answers == 14);

        var file = Path.Combine(WorldRun.Here(), "startup/trace.txt");
        var expected = File.Exists(file) ? File.ReadAllText(file) : "";
        if (Environment.GetEnvironmentVariable("WRITE_TRACE") is not null)
            File.WriteAllText(file, trace.ToString());
        Assert.Equal(expected, trace.ToString());
    }

    /// <summary>The session's ID is another one every time.</summary>
    private static void HideSession(byte[] login) => login.AsSpan(18, 32).Fill((byte)'0');

    private static string Dump(byte[] data) => string.Concat(data.Chunk(32).Select(line =>
        $"  {Convert.ToHexStringLower(line)}  {string.Concat(line.Select(b => b is > 31 and < 127 ? (char)b : '.'))}\n"));
}
