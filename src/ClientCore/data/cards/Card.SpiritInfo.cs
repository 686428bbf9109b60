/*
 * Carries a hero's spirit state together with three lists: upgrade materials, attributes and extra
 * bonuses.
 */
namespace ClientCore;

public partial class Card
{
    /// <summary>A hero's spirit: its level, what the next one costs and what it brings.</summary>
    public sealed class SpiritInfo : IRecord
    {
        public int CardID;
        public int SpiritLevel;
        public int SpiritPoint;
        public int ResetPrice;
        public int BattlePoint;
        public List<Reward> UpgradeMaterials = [];
        public List<SpiritAttrInfo> AttrInfo = [];
        public List<SpiritExtraInfo> ExtraInfo = [];

        public void Sync(Wire w)
        {
            w.Int32(ref CardID);
            w.Int32(ref SpiritLevel);
            w.Int32(ref SpiritPoint);
            // The three counts stand between the plain numbers, in the order attributes,
            // materials, extras.
            var attrInfo = w.Count32(AttrInfo);
            w.Int32(ref ResetPrice);
            var upgradeMaterials = w.Count32(UpgradeMaterials);
            w.Int32(ref BattlePoint);
            var extraInfo = w.Count32(ExtraInfo);
            // The contents follow in another order than their counts, materials before attributes,
            // so each list must get its own count or the reading goes astray.
            w.List(UpgradeMaterials, upgradeMaterials, Reward.build);
            w.List(AttrInfo, attrInfo);
            w.List(ExtraInfo, extraInfo);
        }
    }
}
