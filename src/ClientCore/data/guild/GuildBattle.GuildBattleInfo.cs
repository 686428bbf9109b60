namespace ClientCore;

public static partial class GuildBattle
{
    /// <summary>The state of the guild battle. What is told depends on the period.</summary>
    public sealed class GuildBattleInfo : IRecord
    {
        public int Season;
        public int Week;
        public int MaxWeek;
        public PERIOD Period;
        public int NextPeriodTime;

        /// <summary>Told while guilds sign up.</summary>
        public bool SignedUp;

        /// <summary>The own guild's points; this and all that follows is told while guilds prepare and fight.</summary>
        public int MyselfPoint;

        /// <summary>The own guild's players, the strongest first.</summary>
        public List<GuildPlayerBaseInfo> MyselfPlayerList = [];

        /// <summary>Null when there is no guild to fight.</summary>
        public HostileGuildBaseInfo? HostileGuild;

        /// <summary>The hostile guild's players, the strongest first.</summary>
        public List<GuildPlayerBaseInfo> HostilePlayerList = [];

        public bool ISHostileGuild => HostileGuild is not null;

        /// <summary>The order by power, the highest first.</summary>
        public static int sort(GuildPlayerBaseInfo left, GuildPlayerBaseInfo right) => right.Power.CompareTo(left.Power);

        public void Sync(Wire w)
        {
            w.Int32(ref Season);
            w.Byte(ref Week);
            w.Byte(ref MaxWeek);
            w.Enum8(ref Period);
            w.Int32(ref NextPeriodTime);
            if (Period == PERIOD.ST_SIGNUP)
                w.Bool(ref SignedUp);
            else if (Period is PERIOD.ST_PREPARE or PERIOD.ST_FIGHTING)
                SyncGuilds(w);
        }

        private void SyncGuilds(Wire w)
        {
            w.Int32(ref MyselfPoint);
            w.List(MyselfPlayerList, w.Count8(MyselfPlayerList));
            var hostile = ISHostileGuild;
            w.BoolNonZero(ref hostile);
            w.Record(ref HostileGuild, hostile);
            if (hostile)
                w.List(HostilePlayerList, w.Count8(HostilePlayerList));
            if (w.Reading)
            {
                MyselfPlayerList.Sort(sort);
                HostilePlayerList.Sort(sort);
            }
        }
    }
}
