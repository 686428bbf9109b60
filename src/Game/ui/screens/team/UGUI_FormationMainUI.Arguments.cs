using ClientCore;
using Engine;

namespace Game;

// The main team as it was told last, and what the window begins with.
public partial class UGUI_FormationMainUI
{
    /// <summary>None before the server has told the team.</summary>
    public static List<Player.MainTeamSlotInfo>? mInfos { get => Now.Slots; set => Now.Slots = value; }

    /// <summary>The place in the team that is chosen when the window opens.</summary>
    public static int openPostion { get => Now.Position; set => Now.Position = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public List<Player.MainTeamSlotInfo>? Slots;
        public int Position;

        public Arguments() => GameUpdate.Instance.SignedOut += () => (Slots, Position) = (null, 0);
    }
}
