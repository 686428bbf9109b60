using ClientCore;

namespace World;

/// <summary>What players buy once, and what it pays when they reach certain levels.</summary>
public sealed class GrowthFund
{
    /// <summary>0 is the basic fund, 2 the advanced one.</summary>
    public int Stage;

    /// <summary>In diamonds.</summary>
    public int Price;

    /// <summary>Who may buy it.</summary>
    public int VipLevel;
    public List<Prize> Levels = [];
}
