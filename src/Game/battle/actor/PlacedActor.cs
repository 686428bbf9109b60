namespace Game;

/// <summary>
/// A unit as it stands now. Routines, projectiles and lists that remember a unit for longer keep this: it reads none
/// once the unit went back to its pool, even when the same object fights again.
/// </summary>
public readonly record struct PlacedActor
{
    private readonly ActorBase? actor;
    private readonly int placement;

    public PlacedActor(ActorBase? actor)
    {
        this.actor = actor;
        placement = actor?.PlacementNumber ?? 0;
    }

    public ActorBase? Actor => actor is { IsDestroyed: false } && actor.PlacementNumber == placement ? actor : null;
}
