/*
 * Records the best fight against a defence team: time used, kills, a name and the members, whose
 * count comes right before them.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    /// <summary>The best fight against a defence team.</summary>
    public sealed class BestCombat : IRecord
    {
        public int UseTime;
        public int KillNum;
        public string Name = "";
        public List<GuildBattleTeamMember> ListMem = [];

        public void Sync(Wire w)
        {
            w.Int32(ref UseTime);
            w.Byte(ref KillNum);
            w.Text8(ref Name);
            w.List(ListMem, w.Count8(ListMem));
        }
    }
}
