namespace World;

/// <summary>A draw that is about one hero and open for some days, again and again with another hero.</summary>
public sealed class StarEvent : ContestEvent
{
    /// <summary>The grade of the heroes whose turn comes.</summary>
    public DrawPool.Grade Grade;

    public DrawPool Pool = new();

    /// <summary>What so many points bring, once a round.</summary>
    public List<Prize> Goals = [];
}
