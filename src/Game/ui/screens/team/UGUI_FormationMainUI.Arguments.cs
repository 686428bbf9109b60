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

    /// <summary>The place that the player is about to fill or to empty.</summary>
    public static int mCurrentSelectSlotIndex { get => Now.Chosen; set => Now.Chosen = value; }

    /// <summary>The index of the hero who is shown, or -1.</summary>
    public static int mCurrentCardIndex { get => Now.Card; set => Now.Card = value; }

    /// <summary>The equipment slot that the player pressed last, or -1.</summary>
    public static int mCurrnetEquipSlotIndex { get => Now.EquipSlot; set => Now.EquipSlot = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public List<Player.MainTeamSlotInfo>? Slots;
        public int Position;
        public int Chosen;
        public int Card = -1;
        public int EquipSlot = -1;

        public Arguments() => GameUpdate.Instance.SignedOut += () => (Slots, Position, Chosen, Card, EquipSlot) = (null, 0, 0, -1, -1);
    }
}
