/*
 * Carries out text commands that change the world's state, its clock, its connections or a battle.
 * Run splits off the first word, picks the player, looks the word up in all and calls its handler
 * with the rest of the text; what a handler throws becomes the answer, together with the command's
 * help. Handlers share two fields: answer, which a handler may replace, and fight, which Fight
 * sets and the event and cut commands use, so a battle must be opened before those two.
 */
using System.Globalization;
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>
/// Brings about by a word what would take an evening to happen: <c>grant 0,500</c>, <c>drop</c>, <c>level 20</c>. They
/// concern the player who is signed in; <c>as NAME …</c> names another account.
/// </summary>
public sealed class Commands
{
    private readonly World world;
    private readonly SortedDictionary<string, (string Help, Action<Resident, string> Run)> all;
    private string answer = "";
    /// <summary>
    /// The battle opened last, 0 until there is one. Fight ends it before opening another.
    /// </summary>
    private int fight;

    internal Commands(World world)
    {
        this.world = world;
        all = new()
        {
            ["push"] = ("S2C_NAME {JSON} – sends any notice or reply", Push),
            ["fail"] = ("C2S_NAME CODE [TIMES] – refuses the next requests of a kind", Fail),
            ["delay"] = ("SECONDS – answers later; 0 answers at once again", (_, text) => world.Delay = Seconds(text)),
            ["drop"] = ("ends the player's connection", (player, _) => player.Session?.Drop()),
            ["lose"] = ("C2S_NAME – ends it behind the next request of that kind, whose answer is lost", (_, text) => world.Losses.Add(Enum.Parse<C2SProtocol>(text))),
            ["pings"] = ("on|off – without pings the client reconnects", (_, text) => world.SendsPings = text != "off"),
            ["grant"] = ("REWARDS – as the tables write them: 0,500;8,5,30010,2", (player, text) => player.Grant(Rewards(text))),
            ["level"] = ("N – the player's level", SetLevel),
            ["guide"] = ("STEP – where the tutorial stands; 0 begins it, 14 leaves the lessons, 1000 ends it; sign in again to see it", SetGuide),
            ["later"] = ("SECONDS – sets the clock forward", (_, text) => world.Clock.Ahead += Seconds(text)),
            ["next-day"] = ("sets the clock to the next morning", (_, _) => world.Clock.Ahead += MorningOf(world.Clock.Now.Date.AddDays(1))),
            ["until"] = ("EVENT – sets the clock to the morning on which an event begins next", (_, text) => GoTo(text)),
            ["seed"] = ("N – makes what follows repeatable", (_, text) => world.Random = new Random(int.Parse(text, CultureInfo.InvariantCulture))),
            ["set"] = ("KEY VALUE – a wish that a feature looks for, such as the next draw", SetWish),
            ["state"] = ("campaign|new|full – another life; sign in again to see it", StartLife),
            ["reset"] = ("forgets the player; sign in again to begin anew", Reset),
            ["letters"] = ("sends letters of every kind", SendLetters),
            ["show"] = ("shows all that is kept of the player", (player, _) => answer = JsonSerializer.Serialize(player.Seen, StateForm.Readable)),
            ["fight"] = ("solo|deathmatch|tower|singletower|siege|boss [MAP] – a battle at once against whoever else is signed in, or a resident", Fight),
            ["event"] = ("S2C_NAME {JSON} – has the battle server tell anything to everybody in that battle", TellBattle),
            ["cut"] = ("ends the connections of that battle, as a bad network does", (_, _) => world.Battleground.Cut(fight)),
            ["open"] = ("WINDOW – opens any window from the city", OpenWindow)
        };
    }

    /// <summary>Carries out a command and says what came of it.</summary>
    public string Run(string text)
    {
        // Somebody with a session, those who are present first; null when nobody has one.
        var player = world.Residents.OrderByDescending(known => known.IsPresent).FirstOrDefault(known => known.Session is not null);
        (var name, var rest) = Split(text);
        // In "as bob level 20" the first split leaves "bob level 20", and two more give the
        // account, the command and its text.
        if (name == "as")
        {
            (var account, rest) = Split(rest);
            player = world.ResidentOf(account);
            (name, rest) = Split(rest);
        }
        // An empty or unknown word gets the list of commands, even when nobody is signed in.
        if (!all.TryGetValue(name, out var command))
            return string.Join('\n', all.Select(entry => $"{entry.Key} {entry.Value.Help}"));
        if (player is null)
            return "Nobody is signed in.";
        try
        {
            // Set before the call, so that only a handler that assigns it answers anything else.
            answer = "ok";
            command.Run(player, rest);
            return answer;
        }
        catch (Exception e)
        {
            // Handlers parse without checks of their own and rely on this. What they changed
            // before the exception stays changed.
            return $"{e.Message}\n{name} {command.Help}";
        }
    }

