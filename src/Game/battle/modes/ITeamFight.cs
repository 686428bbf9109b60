namespace Game;

/// <summary>What a fight against a stored team is told of its units.</summary>
public interface ITeamFight
{
    /// <summary>The player's units by the ids of their scene objects.</summary>
    IDictionary<int, ActorBase> mSelfDict { get; }

    /// <summary>The other side's units by the ids of their scene objects.</summary>
    IDictionary<int, ActorBase> mEnemyDict { get; }

    /// <summary>One of the player's heroes has come, or could not.</summary>
    void onActorCreated(ActorBase? actor);

    /// <summary>A hero has come for one that fell, or could not.</summary>
    /// <param name="oldName">The name of the one that fell.</param>
    void onBackupCreated(ActorBase? actor, string oldName);

    /// <summary>The same on the other side.</summary>
    void onEnemyBackupCreated(ActorBase? actor);

    /// <summary>Decides what may have been missed while the connection was lost.</summary>
    void CheckOver();

    /// <summary>The player gives up.</summary>
    void GiveUp();
}
