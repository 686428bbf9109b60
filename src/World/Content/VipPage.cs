using ClientCore;

namespace World;

/// <summary>A page of the VIP counter.</summary>
public sealed class VipPage
{
    /// <summary>The number of its tab.</summary>
    public int ID;

    /// <summary>When the limits of its articles begin anew: each noon, each Monday, or never.</summary>
    public VipShop.RefreshType Refresh;
    public List<VipArticle> Articles = [];
}
