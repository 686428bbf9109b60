using ClientCore;
using Engine;

namespace Game;

// What the player hunts for.
public partial class UGUI_HuntingUI
{
    [Forwarded]
    private sealed class Arguments
    {
        /// <summary>The item and those who may be plundered for it; none before a hunt.</summary>
        public PillageSystem.PillageInfo? mPillageInfo;

        /// <summary>Who of them is attacked.</summary>
        public int targetIndex;

        /// <summary>The artifact whose pieces are hunted.</summary>
        public ItemTemplate? curSelectItem;
    }
}
