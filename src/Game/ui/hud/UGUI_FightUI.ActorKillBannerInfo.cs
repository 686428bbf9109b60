using Engine;

namespace Game;

public partial class UGUI_FightUI
{
    /// <summary>How a hero is called and looks in the lines about who struck down whom.</summary>
    public sealed record ActorKillBannerInfo(string actorName, Picture? actorHead);
}
