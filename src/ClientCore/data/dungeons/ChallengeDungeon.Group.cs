/*
 * Describes a group of challenge dungeons with its opening times, first-victory rewards, bonus
 * heroes and texts. Sync serves both directions of the wire: a fixed part with the counts and text
 * lengths goes first, and the contents follow. Each count or length is kept in a local until its
 * content is due, so both halves must change together.
 */
namespace ClientCore;

public static partial class ChallengeDungeon
{
    /// <summary>Dungeons that open together for a time.</summary>
    public sealed class Group : IRecord
    {
        public int GroupID;
        public TimeInfo BeginTime = new();
        public TimeInfo EndTime = new();
        public bool AlwaysOpen;
        public bool Opened;

        /// <summary>Anything but 0 marks a new group.</summary>
        public int Flag;
        public List<Dungeon.MetaData> Dungeons = [];

        /// <summary>By dungeon.</summary>
        public OrderedDictionary<int, PassReward> PassRewards = [];
        public List<BonusCard> BonusCards = [];
        public string GroupName = "";
        public string GroupImageUrl = "";
        public string GroupBackgroundImageUrl = "";

        /// <summary>Days of the week, 0 for Monday.</summary>
        public List<int> OpenDays = [];

        public void Sync(Wire w)
        {
            w.Int32(ref GroupID);
            // Counts of the three record collections go ahead of the times, well before the
            // records themselves.
            var dungeons = w.Count16(Dungeons);
            var passRewards = w.Count16(PassRewards);
            var bonusCards = w.Count16(BonusCards);
            w.Record(ref BeginTime);
            w.Record(ref EndTime);
            var groupName = w.Length16(GroupName);
            var groupImageUrl = w.Length16(GroupImageUrl);
            var groupBackgroundImageUrl = w.Length16(GroupBackgroundImageUrl);
            w.Bool(ref AlwaysOpen);
            w.Bool(ref Opened);
            var openDays = w.Count8(OpenDays);
            // Flag is an int but travels as one byte, so a value above 255 would not survive the
            // trip.
            w.Byte(ref Flag);
            w.List(Dungeons, dungeons);
            // No separate key is sent: it is taken from each reward's DungeonID, so entries must
            // be stored under that same ID.
            w.Map(PassRewards, passRewards, reward => reward.DungeonID);
            w.List(BonusCards, bonusCards);
            w.Text(ref GroupName, groupName);
            w.Text(ref GroupImageUrl, groupImageUrl);
            w.Text(ref GroupBackgroundImageUrl, groupBackgroundImageUrl);
            // Days are ints in memory but single bytes on the wire, hence the element delegate.
            w.List(OpenDays, openDays, static (w, ref day) => w.Byte(ref day));
        }

        public string getFormatedTimeString(bool showPST) =>
            $"{BeginTime.getFormatedTimeString(showPST)} - {EndTime.getFormatedTimeString(showPST)}";
    }
}
