using ClientCore;

namespace Game;

// The heroes who are sent out to a base of the city.
public partial class UGUI_VesmarSearchUI
{
    /// <summary>What a hero adds to the finds of a search, in hundredths of a percent.</summary>
    public static int BonusOf(Card hero) => BonusOf(hero.Star, hero.Qualifications);

    public static int BonusOf(int star, float aptitude) =>
        curCardStartAdditions.GetValueOrDefault(star) + curCardQualificationAdditions.GetValueOrDefault(Card.GetCardAptitudeInt(aptitude));

    /// <summary>"+2.50%", or nothing for a hero who adds nothing.</summary>
    public static string BonusText(int bonus) => bonus > 0 ? $"+{bonus / 100m:0.00}%" : "";

    public static bool IsAdmitted(Card hero) => hero.CardCampType == curValidCampType && curValidCardList.Contains(hero.ID);

    /// <summary>Whoever adds most comes first, and of equals the weakest: the strong ones are needed elsewhere.</summary>
    public static List<Card> sortCardByVesmarSearch(IEnumerable<Card> cards) =>
        [.. cards.OrderByDescending(BonusOf).ThenByDescending(static c => c, Comparer<Card>.Create(Card.SortCardExRe))];

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The ids of those who were chosen, place by place; -1 for nobody.</summary>
        public List<int> curSupportingHeroList = [-1, -1, -1];

        /// <summary>The ids of those whom the base admits.</summary>
        public List<int> curValidCardList = [];

        /// <summary>The camp that the base admits.</summary>
        public Card.CampType curValidCampType = Card.CampType.CT_Unknown;

        /// <summary>What heroes bring by their stars, in hundredths of a percent.</summary>
        public IReadOnlyDictionary<int, int> curCardStartAdditions = new Dictionary<int, int>();

        /// <summary>The level of the search, as the server told it last.</summary>
        public int mCurLevel;

        /// <summary>What heroes bring by the grade of their aptitude, in hundredths of a percent.</summary>
        public IReadOnlyDictionary<int, int> curCardQualificationAdditions = new Dictionary<int, int>();
    }
}
