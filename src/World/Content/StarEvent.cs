using ClientCore;

namespace World;

/// <summary>A draw that is about one hero and open for some days, again and again with another hero.</summary>
public sealed class StarEvent
{
    public int ID;
    public string Name = "";

    /// <summary>A new round begins every so many days, and the first on this day of the week, from 0 for Monday.</summary>
    public int Every;
    public int Begins;

    /// <summary>The days for which a round is open.</summary>
    public int Lasts;

    /// <summary>The days before it for which it is seen already.</summary>
    public int Announced;

    /// <summary>The grade of the heroes whose turn comes.</summary>
    public DrawPool.Grade Grade;

    /// <summary>What each draw counts on the way to the goals and in the ranking.</summary>
    public int Points;

    public DrawPool Pool = new();

    /// <summary>What so many points bring, once a round.</summary>
    public List<Prize> Goals = [];

    /// <summary>What the places up to a number bring when the round is over, from 1.</summary>
    public List<Prize> Places = [];

    /// <summary>The round that is open or comes next, by the number of a day.</summary>
    public int RoundAt(int day)
    {
        var round = (day - Begins) / Every;
        return day < BeginOf(round) + Lasts ? round : round + 1;
    }

    /// <summary>The number of a round's first day.</summary>
    public int BeginOf(int round) => round * Every + Begins;

    public sealed class Prize
    {
        public int At;
        public List<Reward> Rewards = [];
    }
}
