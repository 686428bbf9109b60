/*
 * Carries everything shown about one dungeon before a battle: its kind, stars, attempts, cost,
 * gains, conditions, enemies and possible loot. Sync reads or writes it in a single pass, with
 * numbers, counts and text lengths first and the contents of lists and texts after them.
 */
namespace ClientCore;

public partial class Dungeon
{
    /// <summary>A dungeon as the player sees it before starting.</summary>
    public sealed class Detail : IRecord
    {
        public int ID;
        public Type Type;
        public GameType GameType;
        public int Star;

        /// <summary>The star conditions met so far, the first one in the lowest bit.</summary>
        public uint StarFlags;
        public int Vitality;

        /// <summary>Attempts left today.</summary>
        public int ChallengeNum;

        /// <summary>Attempts a day; below 1 there is no limit.</summary>
        public int MaxChallengeNum;
        public bool CanChallenge;
        public int Experience;
        public int CardExperience;
        public int Gold;
        public int Honours;

        /// <summary>The item that a sweep uses up.</summary>
        public Item.Type RaidsItemType;
        public int RaidsItemID;
        public int RaidsItemNumOwned;
        public List<StarCondition> StarConditions = [];

        /// <summary>Hero ids.</summary>
        public List<int> Monsters = [];
        public List<Loot> Items = [];
        public List<Reward> ExtraReward = [];
        public string Name = "";
        public string Description = "";

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Enum8(ref Type);
            w.Enum8(ref GameType);
            // An int in memory but one byte on the wire, so the value must stay within 0 to 255.
            w.Byte(ref Star);
            // A value of 5, binary 101, means that the first and third conditions are met.
            w.UInt32(ref StarFlags);
            // This count stands among the numbers, well before the other counts, and is held until
            // the conditions themselves come.
            var starConditions = w.Count8(StarConditions);
            w.Int32(ref Vitality);
            w.Int32(ref ChallengeNum);
            w.Int32(ref MaxChallengeNum);
            // Travels as a value of its own and is not worked out from the attempts left.
            w.Bool(ref CanChallenge);
            w.Int32(ref Experience);
            w.Int32(ref CardExperience);
            w.Int32(ref Gold);
            w.Int32(ref Honours);
            w.Enum32(ref RaidsItemType);
            w.Int32(ref RaidsItemID);
            w.Int32(ref RaidsItemNumOwned);
            var monsters = w.Count32(Monsters);
            var items = w.Count32(Items);
            var extraReward = w.Count32(ExtraReward);
            // The name has an 8-bit length and the description a 16-bit one, so a name can't be
            // longer than 255.
            var name = w.Length8(Name);
            var description = w.Length16(Description);
            // From here on the contents follow in the order of their counts.
            w.List(StarConditions, starConditions);
            w.List(Monsters, monsters);
            w.List(Items, items);
            w.List(ExtraReward, extraReward, Reward.build);
            w.Text(ref Name, name);
            w.Text(ref Description, description);
        }
    }
}
