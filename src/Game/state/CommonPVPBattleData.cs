using ClientCore;

namespace Game;

/// <summary>The set-ups of the battles against stored teams.</summary>
public sealed class CommonPVPBattleData
{
    public static CommonPVPBattleData Instance => Visit.Single<CommonPVPBattleData>();

    /// <summary>Of the running battle in the arena, for a mine, between guilds or of heroes' craft; none between battles.</summary>
    public PVPBattleData? mBattleData { get; set; }

    /// <summary>All whose models the running battle needs.</summary>
    internal IEnumerable<int> Cards =>
        mBattleData is { } battle ? [.. battle.Attackers.Concat(battle.Defenders).Select(static card => card.ID), .. battle.Summoned.Keys] : [];

    /// <summary>Of the last fight in the summit arena.</summary>
    public SummitArena.BattleData? mSummitBattleData { get; set; }
}
