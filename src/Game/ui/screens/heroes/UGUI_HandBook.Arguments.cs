using ClientCore;
using Engine;

namespace Game;

// What the collection shows, also to the windows that lead on from it.
public partial class UGUI_HandBook
{
    [Forwarded]
    private sealed class Arguments
    {
        public Handbook? m_HandbookInfo;

        /// <summary>The role whose heroes are shown; all for an unknown one.</summary>
        public Card.SubType m_HeroType = Card.SubType.ST_Unknown;

        /// <summary>All heroes whom the player doesn't have, in the order in which pages turn.</summary>
        public List<HandBookHero> mAllHeroList = [];

        /// <summary>The place in <see cref="mAllHeroList"/> of the hero who is shown in detail.</summary>
        public int mCurHeroIndex;
    }
}
