namespace Game;

/// <summary>An attack in the summit arena, which takes three rounds.</summary>
public sealed class SummitArenaErrand : StoredTeamErrand
{
    public override MapType Map => MapType.MT_SummitArena;

    public override MapType Screen => MapType.MT_SummitArena;

    public override bool HasRounds => true;
}
