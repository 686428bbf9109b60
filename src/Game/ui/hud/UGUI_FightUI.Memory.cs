namespace Game;

// The battle that the window shows when it opens.
public partial class UGUI_FightUI
{
    internal const int UsualBossLifeBars = 4;

    /// <summary>The kind of screen that the battle asks for. One on the battle server is known by <see cref="Global.isPvPBattle"/> instead.</summary>
    public static MapType fightMapType => Errand.Screen;

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>How many bars the life of a boss takes.</summary>
        public int mBossLifeBarCount = UsualBossLifeBars;

        /// <summary>In a battle of several rounds, the player's heroes are in the left row.</summary>
        public bool IsHeroCraftLeft;

        /// <summary>The player was told how to try again. After the next defeat they may look for what helps.</summary>
        public bool knowsRestart;
    }
}
