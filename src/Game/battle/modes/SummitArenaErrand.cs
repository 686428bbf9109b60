namespace Game;

/// <summary>An attack in the summit arena, which takes three rounds.</summary>
public sealed class SummitArenaErrand : Errand
{
    public override MapType Map => MapType.MT_SummitArena;

    public override MapType Screen => MapType.MT_SummitArena;

    public override bool HasConditions => false;

    public override bool CountsBothSides => true;

    public override bool HasRounds => true;

    public override string HeroAI => "AIHeroArena";

    public override void GiveUp() => Battle.Current?.Arena?.onClickExitSummitArena();

    public override void OnReconnected() => Battle.Current?.Arena?.checkSummitArenaOver();
}
