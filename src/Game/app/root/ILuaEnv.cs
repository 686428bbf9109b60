namespace Game;

/// <summary>What runs the patch script.</summary>
public interface ILuaEnv : IDisposable
{
    /// <summary>Once a frame.</summary>
    void Tick();
}
