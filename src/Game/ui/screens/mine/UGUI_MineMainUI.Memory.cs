using ClientCore;

namespace Game;

// The team that was chosen for a mine.
public partial class UGUI_MineMainUI
{
    [Forwarded]
    private sealed class Memory
    {
        public List<Card> curSelectCards = [];

        /// <summary>The team was chosen anew.</summary>
        public bool bUpdateCards;
    }
}
