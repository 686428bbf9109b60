using ClientCore;

namespace World;

/// <summary>What bought diamonds bring besides.</summary>
public sealed class TopUpRules
{
    /// <summary>For so many diamonds since the first day, once each.</summary>
    public List<Prize> Goals = [];

    public DayEvent Days = new();
    public ExtraEvent Extras = new();

    /// <summary>Counts the days on which players buy enough.</summary>
    public sealed class DayEvent : RecurringEvent
    {
        /// <summary>The diamonds that make a day count.</summary>
        public int Gems;

        /// <summary>Stands in the event's picture.</summary>
        public int Hero;

        /// <summary>For so many days.</summary>
        public List<Prize> Goals = [];
    }

    /// <summary>Some products bring more than usual.</summary>
    public sealed class ExtraEvent : RecurringEvent
    {
        public Dictionary<string, List<Reward>> Products = [];
    }
}
