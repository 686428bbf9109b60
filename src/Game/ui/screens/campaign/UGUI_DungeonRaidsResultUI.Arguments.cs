namespace Game;

// What is swept, and how often.
public partial class UGUI_DungeonRaidsResultUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        public ERaidsType mRaidsType;

        /// <summary>The runs after the first one.</summary>
        public int mNeedSendCount;

        /// <summary>The stage, or the number of the target.</summary>
        public int mDungeonID;

        public bool isOnlyOneceRaids;
    }
}
