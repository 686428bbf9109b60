namespace Game;

/// <summary>Where the way out of somebody else's team leads.</summary>
public enum ViewFormationCloseType
{
    /// <summary>To the city.</summary>
    Default = 0,
    rankUI = 1,
    friendUI = 2,
}
