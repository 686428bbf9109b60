namespace ClientCore;

public partial class Dungeon
{
    /// <summary>A dungeon as the map of its chapter shows it.</summary>
    public sealed class MetaData : IRecord
    {
        public int ID;

        /// <summary>Attempts left today.</summary>
        public int CurChallengeNum;
        public int MaxChallengeNum;
        public bool CanChallenge;
        public Type Type;
        public int Star;

        /// <summary>The star conditions met so far, the first one in the lowest bit.</summary>
        public uint StarFlags;
        public bool IsPassed;
        public bool IsBossDungeon;
        public int Icon;
        public int IconPosX;
        public int IconPosY;
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Int32(ref CurChallengeNum);
            w.Int32(ref MaxChallengeNum);
            w.Bool(ref CanChallenge);
            w.Enum8(ref Type);
            w.Byte(ref Star);
            w.UInt32(ref StarFlags);
            w.BoolNonZero(ref IsPassed);
            w.Bool(ref IsBossDungeon);
            w.Int32(ref Icon);
            w.Int32(ref IconPosX);
            w.Int32(ref IconPosY);
            w.Text8(ref Name);
        }

        public override string ToString() => $"{Name}({(CanChallenge ? Texts.Open : Texts.NotOpen)})";
    }
}
