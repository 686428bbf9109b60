using ClientCore;

namespace Game;

public sealed partial class ClientBagData
{
    /// <summary>What the shards of a piece of equipment make.</summary>
    public sealed class EquipFragmentCombineData(ItemCombine.Info combineInfo, bool isNewestData)
    {
        public ItemCombine.Info combineInfo { get; } = combineInfo;

        /// <summary>Whether nothing has happened since that may have changed it.</summary>
        public bool isNewestData { get; set; } = isNewestData;
    }
}
