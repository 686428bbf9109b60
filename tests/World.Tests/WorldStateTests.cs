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
            var me = first.World.ResidentOf("me");
            me.Grant(Reward.ParseList("0,77;8,0,1001003,1;8,5,30010,3;9,100059"));
            me.Claim("something", []);
            var worn = me.State.Items.Find(item => item.ItemType == Item.Type.T_MainWeapon)!;
            worn.Attributes[MagicAttribute.MA_Attack] = 999;
            me.State.Items.Remove(worn);
            me.State.Cards[0].Equipments[0] = new Card.EquipInfo { Equiped = true, item = worn };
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
    public void AResultThatComesAgainAfterARestartPaysNothingMore()
    {
        string uuid = "";
        int gold = Report(client =>
        {
            client.OnStartDungeon += (_, _, _, _, battle) => uuid = battle!.UUID;
            client.startDungeon(1001001, [1], "");
        });
        Assert.Equal(gold, Report(_ => { }));

        int Report(Action<Client> prepare)
        {
            using WorldRun run = new(File);
            var client = run.SignIn();
            prepare(client);
            run.Until(() => uuid != "");
            int told = 0;
            client.OnFinishDungeon += (_, _, _, settlement) => told = settlement!.Gold;
            client.finishDungeon(true, 7, [], uuid, null);
            run.Until(() => told > 0);
            return run.World.ResidentOf("me").State.Player.Gold;
        }
    }

    [Fact]
    public void TwoWorldsNeverShareAFile()
    {
        using (new WorldRun(File))
            Assert.Contains("running already", Assert.Throws<WorldException>(() => new WorldRun(File)).Message);
        new WorldRun(File).Dispose();
    }

    [Fact]
    public void ADamagedWorldIsLeftAloneAndNamed()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        System.IO.File.WriteAllText(File, "{ \"Players\": ");
        var problem = Assert.Throws<WorldException>(() => new WorldRun(File));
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
