/*
 * Sends the records of a battle for checking: battleVerify wraps the caller's list in a
 * C2S_BattleVerify, whose Sync puts a 16-bit count before the records.
 */
using System.Text;

namespace ClientCore;

public sealed class C2S_BattleVerify : Request
{
    public List<BattleRecord.SingleRecord> Records = [];

    public override void Sync(Wire w) => w.List(Records, w.Count16(Records));
}

public partial class Client
{
    public bool battleVerify(List<BattleRecord.SingleRecord> records) =>
        Send(new C2S_BattleVerify { Records = records });

    /// <summary>Whether the text is short enough for a battle's UUID.</summary>
    private static bool IsBattleUUID(string uuid) => Encoding.UTF8.GetByteCount(uuid) < 64;
}
