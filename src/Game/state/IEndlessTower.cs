namespace Game;

/// <summary>What a floor of the endless tower reports, where heroes keep their wounds.</summary>
public interface IEndlessTower
{
    /// <summary>The floor that is fought on; none before the server has told it.</summary>
    int? CurrentStage { get; }

    /// <summary>The highest floor that the player can skip to.</summary>
    int GetJumpHighestFloor();

    /// <summary>What that costs in gems.</summary>
    int GetJumpCostGem();

    /// <summary>Wins this floor and all up to the highest one.</summary>
    void JumpToHighestFloor();

    void ChangeTeamHp(int cardID, int life);

    /// <summary>The floor is decided.</summary>
    void FinishFight(bool biswin);

    /// <summary>The player leaves the floor.</summary>
    void EndEndlessTower();
}
