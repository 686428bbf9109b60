namespace Game;

/// <summary>How far a battle is.</summary>
public enum DungeonState
{
    DS_Enter = 0,

    /// <summary>The heroes are there; the fight is about to begin.</summary>
    DS_Prepare = 1,
    DS_Start = 2,

    /// <summary>The result is on its way or shown. The same between two battles.</summary>
    DS_End = 3,
    DS_WaitServerBackInfo = 4,

    /// <summary>Between the rounds of a summit arena.</summary>
    DS_WaitRound = 5,
}
