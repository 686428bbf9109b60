namespace Game;

/// <summary>What the battle for a mine is told of its units.</summary>
public interface IRobManager
{
    /// <summary>The player's units by the ids of their scene objects.</summary>
    IDictionary<int, ActorBase> mSelfDict { get; }

    void onActorCreated(ActorBase? actor);

    /// <summary>The player gives up.</summary>
    void ExitFight();
}
