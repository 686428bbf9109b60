namespace ClientCore;

public static partial class EndlessTower
{
    /// <summary>What a hero has left after a floor.</summary>
    public sealed class HeroLife : IRecord
    {
        public int CardID;
        public int Life;

        public void Sync(Wire w)
        {
            w.Int32(ref CardID);
            w.Int32(ref Life);
        }
    }
}
