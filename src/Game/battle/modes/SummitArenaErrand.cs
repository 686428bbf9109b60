namespace Game;

/// <summary>An attack in the summit arena, which takes up to three rounds. All heroes fight by themselves.</summary>
public sealed class SummitArenaErrand : StoredTeamErrand
{
    public override MapType Map => MapType.MT_SummitArena;

    public override MapType Screen => MapType.MT_SummitArena;

    public override string Home => "FeedingGroundBattleUI";

    public override bool IsWatched => true;

    public override bool HasRounds => true;
}
