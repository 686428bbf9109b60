using System.Numerics;
using ClientCore;

namespace Game;

/// <summary>What the battle screen asks and tells a battle on the battle server.</summary>
public interface IBattleManager
{
    /// <summary>The connection to the battle server; none without a battle.</summary>
    BattleClient? battleClient { get; }

    /// <summary>None until the server has told it.</summary>
    BattleGame.GameInfo? battleGameInfo { get; }

    /// <summary>The index of the unit that the player steers.</summary>
    int CurActorIndex { get; }

    /// <summary>All units by their indexes.</summary>
    IReadOnlyDictionary<int, ActorBase> AllActors { get; }

    /// <summary>What happens to units at this moment is the server's word.</summary>
    bool IsTelling { get; }

    /// <summary>The steered unit has rested from its last attack.</summary>
    bool MayAttack { get; }

    /// <inheritdoc cref="NavArrow.Way"/>
    Vector3? Way { get; }

    /// <summary>The steered unit is on the way to a point.</summary>
    void Walk(Vector3 goal);

    /// <summary>The steered unit stands still.</summary>
    void Halt();

    /// <summary>Lets the steered unit attack with 1, heal itself with 5, or cast the skill of another key.</summary>
    void Cast(int key);

    /// <summary>Places a unit where the server has it, unless something stands in its way. It looks where it looked.</summary>
    void SetPvPActorPos(ActorBase actor, float x, float y, float z, float oriX, float oriY, float oriZ);

    /// <summary>Ends the connection and leads back to the city.</summary>
    void onBattleEnd();
}
