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
    }
}
