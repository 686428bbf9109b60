namespace ClientCore;

public partial class Dungeon
{
    /// <summary>One unit that a battle's script brings in.</summary>
    public sealed class Monster : IRecord
    {
        public int CardID;
        public List<Reward> Rewards = [];

        public Monster()
        {
        }

        public Monster(Card card)
        {
            CardID = card.ID;
            Card = card;
        }

        /// <summary>The unit itself, one of the battle's monsters; null when the battle has none of this id.</summary>
        public Card? Card { get; private set; }

        public void Sync(Wire w)
        {
            w.Int32(ref CardID);
            w.List(Rewards, w.Count8(Rewards), Reward.build);
            if (w.Reading)
                Card = w.Monsters.GetValueOrDefault(CardID);
        }
    }
}
