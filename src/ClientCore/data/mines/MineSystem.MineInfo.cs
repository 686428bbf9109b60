namespace ClientCore;

public static partial class MineSystem
{
    /// <summary>A mine and the heroes who work it.</summary>
    public sealed class MineInfo : IRecord
    {
        public int ID;
        public int Quality;
        public int Capacity;

        /// <summary>What the heroes' battle power adds to the capacity.</summary>
        public int ExtraCapacity;
        public int BattlePoint;

        /// <summary>How many seconds the work takes.</summary>
        public int Time;
        public int UsedTime;
        public int EndTime;
        public MineStatus Status;
        public string Name = "";
        public List<Card> Cards = [];

        /// <summary>The fragments that the mine yields.</summary>
        public List<ItemTemplate> Fragments = [];

        public void Sync(Wire w)
        {
            w.Byte(ref ID);
            w.Int32(ref Quality);
            w.Int32(ref Capacity);
            w.Int32(ref ExtraCapacity);
            w.Int32(ref BattlePoint);
            w.Int32(ref Time);
            w.Int32(ref UsedTime);
            w.Int32(ref EndTime);
            w.Enum8(ref Status);
            var name = w.Length8(Name);
            var fragments = w.Count8(Fragments);
            var cards = w.Count8(Cards);
            w.Text(ref Name, name);
            w.List(Cards, cards, Card.MetaData.build);
            w.List(Fragments, fragments, ItemTemplate.build);
        }
    }
}
