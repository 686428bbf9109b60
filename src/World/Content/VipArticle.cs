namespace World;

/// <summary>Something that the VIP counter sells.</summary>
public sealed class VipArticle : Deal
{
    public int ID;

    /// <summary>Only players of this level may buy it.</summary>
    public int VipLevel;

    /// <summary>Nobody needs it twice.</summary>
    public bool IsOnlyOne;

    // Its page says when the limit begins anew.
    public VipArticle() => IsDaily = false;
}
