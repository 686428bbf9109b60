namespace Game;

/// <summary>What an arena battle is told of its units.</summary>
public interface IArenaManager
{
    /// <summary>The player's units by the ids of their scene objects.</summary>
    IDictionary<int, ActorBase> mSelfDict { get; }

    /// <summary>The other side's units by the ids of their scene objects.</summary>
    IDictionary<int, ActorBase> mEnemyDict { get; }

    void onActorCreated(ActorBase? actor);

    void onSummitActorCreated(ActorBase? actor);

    void onSummitActorBackupCreated(ActorBase? actor, string oldName);

    void onSummitEnemyBackupCreated(ActorBase? actor);

    /// <summary>Decides the fight after a lost connection, if it was over meanwhile.</summary>
    void checkArenaOver();

    /// <inheritdoc cref="checkArenaOver"/>
    void checkSummitArenaOver();

    /// <summary>The player gives up.</summary>
    void OnClickExitArena();

    /// <inheritdoc cref="OnClickExitArena"/>
    void onClickExitSummitArena();

    /// <summary>The result of the summit arena was seen.</summary>
    void onLeaveSummitArena();
}
