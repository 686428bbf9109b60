namespace Game;

/// <summary>What the lobby of battles between players gets from the windows where teams are chosen.</summary>
public interface IPvPLobby
{
    /// <summary>The heroes for the battle that is being prepared, and their levels.</summary>
    void setFightHero(List<int> heroesIdxList, List<int> heroesLevelList);

    /// <summary>Opens a single-lane battle with these heroes.</summary>
    void SingleLineCreatTeam(List<int> heroesIdxList);
}
