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

    /// <summary>The window opens with the first hero of the list.</summary>
    public static bool enterWithoutSpecifyCard { get => Now.BeginsWithFirst; set => Now.BeginsWithFirst = value; }

    /// <summary>The place of the shown hero in <see cref="allCardsIndex"/>; -1 until it is known.</summary>
    public static int currentIndexInAllCards { get => Now.Place; set => Now.Place = value; }

    /// <summary>A window of a hero opens and has not shown them yet.</summary>
    public static bool openingWindow { get => Now.IsOpening; set => Now.IsOpening = value; }

    /// <summary>The player's heroes in the order in which pages turn.</summary>
    public static List<Card> allCards { get => Now.All; set => Now.All = value; }

    public static List<int> allCardsIndex { get => Now.Indexes; set => Now.Indexes = value; }
    public static List<Card> defenseTypeCards { get => Now.Defence; set => Now.Defence = value; }
    public static List<Card> attackTypeCards { get => Now.Attack; set => Now.Attack = value; }
    public static List<Card> supportTypeCards { get => Now.Support; set => Now.Support = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public string HeroUIName = "";
        public string NameBeforeDungeon = "";
        public Card? Card;
        public Handbook.CardInfo? HandbookCard;
        public int SpecifiedIndex = -1;
        public bool BeginsWithFirst;
        public int Place = -1;
        public bool IsOpening;
        public List<Card> All = [];
        public List<int> Indexes = [];
        public List<Card> Defence = [];
        public List<Card> Attack = [];
        public List<Card> Support = [];
    }
}
