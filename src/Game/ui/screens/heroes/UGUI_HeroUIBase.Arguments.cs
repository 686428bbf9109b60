using ClientCore;
using Engine;

namespace Game;

// The hero that all hero windows are about, and where the player came from.
public partial class UGUI_HeroUIBase
{
    /// <summary>The open hero window; empty for none.</summary>
    public static string heroUIName { get => Now.HeroUIName; set => Now.HeroUIName = value; }

    /// <summary>The window to go back to after a battle; empty for none.</summary>
    public static string heroUINameBeforeEnterDungeon { get => Now.NameBeforeDungeon; set => Now.NameBeforeDungeon = value; }

    public static Card? currentCard { get => Now.Card; set => Now.Card = value; }

    public static Handbook.CardInfo? currentHandBookCard { get => Now.HandbookCard; set => Now.HandbookCard = value; }

    /// <summary>The hero to show after a battle: the index of a card, or the id of a hero that the player doesn't own.</summary>
    public static int enterWithSpecifyCardIndex { get => Now.SpecifiedIndex; set => Now.SpecifiedIndex = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public string HeroUIName = "";
        public string NameBeforeDungeon = "";
        public Card? Card;
        public Handbook.CardInfo? HandbookCard;
        public int SpecifiedIndex = -1;
    }
}
