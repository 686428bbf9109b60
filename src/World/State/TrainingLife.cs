using ClientCore;

namespace World;

/// <summary>What a player's heroes have trained together.</summary>
public sealed class TrainingLife
{
    /// <summary>By the groups that the player has begun with.</summary>
    public Dictionary<int, Dictionary<MagicAttribute, int>> Groups = [];

    /// <summary>The outcomes of the last training, to choose from, and the group that they belong to.</summary>
    public List<Dictionary<MagicAttribute, int>> Results = [];
    public int Trained;
}
