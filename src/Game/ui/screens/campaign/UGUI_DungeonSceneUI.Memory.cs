namespace Game;

// Which chapter the map of stages shows.
public partial class UGUI_DungeonSceneUI
{
    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The player has fought since they were in the city.</summary>
        public bool isAfterBattle;

        /// <summary>Whoever opens the window says right after which chapter it is.</summary>
        public bool mGotoDungeonPageByGroupIDState;

        /// <summary>What waits in the city, and at which level: whoever went on instead isn't held up again.</summary>
        public (string News, int Level) mToldNews;
    }
}
