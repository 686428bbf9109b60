using ClientCore;

namespace Game;

// What is known of the products before the window opens.
public partial class UGUI_VIPUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The VIP level whose privileges the window shows; without one it opens with what is sold.</summary>
        public int currentLevelIndex = -1;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The products whose first purchase still brings its bonus, by product id.</summary>
        public readonly Dictionary<string, bool> productFirstPay = [];

        /// <summary>The privileges and gifts of each level; none before the server has told them.</summary>
        public List<VipInfo>? vipInfos;

        /// <summary>Nothing has happened since that may have changed them.</summary>
        public bool isTheLatestVipRewardsData;
    }
}
