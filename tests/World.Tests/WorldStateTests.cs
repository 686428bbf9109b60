/*
 * Runs a world against a real SQLite file in a temporary folder, ends it, and starts another on
 * the same file to see what came back. Tests change a resident's state in memory and rely on the
 * run's disposal to write it, so one run must be closed before the next opens; two at once on a
 * file throw. Between runs, some tests alter the kept table with raw SQL through OpenAndRun, or
 * put a file of other content in its place. xUnit builds a new instance for each test, so no test
 * sees another's folder.
 */
using System.Net;
using System.Net.Sockets;
using ClientCore;
using Microsoft.Data.Sqlite;

namespace World.Tests;

public sealed class WorldStateTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vesmar-world").FullName;

    /// <summary>
    /// The data folder isn't created here, so tests that write the file before any run must create
    /// it first. The name hides System.IO.File, which is why that is written out in full.
    /// </summary>
    private string File => Path.Combine(folder, "data", "world.db");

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
            // The item leaves the bag and is worn by the first card instead, so its altered attack
            // of 999 must survive inside the card's equipment.
            me.State.Items.Remove(worn);
            me.State.Cards[0].Equipments[0] = new Card.EquipInfo { Equiped = true, item = worn };
            // Refreshed before the snapshot, so that values derived from the worn item are
            // compared in their settled form.
            me.RefreshAll();
            before = Describe(me);
        }
        Assert.DoesNotContain("secret", System.IO.File.ReadAllText(File));
        // Only the owner may read and write the file. Windows has no such modes, and asking for
        // them there would throw.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, System.IO.File.GetUnixFileMode(File));

        using WorldRun second = new(File);
        Assert.Equal("", second.Web.Answer("loginex?username=me&password=wrong").Text);
        second.SignIn();
        Assert.Equal(before, Describe(second.World.ResidentOf("me")));
    }

    /// <summary>Or the next evolution would promise him less than he has.</summary>
    [Fact]
    public void AHeroWhoseRowHasChangedComesBackWithTheValuesOfNow()
    {
        (int, int) now;
        using (WorldRun first = new(File))
        {
            first.SignIn();
            var state = first.World.ResidentOf("me").State;
            now = (state.Cards[0].Life, state.Player.BattlePoint);
            // These additions are written when the run ends. The next run must work both values
            // out again, giving the earlier ones and not 70 and 7 more.
            state.Cards[0].Life += 70;
            state.Player.BattlePoint += 7;
        }

        using WorldRun second = new(File);
        second.SignIn();
        var later = second.World.ResidentOf("me").State;
        Assert.Equal(now, (later.Cards[0].Life, later.Player.BattlePoint));
    }

    [Fact]
    public void AResultThatComesAgainAfterARestartPaysNothingMore()
    {
        var uuid = "";
        var gold = Report(client =>
        {
            client.OnStartDungeon += (_, _, _, _, battle) => uuid = battle!.UUID;
            client.startDungeon(1001001, [1], "");
        });
        // The second call prepares nothing: uuid still holds the dungeon of the first run, so the
        // same result is sent to a restarted world. It is answered with gold again, yet the
        // player's total must stay the same.
        Assert.Equal(gold, Report(_ => { }));

        int Report(Action<Client> prepare)
        {
            using WorldRun run = new(File);
            var client = run.SignIn();
            prepare(client);
            // On the second call this holds at once, since uuid is shared by both.
            run.Until(() => uuid != "");
            var told = 0;
            client.OnFinishDungeon += (_, _, _, settlement) => told = settlement!.Gold;
            client.finishDungeon(true, 7, [], uuid, null);
            run.Until(() => told > 0);
            return run.World.ResidentOf("me").State.Player.Gold;
        }
    }

    /// <summary>Games that go on meanwhile call there again.</summary>
    [Fact]
    public async Task AWorldIsFoundWhereItWasUnlessSomebodyElseIsThere()
    {
        using WorldRun other = new();
        var first = await Start();
        Assert.Equal(first, await Start());
        using TcpListener game = new(IPAddress.Loopback, first.Game);
        using TcpListener web = new(IPAddress.Loopback, first.Web);
        // Only Start takes the ports. With both occupied, the next host on the same file has to
        // choose others.
        game.Start();
        web.Start();
        var moved = await Start();
        Assert.NotEqual(first.Game, moved.Game);
        Assert.NotEqual(first.Web, moved.Web);

        async Task<(int Game, int Web)> Start()
        {
            using WorldHost host = new(other.World.Content, File);
            return (await host.Ask(static world => world.Port), new Uri(host.WebAddress).Port);
        }
    }

    [Fact]
    public void AnAnswerWaitsUntilItIsKept()
    {
        using WorldRun run = new(File);
        var client = run.SignIn();
        string? order = null;
        client.OnIAPGetOrderSerial += (_, serial) => order = serial;
        var why = "";
        client.registerTextProtocol("S2C_Trouble", (_, words) => why = $"{words[0].mValue}");
        var pings = 0;
        client.OnServerTime += (_, _, _, _, _, _, _) => pings++;
        using SqliteConnection other = new($"Data Source={File};Pooling=False");
        other.Open();
        // An open transaction on a second connection holds SQLite's write lock, so the world can't
        // save until this block ends and rolls it back.
        using (other.BeginTransaction())
        {
            client.iapGetOrderSerial((int)PayType.PT_Internal, "vesmar.gems.60");
            // The order already exists in memory here, though the client must not hear of it
            // before it is on disk.
            run.Until(() => run.World.State.KeysOf<Order>().Any());
            run.Time.Advance(4);

            // Meanwhile the player reads why there is no answer, and the connection lives.
            run.Until(() => why.Contains("can't be saved") && pings > 0);
            Assert.Null(order);
        }
        // With the lock gone, saving succeeds and the held answer goes out.
        run.Until(() => order is not null);
        using var kept = other.CreateCommand();
        kept.CommandText = "SELECT count(*) FROM kept WHERE kind = 'Order'";
        Assert.Equal(1L, kept.ExecuteScalar());
    }

    /// <summary>A later version may keep more.</summary>
    [Fact]
    public void AWorldWithOneMoreColumnIsKeptTooUnlessThatMustBeFilled()
    {
        new WorldRun(File).Dispose();
        // A column that may be null does no harm to inserts that don't name it.
        OpenAndRun("ALTER TABLE kept ADD COLUMN time TEXT").Dispose();
        using (WorldRun run = new(File))
            run.SignIn();
        // SQLite can't add a NOT NULL column without a default to an existing table, so the table
        // is rebuilt and its rows copied with an empty time.
        OpenAndRun("ALTER TABLE kept RENAME TO old; CREATE TABLE kept (kind TEXT, key TEXT, text TEXT NOT NULL, time TEXT NOT NULL, PRIMARY KEY (kind, key)); INSERT INTO kept SELECT kind, key, text, '' FROM old").Dispose();
        Assert.Contains("newer version", Assert.Throws<WorldException>(() => new WorldRun(File)).Message);
    }

    [Fact]
    public void AWorldWhoseFolderIsDeletedIsWrittenAnew()
    {
        // Windows doesn't let a file be deleted while it is open in the usual way.
        if (OperatingSystem.IsWindows())
            return;
        using (WorldRun run = new(File))
        {
            run.SignIn("me");
            run.SignIn("you");
            Directory.Delete(Path.GetDirectoryName(File)!, recursive: true);
            // Only one player changes after the deletion, but both are expected later, so
            // unchanged rows must be written again too.
            run.World.ResidentOf("you").State.Player.Gold = 7;
            run.Once();
            Assert.Contains("running already", Assert.Throws<WorldException>(() => new WorldRun(File)).Message);
        }
        using WorldRun later = new(File);
        Assert.Equal((true, 7), (later.World.HasPlayer("me"), later.World.ResidentOf("you").State.Player.Gold));
    }

    [Fact]
    public void DaysThatWereKeptAsNumbersAreUnderstood()
    {
        using (WorldRun run = new(File))
            run.SignIn();
        OpenAndRun("""UPDATE kept SET text = '{"LastNumber":5,"FirstDay":739000,"EventDay":739001}' WHERE kind = 'WorldState'""").Dispose();
        // The day asked for below, 739001, lies between these two, so just one of them counts and
        // the result is 1, not 2.
        OpenAndRun("""UPDATE kept SET text = json_set(text, '$.Deeds.Days.Days', json('{"739000":1,"739002":1}')) WHERE kind = 'PlayerState'""").Dispose();
        using WorldRun later = new(File);
        Assert.Equal(DateOnly.FromDayNumber(739_001), later.World.State.Get<WorldState>().EventDay);
        Assert.Equal(1, later.World.ResidentOf("me").Done(Deed.Days, DateOnly.FromDayNumber(739_001).ToDateTime(default)));
    }

    [Fact]
    public void WhatTheTablesNoLongerKnowIsKept()
    {
        using (WorldRun first = new(File))
        {
            first.SignIn();
            first.World.ResidentOf("me").State.Items.Add(new Item(Item.Type.T_Material, 987654, 5, 900, 1, 2, 3, 0, 0, false));
        }
        // The first round shows that the unknown item is read, the second that it was also written
        // back.
        for (var run = 0; run < 2; run++)
        {
            using WorldRun later = new(File);
            later.SignIn();
            var kept = later.World.ResidentOf("me").State.Items.Find(item => item.Index == 900)!;
            Assert.Equal(((Item.Type.T_Material, 987654), 5, 2), (kept.Told, kept.Num, kept.EnchantLevel));
        }
    }

    [Fact]
    public void WhatHasNoWrittenFormKeepsNobodyElseFromBeingKept()
    {
        using (WorldRun first = new(File))
        {
            first.SignIn("me");
            first.SignIn("you");
            // NaN has no form in JSON, so this player can't be written while the other can.
            first.World.ResidentOf("me").State.Cards[0].MoveSpeed = float.NaN;
            first.World.ResidentOf("you").State.Player.Gold = 7;
            Assert.Contains("PlayerState me cannot be kept", Assert.Throws<InvalidOperationException>(first.Once).Message);
            // A proper number is put back before the run ends, so that the closing save can
            // succeed.
            first.World.ResidentOf("me").State.Cards[0].MoveSpeed = 5;
        }
        using WorldRun second = new(File);
        Assert.Equal((5, 7), (second.World.ResidentOf("me").State.Cards[0].MoveSpeed, second.World.ResidentOf("you").State.Player.Gold));
    }

    [Fact]
    public void AWorldOfEarlierDaysIsTakenOverOnce()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        var earlier = Path.ChangeExtension(File, ".json");
        System.IO.File.WriteAllText(earlier, """
            {
              "Accounts": [{ "Name": "you", "Salt": "", "PasswordHash": "" }, { "Name": "me", "Salt": "", "PasswordHash": "" }],
              "Players": { "me": { "Player": { "Name": "Ann", "Gold": 77 }, "Items": [{ "Index": 3, "Type": "T_Material", "ID": 30010, "Num": 4 }] } },
              "Orders": [{ "Serial": "order-1", "IsPaid": true }],
              "LastNumber": 41
            }
            """);
        // The first round reads the JSON, the second the database. Gold is raised after it is
        // read, so the rounds expect 77 and 78; taking the JSON over again would give 77 twice.
        for (var i = 0; i < 2; i++)
        {
            using WorldRun run = new(File);
            var me = run.World.ResidentOf("me");
            Assert.Equal(("Ann", 77 + i, 30010), (me.State.Player.Name, me.State.Player.Gold++, me.State.Items[0].ID));
            Assert.Equal((2, true), (run.World.Accounts.NumberOf("me"), run.World.State.Find<Order>("order-1")!.IsPaid));
            // Numbering goes on from 41 in hexadecimal: mail-2a in the first round, mail-2b in the
            // second.
            Assert.StartsWith($"mail-{42 + i:x}", run.World.NewUUID("mail"));
        }
        Assert.False(System.IO.File.Exists(earlier));
    }

    [Fact]
    public void TwoWorldsNeverShareAFile()
    {
        using (new WorldRun(File))
            Assert.Contains("running already", Assert.Throws<WorldException>(() => new WorldRun(File)).Message);
        // Once the first world is closed, the same file opens without complaint.
        new WorldRun(File).Dispose();
    }

    [Fact]
    public void ADamagedWorldIsLeftAloneAndNamed()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(File)!);
        System.IO.File.WriteAllText(File, "{ \"Players\": ");
        var problem = Assert.Throws<WorldException>(() => new WorldRun(File));
        Assert.Contains(File, problem.Message);
        // The refused file must keep its content byte for byte, so that it can still be rescued.
        Assert.Equal("{ \"Players\": ", System.IO.File.ReadAllText(File));
    }

    [Fact]
    public void AWorldThatIsOnlyOutOfReachIsNotCalledDamaged()
    {
        using (WorldRun first = new(File))
            first.SignIn();
        // The returned connection stays open and keeps its exclusive lock for the whole assertion.
        // That must be reported as a file in use, not as damage.
        using (OpenAndRun("PRAGMA locking_mode = EXCLUSIVE; BEGIN EXCLUSIVE"))
            Assert.Contains("no other program", Assert.Throws<WorldException>(() => new WorldRun(File)).Message);
        using WorldRun later = new(File);
        Assert.True(later.World.HasPlayer("me"));
    }

    [Fact]
    public void AWorldOfANewerGameIsNotThrownAway()
    {
        using (WorldRun first = new(File))
        {
            first.SignIn();
            // Counting a deed puts its name into the saved text, which the SQL then turns into a
            // name this game doesn't know.
            first.World.ResidentOf("me").Count(Deed.Stages);
        }
        OpenAndRun("UPDATE kept SET text = replace(text, '\"Stages\"', '\"Voyages\"')").Dispose();
        Assert.Contains("newer version", Assert.Throws<WorldException>(() => new WorldRun(File)).Message);
    }

    [Fact]
    public void WhoHasAWorldAtHomeFindsTheirOwnTimeThere()
    {
        WorldClock clock = new(new ClientCore.Tests.ManualTime(), TimeZoneInfo.CreateCustomTimeZone("home", TimeSpan.FromHours(2), "home", "home"));
        // At two hours ahead, hour 1 on 1 January is hour 23 of 31 December in UTC, so the date
        // must follow the home zone as well.
        Assert.Equal((new DateOnly(2027, 1, 1), 1), (clock.Today, clock.Now.Hour));
    }

    /// <summary>
    /// Puts a player into one comparable string by letting the player, cards and items write
    /// themselves to a wire. List order counts, so a reordered bag would differ too.
    /// </summary>
    private static string Describe(Resident player)
    {
        Wire w = new();
        player.State.Player.Sync(w);
        player.State.Cards.ForEach(card => card.Sync(w));
        player.State.Items.ForEach(item => item.Sync(w));
        return $"{Convert.ToHexString(w.Written)} {string.Join(' ', player.State.Claimed)} {string.Join(' ', player.State.Formations[0])}";
    }

    /// <summary>Does something to the saved world behind the game's back.</summary>
    private SqliteConnection OpenAndRun(string sql)
    {
        // Without pooling, disposing the connection really closes the file, and no idle handle
        // blocks the next world.
        SqliteConnection connection = new($"Data Source={File};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
        // Handed back open, so the caller decides how long its locks last and must dispose it.
        return connection;
    }
}
