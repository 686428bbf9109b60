namespace Game;

/// <summary>What is seen of a mine.</summary>
public enum MineWorkState
{
    MWS_Unknown = -1,
    MWS_Close = 0,
    MWS_Free = 1,
    MWS_Working = 2,
    MWS_Complete = 3,
}
