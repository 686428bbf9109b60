namespace Game;

public partial class UGUI_DungeonSceneUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The player has fought since they were in the city. Whoever comes from there knows what it has, and wants a battle.</summary>
        public bool isAfterBattle;
    }
}
