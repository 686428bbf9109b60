using Engine;

namespace Game;

// Which chapter the map of stages shows.
public partial class UGUI_DungeonSceneUI
{
    /// <summary>Whoever opens the window says right after which chapter it is.</summary>
    public static bool mGotoDungeonPageByGroupIDState { get => Now.IsChosenLater; set => Now.IsChosenLater = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public bool IsChosenLater;
    }
}
