using ClientCore;

namespace Game;

public partial class UGUI_MasterUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The page that the window opens with.</summary>
        public int Index;

        /// <summary>The hero whose equipment is looked at.</summary>
        public Card? card;
    }
}
