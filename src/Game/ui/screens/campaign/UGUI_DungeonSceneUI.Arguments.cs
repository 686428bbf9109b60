namespace Game;

public partial class UGUI_DungeonSceneUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The player's level when they came, also where they have been in the star shop since; 0 until the map is open.</summary>
        public int levelAtArrival;
    }
}
