using ClientCore;

namespace Game;

/// <summary>A hero of the collection whom the player doesn't have yet, as a card of a list.</summary>
public sealed class UGUI_HeroHandBook : HeroCardCell
{
    /// <summary>Shows the way of fighting; an unknown one leaves the mark as it is.</summary>
    public void SetHeroTypeImage(int cardType)
    {
        if (HeroLook.KindMarkOf((Card.Type)cardType) is { } mark)
            mType.Show(mark);
    }

    public override void setHandBook(HandBookHero infoData)
    {
        base.setHandBook(infoData);
        SetHeroTypeImage((int)infoData.tmpTemplate.Type);
    }
}
