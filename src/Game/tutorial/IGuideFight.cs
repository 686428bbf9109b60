namespace Game;

/// <summary>What the scripted first battle is told of its units.</summary>
public interface IGuideFight
{
    void onActorCreated(ActorBase? actor);

    void onFriendActorCreated(ActorBase? actor);

    /// <summary>Ends the battle before its time.</summary>
    void CloseFight();
}
