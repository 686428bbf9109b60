namespace ClientCore;

public static partial class HallOfFame
{
    /// <summary>A tier of collections.</summary>
    public sealed class HandbookTypeInfo : IRecord
    {
        public HandbookType Type;
        public bool Locked;
        public int CurActivedNum;
        public int MaxActivedNum;

        /// <summary>The player's level that unlocks the tier.</summary>
        public int LevelLimitation;

        /// <summary>The tier whose activations unlock this one.</summary>
        public HandbookType UnlockPreType;
        public int UnlockPreNum;
        public bool SomeCanActive;

        public void Sync(Wire w)
        {
            w.EnumS8(ref Type);
            w.Bool(ref Locked);
            w.Int32(ref CurActivedNum);
            w.Int32(ref MaxActivedNum);
            w.Int32(ref LevelLimitation);
            w.EnumS8(ref UnlockPreType);
            w.Int32(ref UnlockPreNum);
            w.Bool(ref SomeCanActive);
        }
    }
}
