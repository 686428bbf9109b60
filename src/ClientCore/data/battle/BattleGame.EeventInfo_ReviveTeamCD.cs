namespace ClientCore;

public static partial class BattleGame
{
    public sealed class EeventInfo_ReviveTeamCD : EventInfo
    {
        /// <summary>Seconds until the team can be revived.</summary>
        public int CDTime;

        public override void Sync(Wire w) => w.Int32(ref CDTime);
    }
}
