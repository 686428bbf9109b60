using ClientCore;

namespace Game;

// The player's heroes, and which hero window is open.
public partial class UGUI_HeroUIBase
{
    public static Handbook.CardInfo? currentHandBookCard
    {
        get => mHandBookInfo?.cardinfo;
        protected set => mHandBookInfo = value is null ? null : HandBookHero.Of(value);
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The open hero window; empty for none.</summary>
        public string heroUIName = "";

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
