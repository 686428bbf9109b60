namespace World;

/// <summary>Packs that are sold for some time.</summary>
public sealed class OfferRules
{
    public List<PackEvent> Events = [];

    /// <summary>Packs that come with a new level.</summary>
    public List<Pack> Levels = [];

    /// <summary>For how long such a pack is there, from when the player first sees it.</summary>
    public int LevelHours;

    /// <summary>Sells some of its packs in each round, and others in the next.</summary>
    public sealed class PackEvent : RecurringEvent
    {
        /// <summary>How many a round has.</summary>
        public int Places = 1;
        public List<Pack> Packs = [];

        /// <summary>What a player sees in the round that is open or comes next: packs for the highest level that was reached.</summary>
        public IEnumerable<Pack> PacksAt(DateTime now, int level)
        {
            var suitable = Packs.Where(pack => pack.Level <= level).GroupBy(static pack => pack.Level).MaxBy(static group => group.Key)?.ToList() ?? [];
            return suitable.Count <= Places ? suitable : Enumerable.Range(RoundAt(now) * Places, Places).Select(number => suitable[number % suitable.Count]);
        }
    }
}
