using ClientCore;

namespace Game;

/// <summary>What the battle screen asks and tells a battle on the battle server.</summary>
public interface IBattleManager
{
    /// <summary>None until the server has told it.</summary>
    BattleGame.GameInfo? battleGameInfo { get; }

    /// <summary>The index of the unit that the player steers.</summary>
    int CurActorIndex { get; }

    /// <summary>All units by their indexes.</summary>
    IDictionary<int, ActorBase> AllActors { get; }

    /// <summary>Places a unit where the server has it, with its face towards the second point.</summary>
    void SetPvPActorPos(ActorBase actor, float x, float y, float z, float oriX, float oriY, float oriZ);

    /// <summary>Ends the connection and leads back to the city.</summary>
    void onBattleEnd();
}
