using ClientCore;

namespace Game;

public partial class UGUI_BagUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>What is chosen from the start; none for the first item.</summary>
        public Item? mWanted;
    }
}
