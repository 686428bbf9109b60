namespace ClientCore;

public static partial class HolloksExpulsion
{
    /// <summary>The event as it stands for the player.</summary>
    public sealed class Info : IRecord
    {
        public bool Valid;
        public bool BossOpened;
        public int BossCardID;

        /// <summary>When the boss can be fought each day, in minutes after midnight.</summary>
        public int BossBeginTime;

        /// <inheritdoc cref="BossBeginTime"/>
        public int BossEndTime;
        public TimeInfo BeginTime = new();
        public TimeInfo EndTime = new();

        /// <summary>Challenges left.</summary>
        public int CurChallengeNum;
        public int MaxChallengeNum;

        /// <summary>How many seconds the secret dungeon stays open.</summary>
        public int AwardDungeonLeftTime;

        /// <summary>The secret dungeon; below 1 when there is none.</summary>
        public int AwardDungeonID;
        public long SelfDamageNumber;
        public int SelfCreditNumber;
        public long LastBossDamage;
        public int LastBossScore;

        /// <summary>The bonus of the recommended heroes.</summary>
        public OrderedDictionary<int, float> RecommendCards = [];

        /// <summary>The event's dungeons, and whether each can be entered now.</summary>
        public OrderedDictionary<int, bool> Dungeons = [];
        public List<int> FinishedDungeons = [];

        public void Sync(Wire w)
        {
            w.Bool(ref Valid);
            w.Bool(ref BossOpened);
            w.Int32(ref BossCardID);
            w.Int16(ref BossBeginTime);
            w.Int16(ref BossEndTime);
            w.Record(ref BeginTime);
            w.Record(ref EndTime);
            w.Byte(ref CurChallengeNum);
            w.Byte(ref MaxChallengeNum);
            w.Int32(ref AwardDungeonLeftTime);
            w.Int32(ref AwardDungeonID);
            w.Int64(ref SelfDamageNumber);
            w.Int32(ref SelfCreditNumber);
            w.Int64(ref LastBossDamage);
            w.Int32(ref LastBossScore);
            var recommendCards = w.Count8(RecommendCards);
            var dungeons = w.Count8(Dungeons);
            var finishedDungeons = w.Count8(FinishedDungeons);
            w.Pairs(RecommendCards, recommendCards,
                static (w, ref cardID) => w.Int32(ref cardID), static (w, ref bonus) => w.Float(ref bonus));
            w.Pairs(Dungeons, dungeons,
                static (w, ref dungeonID) => w.Int32(ref dungeonID), static (w, ref open) => w.Bool(ref open));
            w.List(FinishedDungeons, finishedDungeons);
        }

        public string getFormatedTimeString(bool showPST) =>
            $"{BeginTime.getFormatedTimeString(showPST)} - {EndTime.getFormatedTimeString(showPST)}";
    }
}
