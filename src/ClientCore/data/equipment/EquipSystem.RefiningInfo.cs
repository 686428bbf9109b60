/*
 * Describes the next refining step of one piece: its experience, the attributes before and after,
 * the items that can be fed to it and the extra bonuses. Sync is one path for reading and writing,
 * so its call order is the layout.
 */
namespace ClientCore;

public static partial class EquipSystem
{
    /// <summary>What the next refining level of a piece takes and changes.</summary>
    public sealed class RefiningInfo : IRecord
    {
        public bool Max;
        public int ItemIndex;
        public int CurExperience;
        public int MaxExperience;
        public OrderedDictionary<MagicAttribute, int> OldAttributes = [];
        public OrderedDictionary<MagicAttribute, int> NewAttributes = [];
        public List<RefiningOption> Options = [];
        public List<RefiningExtraInfo> ExtraInfo = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Max);
            w.Int32(ref ItemIndex);
            w.Int32(ref CurExperience);
            w.Int32(ref MaxExperience);
            // Options are counted first, but their contents come third, after both attribute maps;
            // the extra info is last in both orders.
            var options = w.Count32(Options);
            var oldAttributes = w.Count32(OldAttributes);
            var newAttributes = w.Count32(NewAttributes);
            var extraInfo = w.Count32(ExtraInfo);
            w.buildAttributes(OldAttributes, oldAttributes);
            w.buildAttributes(NewAttributes, newAttributes);
            w.List(Options, options);
            w.List(ExtraInfo, extraInfo);
        }
    }
}
