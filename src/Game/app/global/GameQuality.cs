namespace Game;

/// <summary>How finely the game is drawn.</summary>
public enum GameQuality
{
    GQ_Normal = 0,
    GQ_High = 1,
    GQ_Perfect = 2,
}
