using ClientCore;

namespace Game;

/// <summary>What the server is told of a battle that the client decided.</summary>
public static partial class Global
{
    /// <summary>The card of a unit that others call into the running battle, or none.</summary>
    public static Card? getSummonData(int cardID) =>
        battleData?.Monsters.GetValueOrDefault(cardID) ?? CommonPVPBattleData.Instance.mBattleData?.Summoned.GetValueOrDefault(cardID);

    /// <summary>Notes the units' values; those of the last call count.</summary>
    public static void updateBattleActorInfo(IEnumerable<KeyValuePair<int, ActorBase>> actors)
    {
        foreach (var (_, actor) in actors)
        {
            if (actor.mActorInfo is not { } info)
                continue;
            battleActors[info.ID] = new BattleRecord.ActorInfo
            {
                mCardID = info.ID,
                mAttack = info.Damage,
                mPhysicsDefense = info.PhysicsDefend,
                mMagicDefense = info.MagicDefend,
                mLife = Math.Max(info.MaxLife, info.Life),
            };
        }
    }

    /// <summary>Puts what was noted of the units into the battle's record; without one it waits.</summary>
    public static void buildBattleRecord()
    {
        if (battleRecord is null)
            return;
        battleRecord.Actors.AddRange(battleActors.Values);
        battleActors.Clear();
    }
}
