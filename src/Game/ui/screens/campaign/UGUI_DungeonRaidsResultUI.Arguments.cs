using Engine;

namespace Game;

// What is swept, and how often.
public partial class UGUI_DungeonRaidsResultUI
{
    public static ERaidsType mRaidsType { get => Now.Type; set => Now.Type = value; }

    /// <summary>The runs that are still to be asked for, after the first one.</summary>
    public static int mNeedSendCount { get => Now.RunsLeft; set => Now.RunsLeft = value; }

    /// <summary>The stage, or the number of the target.</summary>
    public static int mDungeonID { get => Now.DungeonID; set => Now.DungeonID = value; }

    public static bool isOnlyOneceRaids { get => Now.IsSingle; set => Now.IsSingle = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public ERaidsType Type;
        public int RunsLeft;
        public int DungeonID;
        public bool IsSingle;
    }
}
