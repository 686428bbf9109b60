using ClientCore;

namespace World;

/// <summary>An event that stands in a file of <c>events</c>. Its number says how it works and how players see it.</summary>
public sealed class EventScript : RecurringEvent
{
    /// <summary>What players read about it.</summary>
    public string Text = "";

    /// <summary>Whether its number stands for a kind of event.</summary>
    public bool HasKind => EventKinds.Knows(ID);

    /// <summary>The level from which on players see it: that of what it is about.</summary>
    public int Level;

    /// <summary>Whether it never ends. It has no days then, and what it gives is there once.</summary>
    public bool IsForGood => Every == 0;

    /// <summary>How much more there is, in an event that makes something else bring more.</summary>
    public int Percent;

    /// <summary>The diamonds that make a day count, in an event that counts days.</summary>
    public int Gems;

    /// <summary>Stands for the event in its picture.</summary>
    public int Hero;

    /// <summary>What there is to reach, to buy or to win, in the order in which players see it.</summary>
    public List<Row> Rows = [];

    public sealed class Row
    {
        /// <summary>What the row is about, such as a hero. Without it, the row is known by its day, or by what is to be reached.</summary>
        public int ID;

        /// <summary>The day of the round that the row is about, from 1, or how many days have to count.</summary>
        public int Day;

        /// <summary>What is to be reached: an amount, a level, the last place of several.</summary>
        public int At;

        /// <summary>What counts for this row, in events where that differs.</summary>
        public Deed? Counts;

        /// <summary>What is to be done, with <c>{0}</c> for how much.</summary>
        public string Text = "";

        /// <summary>What has to be bought in the store for this.</summary>
        public string Product = "";
        public List<Reward> Price = [];

        /// <summary>In diamonds, before the event made it cheaper.</summary>
        public int OldPrice;

        /// <summary>How often a player may have it.</summary>
        public int Limit = 1;
        public List<Reward> Rewards = [];

        public int Key => ID > 0 ? ID : Day > 0 ? Day : At;
    }
}
