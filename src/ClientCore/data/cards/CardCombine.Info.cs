/*
 * Carries the recipe that turns fragments into a hero: the item, the numbers needed and owned, and
 * the resulting hero's quality and star.
 */
namespace ClientCore;

public static partial class CardCombine
{
    /// <summary>What it takes to make a hero from fragments.</summary>
    public sealed class Info : IRecord
    {
        public int ItemID;

        /// <summary>Fragments needed.</summary>
        public int ItemNum;
        public int ItemOwnedNum;
        public int CardID;
        public int CardQuality;
        public int CardStar;
        /// <summary>
        /// Read as its own flag, not worked out from ItemOwnedNum and ItemNum.
        /// </summary>
        public bool CanCombine;

        public void Sync(Wire w)
        {
            w.Int32(ref ItemID);
            w.Int32(ref ItemNum);
            w.Int32(ref ItemOwnedNum);
            w.Int32(ref CardID);
            w.Int32(ref CardQuality);
            w.Int32(ref CardStar);
            w.Bool(ref CanCombine);
        }
    }
}
