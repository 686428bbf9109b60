using Engine;

namespace Game;

public partial class UGUI_HandBookDetailInfo
{
    /// <summary>The hero whom the player has not got yet and wants to know more of.</summary>
    public static HandBookHero? mHandBookInfo { get => Now.Hero; set => Now.Hero = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public HandBookHero? Hero;
    }
}
