namespace World;

/// <summary>How many friends there can be, and what they give each other.</summary>
public sealed class FriendRules
{
    public int MostFriends;
    public int MostApplicants;

    /// <summary>How many people are suggested at a time.</summary>
    public int Suggestions;

    /// <summary>The stamina of one gift, and how many gifts may be sent a day.</summary>
    public int Stamina;
    public int GiftsADay;

    /// <summary>How likely it is that a neighbour returns a gift, or thinks of a friend without one; those with more zeal do it more often.</summary>
    public double Gratitude;
    public double Kindness;

    /// <summary>How many neighbours a day ask for the player's friendship by themselves at most.</summary>
    public int CallersADay;
}
