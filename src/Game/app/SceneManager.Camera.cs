namespace Game;

public sealed partial class SceneManager
{
    /// <summary>The camera of the battle; none outside battles.</summary>
    public GameCamera? mGameCamera { get; set; }
}
