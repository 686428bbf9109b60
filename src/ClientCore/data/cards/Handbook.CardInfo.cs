/*
 * Carries one hero's handbook entry: whether he is owned, his shard count, his main attributes and
 * his skills.
 */
namespace ClientCore;

public partial class Handbook
{
    /// <summary>A hero, with the shards that he is made of.</summary>
    public sealed class CardInfo : IRecord
    {
        public bool Owned;
        public int CardID;

        /// <summary>The hero's shard.</summary>
        public int ItemID;
        public int ItemNum;
        public int ItemNumOwned;
        public int Life;
        public int Attack;
        public int PhysicsDefense;
        public int MagicDefense;
        public List<int> Skills = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Owned);
            w.Int32(ref CardID);
            w.Int32(ref ItemID);
            w.Int32(ref ItemNum);
            w.Int32(ref ItemNumOwned);
            w.Int32(ref Life);
            w.Int32(ref Attack);
            w.Int32(ref PhysicsDefense);
            w.Int32(ref MagicDefense);
            // The argument is evaluated first, so the count travels directly before the skill ids.
            w.List(Skills, w.Count8(Skills));
        }

        /// <summary>
        /// An id missing from the hero table gives an empty name, so the text is then just the
        /// numbers, such as " 3/10".
        /// </summary>
        public override string ToString() =>
            $"{CardTemplateSet.Instance.getCardTemplate(CardID).Name} {ItemNumOwned}/{ItemNum}";
    }
}
