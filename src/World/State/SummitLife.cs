using ClientCore;

namespace World;

/// <summary>What the summit arena knows of one player.</summary>
public sealed class SummitLife : PlaceLife
{
    /// <summary>The ids of those who defend the player's place, a list a team; none for the strongest heroes.</summary>
    public List<List<int>> Teams = [];

    public int Victories;

    /// <summary>Up to when the player's hours here are paid.</summary>
    public DateTimeOffset PaidUntil;

    /// <summary>The fights of late, the newest last.</summary>
    public List<Fight> Fights = [];

    public sealed class Fight
    {
        public DateTimeOffset Time;
        public SummitArena.BattleRecord Record = new();
    }
}
