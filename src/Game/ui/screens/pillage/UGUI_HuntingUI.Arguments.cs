using ClientCore;

namespace Game;

// What the player hunts for.
public partial class UGUI_HuntingUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The artifact whose pieces are hunted.</summary>
        public ItemTemplate? curSelectItem;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The item and those who may be plundered for it; none before a hunt.</summary>
        public PillageSystem.PillageInfo? mPillageInfo;

        /// <summary>Who of them is attacked; −1 for nobody.</summary>
        public int targetIndex;
    }
}
