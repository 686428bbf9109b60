using ClientCore;

namespace World;

public partial class World
{
    private const int Formations = 4;

    /// <summary>Gives a player a life of their own, in place of any they had.</summary>
    /// <param name="life">The name of a file in <c>states</c>.</param>
    public void Begin(Resident player, string name, string life)
    {
        StartState start = Content.Get<StartState>($"states/{life}");
        PlayerState now = state.Players[player.Account] = new PlayerState();
        now.Player = new Player
        {
            Index = state.Players.Count,
            UUID = NewUUID("player"),
            Name = name,
            Level = start.Level,
            MaxLevel = Levels.MaxLevel,
            MaxExperience = Levels.PlayerExperience(start.Level),
            Vitality = Levels.MaxVitality(start.Level),
            MaxVitality = Levels.MaxVitality(start.Level),
            VipLevel = start.VipLevel,
            HeadIconID = start.HeadIcon
        };
        now.Features = [.. start.Features];
        now.Guide = [.. Enumerable.Repeat(start.GuideStep, 2), .. Enumerable.Repeat(start.GuideStep > 0 ? 1 : 0, 34)];
        now.VitalitySince = Clock.Now;
        now.Today = DateOnly.FromDateTime(Clock.Now.DateTime);
        foreach (int dungeon in start.Cleared)
            now.Stars[dungeon] = 7;

        Session? session = player.Session;
        player.Session = null;
        player.Become(now);
        foreach (int hero in start.Heroes)
            player.AddCard(hero, start.HeroLevel);
        for (int i = 0; i < Formations; i++)
            now.Formations.Add([.. Enumerable.Range(0, PlayerState.TeamSize).Select(slot => slot < Math.Min(3, now.Cards.Count) ? slot + 1 : -1)]);
        player.Grant(start.Rewards);
        player.RefreshBattlePoint();
        player.Session = session;
    }
    public bool IsNameTaken(string name) =>
        state.Players.Values.Any(player => string.Equals(player.Player.Name, name, StringComparison.OrdinalIgnoreCase));

    /// <summary>Whether an account has a player here.</summary>
    public bool HasPlayer(string account) => state.Players.TryGetValue(account, out PlayerState? known) && known.Player.Name != "";
}
