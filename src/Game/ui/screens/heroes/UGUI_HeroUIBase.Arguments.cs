using ClientCore;
using Engine;

namespace Game;

// The hero that all hero windows are about, and where the player came from.
public partial class UGUI_HeroUIBase
{
    [Forwarded]
    private sealed class Arguments
    {
        /// <summary>The open hero window; empty for none.</summary>
        public string heroUIName = "";

        /// <summary>The window to go back to after a battle; empty for none.</summary>
        public string heroUINameBeforeEnterDungeon = "";

        public Card? currentCard;
        public Handbook.CardInfo? currentHandBookCard;

        /// <summary>The hero to show after a battle: the index of a card, or the id of a hero that the player doesn't own.</summary>
        public int enterWithSpecifyCardIndex = -1;

        /// <summary>The window opens with the first hero of the list.</summary>
        public bool enterWithoutSpecifyCard;

        /// <summary>The place of the shown hero in <see cref="allCardsIndex"/>; -1 until it is known.</summary>
        public int currentIndexInAllCards = -1;

        /// <summary>A window of a hero opens and has not shown them yet.</summary>
        public bool openingWindow;

        /// <summary>The player's heroes in the order in which pages turn.</summary>
        public List<Card> allCards = [];

        public List<int> allCardsIndex = [];
        public List<Card> defenseTypeCards = [];
        public List<Card> attackTypeCards = [];
        public List<Card> supportTypeCards = [];
    }
}
