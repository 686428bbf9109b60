using ClientCore;

namespace Game;

/// <summary>A battle between players that the lobby arranges, with one hero.</summary>
public class LobbyErrand : Errand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_PvPBattle;

    public override TeamPage TeamPage { get; } = new(1);

    public override Request TeamQuestion => new C2S_GetMainTeam();

    public override void Take(Client client, IReadOnlyList<Card> team)
    {
        Remember(team);
        (UIManager.Instance.getUI("PvPBattleUI") as IPvPLobby)?.setFightHero(Indexes(team), [.. team.Select(static hero => hero.Level)]);
    }
}
