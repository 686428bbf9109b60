namespace Game;

/// <summary>What the scripted first battle is told of its units.</summary>
public interface IGuideFight
{
    /// <summary>How far the fight against its boss has come, from 0 on.</summary>
    int mBossStage { get; }

    /// <summary>The step that the lesson has come to.</summary>
    int stepCount { get; }

    /// <summary>What the lesson waits for has happened.</summary>
    void TryCompleteStep();

    void onActorCreated(ActorBase? actor);

    void onFriendActorCreated(ActorBase? actor);

    /// <summary>Ends the battle before its time.</summary>
    void CloseFight();
}
