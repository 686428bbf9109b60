/*
 * Sets the terms of an arena attack and passes the chosen team to ArenaManager, together with the
 * index held in Global.arenaIndex. Most members only answer questions about the battle. Take is
 * the exception, as it may stop to ask the player first.
 */
using ClientCore;

namespace Game;

/// <summary>An attack on another player's team in the arena. All heroes fight by themselves.</summary>
public class ArenaErrand : StoredTeamErrand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_ArenaAttack;

    public override TeamPage TeamPage { get; } = new() { NeedsLeader = false };

    public override MapType Map => MapType.MT_Arena;

    public override MapType Screen => MapType.MT_Arena;

    public override string Home => "ArenaUI";

    public override int Places => 6;

    public override bool HasReserves => true;

    public override bool IsWatched => true;

    public override bool CountsReserves => true;

    protected override string TeamFile => "_LocalArenaTeam.txt";

    public override void Start(Client client, List<int> team) => ArenaManager.Instance.onArenaStart(Global.arenaIndex, team);

    /// <summary>
    /// A short team reaches the base method only from the callback of the question, so this can
    /// return before anything was taken.
    /// </summary>
    public override void Take(Client client, IReadOnlyList<Card> team)
    {
        if (team.Count == TeamPage.Places)
            base.Take(client, team);
        else
            Message.Instance.Ask(
                $"Your battle formation has fewer than {TeamPage.Places} heroes. Are you sure you want to continue?", () => base.Take(client, team));
    }
}
