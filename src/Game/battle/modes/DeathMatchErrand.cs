namespace Game;

/// <summary>A battle between players that lasts until all five heroes of one of them have fallen.</summary>
public sealed class DeathMatchErrand : LobbyErrand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_PvPBattleDeathMatch;

    public override TeamPage TeamPage { get; } = new(5, Middle: "Choose your hero")
    {
        TooFew = "You need at least 5 heroes in your team to participate. Please add more heroes to continue.",
    };

    protected override string TeamFile => "_LocalDeathMatchTeam.txt";
}
