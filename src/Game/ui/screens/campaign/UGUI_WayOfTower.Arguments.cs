namespace Game;

// What the window of the towers shows when it opens.
public partial class UGUI_WayOfTower
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>Begins with the details of the stage.</summary>
        public bool isOpenDungeonInfo;
    }
}
