/*
 * Syncs a reward as its kind in one byte, then three four-byte integers. All three are sent for
 * every kind, even when no item is named.
 */
namespace ClientCore;

/// <summary>What a broken scene object or a kill gives during a battle.</summary>
public sealed class SceneObjReward : IRecord
{
    public Type RewardType;
    public int Num;
    public int ItemType = -1;
    public int ItemID = -1;

    public SceneObjReward()
    {
    }

    /// <summary>
    /// Leaves ItemType and ItemID at -1, so a reward of SORT_Item needs them set afterwards.
    /// </summary>
    public SceneObjReward(Type type, int nNum)
    {
        RewardType = type;
        Num = nNum;
    }

    public enum Type
    {
        SORT_Buff = 0,
        SORT_TowerExp = 1,
        SORT_Gold = 10,
        SORT_Gems = 11,
        SORT_Item = 12,
    }

    public void Sync(Wire w)
    {
        w.Enum8(ref RewardType);
        w.Int32(ref Num);
        w.Int32(ref ItemType);
        w.Int32(ref ItemID);
    }
}
