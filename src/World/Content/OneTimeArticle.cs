namespace World;

/// <summary>Something that a player can buy once, with enough points.</summary>
public sealed class OneTimeArticle : Deal
{
    public int ID;
    public int Level;
    public int Points;

    public OneTimeArticle()
    {
        Limit = 1;
        IsDaily = false;
    }
}
