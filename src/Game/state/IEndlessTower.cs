namespace Game;

/// <summary>What a floor of the endless tower reports, where heroes keep their wounds.</summary>
public interface IEndlessTower
{
    /// <summary>The floor that is fought on; none before the server has told it.</summary>
    int? CurrentStage { get; }

    void ChangeTeamHp(int cardID, int life);

    /// <summary>The floor is decided.</summary>
    void FinishFight(bool biswin);

    /// <summary>The player leaves the floor.</summary>
    void EndEndlessTower();
}
