using ClientCore;

namespace Game;

/// <summary>The hero whom all hero windows are about, and how the player came there. It opens the hero's details.</summary>
[Forwarded(typeof(UGUI_HeroUIBase))]
public sealed class ShownHero : WindowArguments
{
    public Card? currentCard;

    /// <summary>In place of <see cref="currentCard"/> a hero whom the player doesn't have.</summary>
    public HandBookHero? mHandBookInfo;

    /// <summary>The player has the hero.</summary>
    public bool mIsHaveCard = true;

    /// <summary>The hero is shown as known, without asking again.</summary>
    public bool useOldCardData;

    /// <summary>Which list the hero was chosen from; in that of the team, pages turn through the team alone.</summary>
    public HeroDetailCloseType isFromFormationUI = HeroDetailCloseType.HDCT_HeroListing;

    /// <summary>The page that is shown first.</summary>
    public int defaultIndexSubSelect;

    /// <summary>The hero is still to be found: by the index of a card, or the id of a hero whom the player doesn't have.</summary>
    public int enterWithSpecifyCardIndex = -1;

    /// <summary>The first hero of the list is still to be found.</summary>
    public bool enterWithoutSpecifyCard;

    /// <summary>The hero's place in <see cref="UGUI_HeroUIBase.allCardsIndex"/>; -1 until it is known.</summary>
    public int currentIndexInAllCards = -1;

    public ShownHero()
    {
    }

    public ShownHero(Card card) => (currentCard, useOldCardData) = (card, true);

    public ShownHero(HandBookHero hero) => (mHandBookInfo, mIsHaveCard) = (hero, false);

    public override string Window => "HeroDetailInfoUI";
}
