using ClientCore;
using Engine;

namespace Game;

// What the collection shows, also to the windows that lead on from it.
public partial class UGUI_HandBook
{
    public static Handbook? m_HandbookInfo { get => Now.Handbook; set => Now.Handbook = value; }

    /// <summary>The role whose heroes are shown; all for an unknown one.</summary>
    public static Card.SubType m_HeroType { get => Now.Role; set => Now.Role = value; }

    /// <summary>All heroes whom the player doesn't have, in the order in which pages turn.</summary>
    public static List<HandBookHero> mAllHeroList { get => Now.Heroes; set => Now.Heroes = value; }

    /// <summary>The place in <see cref="mAllHeroList"/> of the hero who is shown in detail.</summary>
    public static int mCurHeroIndex { get => Now.Place; set => Now.Place = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public Handbook? Handbook;
        public Card.SubType Role = Card.SubType.ST_Unknown;
        public List<HandBookHero> Heroes = [];
        public int Place;

        public Arguments() => GameUpdate.Instance.SignedOut += () => (Handbook, Heroes, Place) = (null, [], 0);
    }
}
