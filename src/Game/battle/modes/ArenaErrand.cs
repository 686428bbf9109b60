using ClientCore;

namespace Game;

/// <summary>An attack on another player's team in the arena. All heroes fight by themselves.</summary>
public sealed class ArenaErrand : StoredTeamErrand
{
    public override MapType Map => MapType.MT_Arena;

    public override MapType Screen => MapType.MT_Arena;

    public override string Home => "ArenaUI";

    public override int Places => 6;

    public override bool HasReserves => true;

    public override bool IsWatched => true;

    public override void Start(Client client, List<int> team) => ArenaManager.Instance.onArenaStart(Global.arenaIndex, team);
}
