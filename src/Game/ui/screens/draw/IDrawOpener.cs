namespace Game;

/// <summary>A window that made way for the one that shows what was drawn.</summary>
public interface IDrawOpener
{
    /// <summary>That one has closed.</summary>
    void resetUI();
}
