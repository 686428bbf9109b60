using Engine;

namespace Game;

// What the window of the towers shows when it opens.
public partial class UGUI_WayOfTower
{
    [Forwarded]
    private sealed class Arguments
    {
        /// <summary>Begins with the details of the stage.</summary>
        public bool isOpenDungeonInfo;
    }
}
