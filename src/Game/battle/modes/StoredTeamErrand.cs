namespace Game;

/// <summary>A fight against a team that another player has left behind.</summary>
public abstract class StoredTeamErrand : Errand
{
    public override bool HasConditions => false;

    public override bool CountsBothSides => true;

    public override string HeroAI => "AIHeroArena";

    public override void GiveUp() => Battle.Current?.TeamFight?.GiveUp();

    public override void OnReconnected() => Battle.Current?.TeamFight?.CheckOver();
}
