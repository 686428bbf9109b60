namespace World;

/// <summary>What a mode with places knows of one player.</summary>
public abstract class PlaceLife
{
    /// <summary>The UUIDs of those whom the player may attack.</summary>
    public List<string> Rivals = [];

    /// <summary>The best place ever, from 0; −1 before the first visit.</summary>
    public int Best = -1;
}
