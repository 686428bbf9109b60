using Engine;

namespace Game;

// What the window of the towers shows when it opens.
public partial class UGUI_WayOfTower
{
    /// <summary>Begins with the details of the stage.</summary>
    public static bool isOpenDungeonInfo { get => Now.IsStageShown; set => Now.IsStageShown = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool IsStageShown;
    }
}
