using ClientCore;

namespace Game;

// The main team as it was told last, and what the window begins with.
public partial class UGUI_FormationMainUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The place in the team that is chosen when the window opens.</summary>
        public int openPostion;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>None before the server has told the team.</summary>
        public List<Player.MainTeamSlotInfo>? mInfos;

        /// <summary>The place that the player is about to fill or to empty.</summary>
        public int mCurrentSelectSlotIndex;

        /// <summary>The index of the hero who is shown, or -1.</summary>
        public int mCurrentCardIndex = -1;

        /// <summary>The equipment slot that the player pressed last, or -1.</summary>
        public int mCurrnetEquipSlotIndex = -1;
    }
}
