namespace Game;

// What the window tells the player of, and when that came.
public partial class UGUI_TeamUpgradeUI
{
    public enum UpgradeType
    {
        None = 0,
        Team = 1,
        Dungeon = 2,
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The level that the player was last told of; −1 before the first.</summary>
        public int preTeamGrade = -1;

        /// <summary>What opened up to this level is no news any more.</summary>
        public int readGrade;

        /// <summary>The game time of the last change of level.</summary>
        public double preTimeTeamUpgrade;

        /// <summary>The stamina before that change.</summary>
        public int preVitality;

        /// <summary>For whom the window is open.</summary>
        public UpgradeType CurrentType;
    }
}
