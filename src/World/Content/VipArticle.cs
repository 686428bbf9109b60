namespace World;

/// <summary>Something that is sold for diamonds to players of a VIP level.</summary>
public sealed class VipArticle : Deal
{
    public int ID;
    public int VipLevel;
}
