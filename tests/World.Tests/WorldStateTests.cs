using ClientCore;

namespace World.Tests;

public sealed class WorldStateTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vesmar-world").FullName;

    private string File => Path.Combine(folder, "data", "world.json");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void WhatAPlayerHasSurvivesARestart()
    {
        string before;
        using (WorldRun first = new(File))
        {
            first.SignIn();
            Resident me = first.World.ResidentOf("me");
            me.Grant(Reward.ParseList("0,77;8,0,1001003,1;8,5,30010,3;9,100059"));
            me.Claim("something", []);
            before = Describe(me);
        }
        Assert.DoesNotContain("secret", System.IO.File.ReadAllText(File));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(File));

        using WorldRun second = new(File);
        Assert.Equal("", second.Web.Answer("loginex?username=me&password=wrong").Text);
        second.SignIn();
        Assert.Equal(before, Describe(second.World.ResidentOf("me")));
    }

    [Fact]
    public void ADamagedWorldIsLeftAloneAndNamed()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        System.IO.File.WriteAllText(File, "{ \"Players\": ");
        WorldException problem = Assert.Throws<WorldException>(() => new WorldRun(File));
        Assert.Contains(File, problem.Message);
        Assert.Equal("{ \"Players\": ", System.IO.File.ReadAllText(File));
    }

    private static string Describe(Resident player)
    {
        Wire w = new();
        player.State.Player.Sync(w);
        player.State.Cards.ForEach(card => card.Sync(w));
        player.State.Items.ForEach(item => item.Sync(w));
        return $"{Convert.ToHexString(w.Written)} {string.Join(' ', player.State.Claimed)} {string.Join(' ', player.State.Formations[0])}";
    }
}
