using ClientCore;

namespace Game;

// What the collection shows, also to the windows that lead on from it.
public partial class UGUI_HandBook
{
    /// <summary>The place in <see cref="mAllHeroList"/> of the hero who is shown in detail; -1 for none of them.</summary>
    public static int mCurHeroIndex
    {
        get => mAllHeroList.FindIndex(static h => h.tmpTemplate.ID == UGUI_HeroUIBase.mHandBookInfo?.tmpTemplate.ID);
        private set => Visit.Single<ShownHero>().mHandBookInfo = mAllHeroList[value];
    }

    [Forwarded]
    private sealed class Memory
    {
        public Handbook? m_HandbookInfo;

        /// <summary>The role whose heroes are shown; all for an unknown one.</summary>
        public Card.SubType m_HeroType = Card.SubType.ST_Unknown;

        /// <summary>All heroes whom the player doesn't have, in the order in which pages turn.</summary>
        public List<HandBookHero> mAllHeroList = [];
    }
}
