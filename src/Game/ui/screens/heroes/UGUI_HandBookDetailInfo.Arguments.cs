using Engine;

namespace Game;

public partial class UGUI_HandBookDetailInfo
{
    [Forwarded]
    private sealed class Arguments
    {
        /// <summary>The hero whom the player has not got yet and wants to know more of.</summary>
        public HandBookHero? mHandBookInfo;
    }
}
