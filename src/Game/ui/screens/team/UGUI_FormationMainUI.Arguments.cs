using ClientCore;
using Engine;

namespace Game;

// The main team as the window showed it last.
public partial class UGUI_FormationMainUI
{
    /// <summary>None before the window was used.</summary>
    public static List<Player.MainTeamSlotInfo>? mInfos { get => Now.Slots; set => Now.Slots = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public List<Player.MainTeamSlotInfo>? Slots;
    }
}