    private static void Push(Resident player, string text)
    {
        (var name, var fields) = Split(text);
        // The message is created only to learn its class, which the JSON is then read into;
        // without JSON the fields keep their defaults.
        var message = Messages.Replies.Create(Enum.Parse<S2CProtocol>(name))?.GetType() ?? throw new ArgumentException($"There is no {name}.");
        player.Push((Reply)JsonSerializer.Deserialize(fields == "" ? "{}" : fields, message, WorldContent.Form)!);
    }

    private void Fail(Resident player, string text)
    {
        // A code of 7 followed by 3 refuses three requests; without the last word it is one. A new
        // entry replaces the one for the same kind.
        var words = text.Split(' ');
        var times = words.Length > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : 1;
        world.Failures[Enum.Parse<C2SProtocol>(words[0])] = (int.Parse(words[1], CultureInfo.InvariantCulture), times);
    }

    private void SetLevel(Resident player, string text)
    {
        var me = player.State.Player;
        // Set first, since both maxima below are calculated from it. A number out of range moves
        // to the nearest end: 0 becomes 1.
        me.Level = Math.Clamp(int.Parse(text, CultureInfo.InvariantCulture), 1, me.MaxLevel);
        me.MaxExperience = world.Levels.PlayerExperience(me.Level);
        me.MaxVitality = Player.MaxVitalityAt(me.Level);
        me.Experience = 0;
        player.Push(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_Experience, Value = me.MaxExperience });
        player.Push(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_Level, AbsValue = me.Level });
    }

    private static void SetGuide(Resident player, string text)
    {
        var step = int.Parse(text, CultureInfo.InvariantCulture);
        player.State.Guide = World.GuideAt(step);
        // Taken off first, so that going back to a step below TaughtAll clears it.
        player.State.Features.Remove(GameFeature.GF_NoGuide);
        if (step >= World.TaughtAll)
            player.State.Features.Add(GameFeature.GF_NoGuide);
        // Comes last: it throws for a player who is away, but the step is kept by then.
        Say(player, "S2C_ForgetGuide");
    }

    private void StartLife(Resident player, string life)
    {
        world.Begin(player, player.Account, life);
        if (player.State.Guide[0] == 0)
            Say(player, "S2C_ForgetGuide");
    }

    private void Reset(Resident player, string text)
    {
        world.Forget(player);
        Say(player, "S2C_ForgetGuide");
    }

    /// <summary>News, a present, and a pile of them.</summary>
    private static void SendLetters(Resident player, string text)
    {
        var letters = player.Feature<Letters>();
        letters.Deliver("News from the harbour", "The lamps are lit again along the quay.\n\nCome and see them before the fog does.", []);
        letters.Deliver("A small thank-you", "You left the road safer than you found it.", Rewards("0,5000;1,50"));
        letters.Deliver("From everybody at the market", "Each of us put something in. Mind your back when you lift it!",
            Rewards("0,20000;1,100;8,5,30010,5;8,6,1001001,10;8,8,2001004,1;8,9,2001004,1;8,0,1001001,1"));
    }

    private void GoTo(string name)
    {
        var script = world.Content.All<EventScript>("events").First(known => known.Name == name);
        var now = world.Clock.Now.DateTime;
        // While the event is open the search starts from its end, to find the next run and not
        // this one. The clock lands at 6:00: from 10:00 on the 3rd to an event that begins at
        // midnight on the 5th, it moves 44 hours.
        world.Clock.Ahead += MorningOf(script.BeginAt(script.IsOpenAt(now) ? script.EndAt(now) : now));
    }

    private void SetWish(Resident player, string text)
    {
        (var key, var value) = Split(text);
        world.Wishes[key] = value;
    }

    /// <summary>Skips the lobby: the player against somebody else who is here, or else a resident of the same strength.</summary>
    private void Fight(Resident player, string text)
    {
        (var name, var map) = Split(text);
        // Case does not matter, so "tower" gives GT_Tower, and no name at all gives GT_Solo.
        var kind = Enum.Parse<BattleGame.GameType>("GT_" + (name == "" ? "Solo" : name), ignoreCase: true);
        (var heroes, var usualMap) = kind switch
        {
            BattleGame.GameType.GT_DeathMatch => (5, 13),
            BattleGame.GameType.GT_SingleTower => (6, 8),
            BattleGame.GameType.GT_Tower => (1, 8),
            _ => (1, 13)
        };
        // In these two kinds all fighters stand on one side; in the others each has a side of
        // their own.
        var isTogether = kind is BattleGame.GameType.GT_Siege or BattleGame.GameType.GT_Boss;
        FightGame.GameInfo game = new()
        {
            GameType = kind,
            MapID = map == "" ? usualMap : int.Parse(map, CultureInfo.InvariantCulture),
            MaxFighterPerSide = isTogether ? 2 : 1,
            MaxHeroPerFighter = heroes,
            MaxSide = 2
        };
        // At most two, the player first. The loops below pair players and fighters by index, so
        // both lists must keep this order.
        List<Resident> players = [player, .. world.Residents.Where(other => other != player && other.IsPresent).Take(1)];
        List<BattlePlayer> fighters = [.. players.Select(Describe)];
        if (fighters.Count == 1)
        {
            var strength = fighters[0].Team.Average(Prowess.Of);
            // The resident whose average is nearest: for a strength of 1000, averages of 900 and
            // 1060 give the second. Only as many heroes count as the kind allows.
            var foe = world.Neighbours.All.MinBy(neighbour => Math.Abs(neighbour.Heroes.Take(heroes).Average(Prowess.Of) - strength))!;
            fighters.Add(new BattlePlayer(foe.UUID, foe.Name, foe.Level, [.. foe.Heroes.Take(heroes)], IsResident: true));
        }
        // No side has the number -1, so nobody wins the battle that is broken off.
        world.Battleground.End(fight, winner: -1);
        // Declared ahead because the callback captures it. The callback compares it with fight, so
        // that the outcome of a battle is dropped once a newer one has taken its place.
        var number = 0;
        fight = number = world.Battleground.Open(new BattleOrder(game, isTogether ? [fighters] : [[fighters[0]], [fighters[1]]]) { Quarry = QuarryOf(kind) }, outcome =>
        {
            if (number != fight)
                return;
            for (var i = 0; i < players.Count; i++)
            {
                // Those who fight together share side 0; otherwise the index is also the side.
                var side = isTogether ? 0 : i;
                players[i].Push(new S2C_FG_NotifyGameFinished { Result = { Win = outcome.Winner == side, PlayerRecords = [.. outcome.SeenFrom(side).Players] } });
            }
        });
        // Counts players, not fighters, whose list may end with a resident who is not among the
        // players.
        for (var i = 0; i < players.Count; i++)
            players[i].Push(new S2C_FG_NotifyQueuingFinished { Ok = true, GameIndex = fighters[i].Key, Hostname = world.Battleground.Host, Hostport = world.Battleground.Port });

        LobbyRules.Quarry? QuarryOf(BattleGame.GameType type) => world.Lobby.Rules?.Games.Find(known => known.Type == type)?.Quarry;

        // Takes the strongest cards by BattlePoint, up to five in a death match.
        BattlePlayer Describe(Resident who) => new(who.Seen.Player.UUID, who.Seen.Player.Name, who.Seen.Player.Level,
            [.. who.Seen.Cards.OrderByDescending(static card => card.BattlePoint).Take(heroes)], IsResident: false);
    }

    private void TellBattle(Resident player, string text)
    {
        (var name, var fields) = Split(text);
        // Works like Push, but looks the name up among the battle messages and sends to the battle
        // in fight.
        var message = BattleMessages.Replies.Create(Enum.Parse<BS2CProtocol>(name))?.GetType() ?? throw new ArgumentException($"There is no {name}.");
        world.Battleground.Tell(fight, (BattleReply)JsonSerializer.Deserialize(fields == "" ? "{}" : fields, message, WorldContent.Form)!);
    }

    private static void OpenWindow(Resident player, string window) => Say(player, "S2C_OpenUI", window);

    private static void Say(Resident player, string name, params string[] words)
    {
        if (!player.IsPresent)
            throw new InvalidOperationException($"{player.Account} is away, and the game there does not hear of it.");
        TextProtocol message = new(name);
        foreach (var word in words)
            message.push(word);
        player.Push(new S2C_TextProtocol { Data = message });
    }

    /// <summary>The time until then.</summary>
    private TimeSpan MorningOf(DateTime day) => day.AddHours(6) - world.Clock.Now.DateTime;

    /// <summary>
    /// Takes fractions with a point, whatever the machine's language: 1.5 is one and a half
    /// seconds.
    /// </summary>
    private static TimeSpan Seconds(string text) => TimeSpan.FromSeconds(double.Parse(text, CultureInfo.InvariantCulture));

    /// <summary>
    /// An empty list counts as an error, so that a mistyped reward is not answered with "ok".
    /// </summary>
    private static List<Reward> Rewards(string text) =>
        Reward.ParseList(text) is { Count: > 0 } rewards ? [.. rewards] : throw new FormatException($"\"{text}\" is no list of rewards.");

    private static (string Word, string Others) Split(string text)
    {
        // "grant 0,500" gives "grant" and "0,500"; an empty text gives two empty words, never
        // null.
        var parts = text.Trim().Split(' ', 2);
        return (parts[0], parts.Length > 1 ? parts[1].Trim() : "");
    }
}
