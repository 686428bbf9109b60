namespace Game;

/// <summary>Where the details of a hero were opened from.</summary>
public enum HeroDetailCloseType
{
    HDCT_Formation = 0,
    HDCT_HeroListing = 1,
    HDCT_CardDraw = 2,
}
