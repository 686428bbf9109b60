using ClientCore;

namespace Game;

// What hits leave behind: statistics for the result page and records for the server.
public sealed partial class GameManager
{
    private const int RecordsInOneMessage = 20;

    private readonly Stack<BattleRecord.SingleRecord> spareRecords = [];

    /// <summary>The player's side against the environment, in the running or the last battle.</summary>
    public FightRecords DungeonFight { get; } = new();

    /// <summary>The player's side in an arena, in the running or the last battle.</summary>
    public FightRecords ArenaFight { get; } = new();

    /// <summary>The other side in an arena, in the running or the last battle.</summary>
    public FightRecords ArenaEnemyFight { get; } = new();

    /// <summary>Hits that the server has not verified yet.</summary>
    public List<BattleRecord.SingleRecord> singleRecord { get; } = [];

    /// <param name="nType">1 for a battle against the environment, 2 for one in an arena.</param>
    public void setSelfFightRecord(int nType, int nCardID, int nDamage, int nOnHit, int nHeal, int nShield)
    {
        if (nType is 1 or 2)
            (nType == 1 ? DungeonFight : ArenaFight).Add(nCardID, nDamage, nOnHit, nHeal, nShield);
    }

    public void setEnemyFightRecord(int nType, int nCardID, int nDamage, int nOnHit, int nHeal, int nShield) =>
        ArenaEnemyFight.Add(nCardID, nDamage, nOnHit, nHeal, nShield);

    public void setSingleRecord(BattleRecord.SingleRecord record)
    {
        singleRecord.Add(record);
        if (singleRecord.Count >= RecordsInOneMessage)
            sendSingleRecordtoServer();
    }

    /// <summary>Sends the hits that are left. Those of a tower event are not verified.</summary>
    public void sendSingleRecordtoServer()
    {
        var isTowerEvent = Battle.Current?.Dungeon?.CurDungeon is { DungeonType: Dungeon.Type.T_ActivityTower };
        if (!isTowerEvent && singleRecord.Count > 0)
            GameUpdate.Find()?.Client?.battleVerify(singleRecord);
        clearSingleRecord();
    }

    /// <summary>Forgets the hits of a battle before.</summary>
    public void clearSingleRecord()
    {
        foreach (var record in singleRecord)
            spareRecords.Push(record);
        singleRecord.Clear();
    }

    /// <summary>A record to fill completely; those that were sent come back here.</summary>
    internal BattleRecord.SingleRecord TakeRecord() => spareRecords.TryPop(out var record) ? record : new();
}
