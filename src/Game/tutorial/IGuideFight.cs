namespace Game;

/// <summary>What the scripted first battle is told of its units.</summary>
public interface IGuideFight
{
    /// <summary>How far the fight against its boss has come, from 0 on.</summary>
    int mBossStage { get; }

    /// <summary>Something has happened that the lesson may wait for.</summary>
    void TryCompleteStep(GuideFightEvent happened);

    void onActorCreated(ActorBase? actor);

    void onFriendActorCreated(ActorBase? actor);

    /// <summary>Ends the battle before its time.</summary>
    void CloseFight();

    /// <summary>Leads on to where the player gets a name.</summary>
    void Leave();
}
