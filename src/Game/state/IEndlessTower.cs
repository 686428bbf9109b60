namespace Game;

/// <summary>What heroes report on a floor of the endless tower, where they keep their wounds.</summary>
public interface IEndlessTower
{
    void ChangeTeamHp(int cardID, int life);
}
