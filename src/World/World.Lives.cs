using ClientCore;

namespace World;

public partial class World
{
    private const int Formations = 4;

    /// <summary>The step of whoever has nothing more to learn.</summary>
    internal const int TaughtAll = 1000;

    private const int Tutorials = 34;

    /// <summary>Gives a player a life of their own, in place of any they had.</summary>
    /// <param name="life">The name of a file in <c>states</c>.</param>
    public void Begin(Resident player, string name, string life)
    {
        var start = Content.Get<StartState>($"states/{life}");
        var index = Residents.Max(known => known.Seen.Player.Index) + 1;
        PlayerState now = new();
        now.Player = new Player
        {
            Index = index,
            UUID = NewUUID("player"),
            Name = name,
            Level = start.Level,
            MaxLevel = Levels.MaxLevel,
            MaxExperience = Levels.PlayerExperience(start.Level),
            Vitality = Player.MaxVitalityAt(start.Level),
            MaxVitality = Player.MaxVitalityAt(start.Level),
            VipLevel = start.VipLevel,
            HeadIconID = start.HeadIcon
        };
        now.Features = [.. start.Features];
        now.Guide = GuideAt(start.GuideStep);
        now.VitalitySince = now.LastHere = Clock.Now;
        now.Today = Clock.Today;
        foreach (var dungeon in start.Cleared)
            now.Stars[dungeon] = 7;

        var session = player.Session;
        player.Session = null;
        player.Become(now);
        for (var i = 0; i < Formations; i++)
            now.Formations.Add([.. Enumerable.Range(0, PlayerState.TeamSize).Select(slot => start.Places.IndexOf(slot) is >= 0 and int hero && hero < start.Heroes.Count ? hero + 1 : -1)]);
        foreach (var hero in start.Heroes)
            player.AddCard(hero, start.HeroLevel);
        player.Grant(start.Rewards);
        player.Recover();
        player.Team.ForEach(player.Feature<Wardrobe>().Dress);
        if (start.Welcome.Count > 0)
            player.Feature<Letters>().Deliver("Welcome to Vesmar", "The harbour is yours to explore. Take this for the road.", start.Welcome);
        player.Session = session;
    }

    /// <summary>The tutorials' progress: two steps, then one flag a tutorial.</summary>
    internal static List<int> GuideAt(int step) => [step, step, .. Enumerable.Repeat(step >= TaughtAll ? 1 : 0, Tutorials)];

    /// <summary>Leaves the account without a player; the next sign-in begins anew.</summary>
    internal void Forget(Resident player) => player.Become(new PlayerState());

    /// <summary>Private words find their way by the name, so nobody has another one's.</summary>
    public bool IsNameTaken(string name) => Residents.Select(static player => player.Seen.Player.Name)
        .Concat(Neighbours.All.Select(static neighbour => neighbour.Name)).Contains(name, StringComparer.OrdinalIgnoreCase);

    /// <summary>Whether an account has a player here.</summary>
    public bool HasPlayer(string account) => NameOf(account).Length > 0;

    /// <summary>Whom an account plays here; empty for nobody.</summary>
    public string NameOf(string account) => residents.TryGetValue(account, out var player) ? player.Seen.Player.Name : "";
}
