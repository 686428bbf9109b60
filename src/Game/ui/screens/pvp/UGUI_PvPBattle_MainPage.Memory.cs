namespace Game;

// What an invitation chose before the lobby opens.
public partial class UGUI_PvPBattle_MainPage
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The difficulty of the boss that the lobby opens with.</summary>
        public int mPVPteambossLevel;
    }
}
