namespace World;

/// <summary>Packs that come with a new level.</summary>
public sealed class LevelPacks
{
    /// <summary>For how long each is there, from when the player first sees it.</summary>
    public int Hours;
    public List<Pack> Packs = [];
}
