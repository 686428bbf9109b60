using ClientCore;
using Engine;

namespace Game;

// The heroes who are sent out to a base of the city.
public partial class UGUI_VesmarSearchUI
{
    /// <summary>The ids of those who were chosen, place by place; -1 for nobody.</summary>
    public static List<int> curSupportingHeroList { get => Now.Chosen; set => Now.Chosen = value; }

    /// <summary>The ids of those whom the base admits.</summary>
    public static List<int> curValidCardList { get => Now.Admitted; set => Now.Admitted = value; }

    /// <summary>The camp that the base admits.</summary>
    public static Card.CampType curValidCampType { get => Now.Camp; set => Now.Camp = value; }

    /// <summary>What heroes bring by their stars, in hundredths of a percent.</summary>
    public static IReadOnlyDictionary<int, int> curCardStartAdditions { get => Now.ByStars; set => Now.ByStars = value; }

    /// <summary>What heroes bring by the grade of their aptitude, in hundredths of a percent.</summary>
    public static IReadOnlyDictionary<int, int> curCardQualificationAdditions { get => Now.ByAptitude; set => Now.ByAptitude = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    /// <summary>What a hero adds to the finds of a search, in hundredths of a percent.</summary>
    public static int BonusOf(Card hero) =>
        curCardStartAdditions.GetValueOrDefault(hero.Star) + curCardQualificationAdditions.GetValueOrDefault(Card.GetCardAptitudeInt(hero.Qualifications));

    /// <summary>"+2.50%", or nothing for a hero who adds nothing.</summary>
    public static string BonusText(int bonus) => bonus > 0 ? $"+{bonus / 100m:0.00}%" : "";

    public static bool IsAdmitted(Card hero) => hero.CardCampType == curValidCampType && curValidCardList.Contains(hero.ID);

    /// <summary>Whoever adds most comes first, and of equals the weakest: the strong ones are needed elsewhere.</summary>
    public static List<Card> sortCardByVesmarSearch(IEnumerable<Card> cards) =>
        [.. cards.OrderByDescending(BonusOf).ThenByDescending(static c => c, Comparer<Card>.Create(Card.SortCardExRe))];

    private sealed class Arguments
    {
        public List<int> Chosen = [-1, -1, -1];
        public List<int> Admitted = [];
        public Card.CampType Camp = Card.CampType.CT_Unknown;
        public IReadOnlyDictionary<int, int> ByStars = new Dictionary<int, int>();
        public IReadOnlyDictionary<int, int> ByAptitude = new Dictionary<int, int>();
    }
}
