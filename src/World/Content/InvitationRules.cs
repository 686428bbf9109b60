using ClientCore;

namespace World;

/// <summary>What players get who bring others here.</summary>
public sealed class InvitationRules
{
    public string ShareWords = "";

    /// <summary>For a share, once a day.</summary>
    public List<Reward> Share = [];

    /// <summary>The invitation, with room for the player's code.</summary>
    public string Words = "";

    /// <summary>For so many guests.</summary>
    public List<Prize> Goals = [];

    /// <summary>What a guest finds in the mail, and what the code brings at once.</summary>
    public List<Reward> Guest = [];
    public List<Reward> Code = [];
}
