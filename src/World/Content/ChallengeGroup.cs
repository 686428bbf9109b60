namespace World;

/// <summary>Dungeons that open together, always or in turn with others for a week.</summary>
public sealed class ChallengeGroup
{
    public int ID;
    public string Name = "";

    /// <summary>Its place among the pictures of the window.</summary>
    public int Picture;

    public string Background = "";

    /// <summary>In which week of the round it is open; none for always.</summary>
    public int? Week;

    /// <summary>In the order in which they open.</summary>
    public List<int> Dungeons = [];

    /// <summary>Who brings more, in ten thousandths.</summary>
    public Dictionary<int, int> Heroes = [];
}
