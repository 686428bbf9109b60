using ClientCore;

namespace World;

/// <summary>What coming back brings.</summary>
public sealed class SignInCalendar
{
    /// <summary>The diamonds that a missed day takes.</summary>
    public int Price;

    /// <summary>For each day of a month; a shorter month leaves out the last.</summary>
    public List<Day> Days = [];

    /// <summary>For so many days of the same month.</summary>
    public List<Prize> Goals = [];

    public sealed class Day
    {
        public List<Reward> Rewards = [];

        /// <summary>The VIP level from which the day brings twice as much; 0 for none.</summary>
        public int Vip;
    }
}
