using ClientCore;

namespace Game;

/// <summary>The heroes who keep the player's place in the arena.</summary>
public sealed class ArenaDefenceErrand : Errand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_ArenaDefence;

    public override TeamPage TeamPage { get; } = new(6, "Save") { NeedsLeader = false };

    public override IEnumerable<int>? LastTeam => Global.arenaTeam?.Cards.Select(static hero => hero.ID);

    public override void Start(Client client, List<int> team) => client.setArenaTeam(team);
}
