namespace ClientCore;

public static partial class HallOfFame
{
    /// <summary>A collection of heroes that gives attributes once it is activated.</summary>
    public sealed class Handbook : IRecord
    {
        public int ID;
        public HandbookType Type;
        public int Stage;
        public float Score;
        public HandbookActiveType ActiveType;

        /// <summary>The star or the level of fame that each hero must reach.</summary>
        public int ActiveParam;
        public bool Locked;
        public bool Actived;
        public bool CanActive;
        public List<int> Cards = [];

        /// <summary>Which of the heroes count already.</summary>
        public OrderedDictionary<int, bool> CardsActived = [];
        public OrderedDictionary<MagicAttribute, int> MagicAttributes = [];

        /// <summary>The order by stage, the lowest first.</summary>
        public static int sortByStage(Handbook a, Handbook b) => a.Stage.CompareTo(b.Stage);

        /// <summary>First what can be activated, then what is not activated yet, then by score, the lowest first.</summary>
        public static int sortByActive(Handbook a, Handbook b) =>
            (!a.CanActive, a.Actived, a.Score).CompareTo((!b.CanActive, b.Actived, b.Score));

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.EnumS8(ref Type);
            w.Int32(ref Stage);
            w.Float(ref Score);
            w.EnumS8(ref ActiveType);
            w.Int32(ref ActiveParam);
            w.Bool(ref Locked);
            w.Bool(ref Actived);
            w.Bool(ref CanActive);
            var cards = w.Count8(Cards);
            var magicAttributes = w.Count8(MagicAttributes);
            w.List(Cards, cards, SyncCard);
            w.buildAttributes(MagicAttributes, magicAttributes);
        }

        private void SyncCard(Wire w, ref int cardID)
        {
            w.Int32(ref cardID);
            var actived = CardsActived.GetValueOrDefault(cardID);
            w.Bool(ref actived);
            if (w.Reading)
                CardsActived[cardID] = actived;
        }
    }
}
