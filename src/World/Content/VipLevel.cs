namespace World;

/// <summary>A VIP level, with a gift pack that is sold once.</summary>
public sealed class VipLevel : Deal
{
    /// <summary>So many diamonds must be bought, from the first one on, to reach the next level.</summary>
    public int Experience;

    /// <summary>The privileges, one a line.</summary>
    public string Description = "";

    /// <summary>The price that is crossed out, in diamonds.</summary>
    public int OldPrice;

    public VipLevel()
    {
        Limit = 1;
        IsDaily = false;
    }
}
