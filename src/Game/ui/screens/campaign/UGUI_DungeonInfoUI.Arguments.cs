using Engine;

namespace Game;

// Which stage the window shows when it opens.
public partial class UGUI_DungeonInfoUI
{
    public static DungeonInfoType mDgnInfoType { get => Now.Type; set => Now.Type = value; }

    public static int mDungeonID { get => Now.DungeonID; set => Now.DungeonID = value; }

    /// <summary>Shows the details that it has, without asking again.</summary>
    public static bool UseOldData { get => Now.UseOldData; set => Now.UseOldData = value; }

    /// <summary>Closing leads back to the map of the chapter.</summary>
    public static bool backToDungeonMain { get => Now.BackToDungeonMain; set => Now.BackToDungeonMain = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public DungeonInfoType Type;
        public int DungeonID;
        public bool UseOldData;
        public bool BackToDungeonMain;
    }
}
