using ClientCore;
using Engine;

namespace Game;

/// <summary>What the server is told of a battle that the client decided.</summary>
public static partial class Global
{
    /// <summary>The card of a unit that others call into the running battle, or none.</summary>
    public static Card? getSummonData(int cardID) =>
        battleData?.Monsters.GetValueOrDefault(cardID) ?? CommonPVPBattleData.Instance.mBattleData?.Summoned.GetValueOrDefault(cardID);

    /// <summary>Begins the record of a battle.</summary>
    public static void beginBattleRecord()
    {
        battleRecord = new BattleRecord(SecondsNow);
        battleActors.Clear();
        recordingBattle = true;
    }

    /// <summary>Counts the time of the open record from now on.</summary>
    public static void restartBattleRecord()
    {
        if (recordingBattle && battleRecord is { } record)
            record.StartTime = SecondsNow;
    }

    /// <summary>Notes the units' values; those of the last call count.</summary>
    public static void updateBattleActorInfo(OrderedDictionary<int, ActorBase> actors)
    {
        foreach (var (_, actor) in actors)
        {
            if (actor.mActorInfo is not { } info)
                continue;
            if (!battleActors.TryGetValue(info.ID, out var noted))
                battleActors[info.ID] = noted = new BattleRecord.ActorInfo();
            noted.mCardID = info.ID;
            noted.mAttack = info.Damage;
            noted.mPhysicsDefense = info.PhysicsDefend;
            noted.mMagicDefense = info.MagicDefend;
            noted.mLife = Math.Max(info.MaxLife, info.Life);
        }
    }

    /// <summary>Closes the record of the battle, unless that was done before.</summary>
    public static void endBattleRecord()
    {
        if (!recordingBattle)
            return;
        recordingBattle = false;
        if (battleRecord is { } record)
            record.EndTime = SecondsNow;
        buildBattleRecord();
    }

    /// <summary>Puts what was noted of the units into the battle's record; without one it waits.</summary>
    public static void buildBattleRecord()
    {
        if (battleRecord is null)
            return;
        battleRecord.Actors.AddRange(battleActors.Values);
        battleActors.Clear();
    }

    private static int SecondsNow => ConvertDateTimeInt(Runtime.Current.Clock.Now.LocalDateTime);
}
