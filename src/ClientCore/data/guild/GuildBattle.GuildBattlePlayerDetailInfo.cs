/*
 * Passes one player's guild battle details through a Wire: the power, members and best fight of
 * two defence teams. Sync takes the lengths, counts and presence flags first and keeps them in
 * locals, then hands those to the calls for the texts, lists and fights, so the order of its calls
 * is the message layout.
 */
namespace ClientCore;

public static partial class GuildBattle
{
    /// <summary>A player's two defence teams.</summary>
    public sealed class GuildBattlePlayerDetailInfo : IRecord
    {
        public int Camp;
        public int CombatTimes;

        /// <summary>Attacks left.</summary>
        public int CanAttackNum;
        public int TeamPowerOne;
        public int TeamPowerTwo;
        public string UUID = "";
        public string Name = "";
        public List<GuildBattleTeamMember> DefenseTeamOne = [];

        /// <summary>The best fight against the team; null when it was never fought.</summary>
        public BestCombat? BestCombatOne;
        public List<GuildBattleTeamMember> DefenseTeamTwo = [];
        public BestCombat? BestCombatTwo;

        /// <summary>
        /// Derived from BestCombatOne, so it changes with that field and has no value of its own to
        /// pass.
        /// </summary>
        public bool CombatOne => BestCombatOne is not null;

        public void Sync(Wire w)
        {
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            w.Byte(ref Camp);
            w.Byte(ref CombatTimes);
            w.Byte(ref CanAttackNum);
            var defenseTeamOne = w.Count8(DefenseTeamOne);
            // A property cannot be passed by ref, so the flag is copied to a local, and the Record
            // call below takes that local.
            var bestCombatOne = CombatOne;
            w.BoolNonZero(ref bestCombatOne);
            var defenseTeamTwo = w.Count8(DefenseTeamTwo);
            var bestCombatTwo = BestCombatTwo is not null;
            w.BoolNonZero(ref bestCombatTwo);
            w.Int32(ref TeamPowerOne);
            w.Int32(ref TeamPowerTwo);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
            w.List(DefenseTeamOne, defenseTeamOne);
            w.Record(ref BestCombatOne, bestCombatOne);
            w.List(DefenseTeamTwo, defenseTeamTwo);
            w.Record(ref BestCombatTwo, bestCombatTwo);
        }
    }
}
