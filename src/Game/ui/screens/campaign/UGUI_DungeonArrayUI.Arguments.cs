using Engine;

namespace Game;

// What the team is chosen for.
public partial class UGUI_DungeonArrayUI
{
    public static DungeonArrayType dungeonArrayType { get => Now.Type; set => Now.Type = value; }

    /// <summary>The way out leads back to the details of the stage.</summary>
    public static bool backToDungeonInfo { get => Now.LeadsToStage; set => Now.LeadsToStage = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public DungeonArrayType Type;
        public bool LeadsToStage = true;
    }
}
