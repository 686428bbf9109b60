namespace Game;

public sealed partial class GameUpdate
{
    /// <summary>Runs the patch script if there is one.</summary>
    public void Startup()
    {
    }
}
