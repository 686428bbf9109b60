namespace ClientCore;

public static partial class MineSystem
{
    /// <summary>For how long a mine can be worked.</summary>
    public sealed class MineScaleInfo : IRecord
    {
        public int Index;

        /// <summary>In seconds.</summary>
        public int Time;
        public int Capacity;
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Byte(ref Index);
            w.Int32(ref Time);
            w.Int32(ref Capacity);
            w.Text8(ref Name);
        }
    }
}
