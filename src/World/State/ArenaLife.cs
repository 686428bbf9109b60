using ClientCore;

namespace World;

/// <summary>What the arena knows of one player.</summary>
public sealed class ArenaLife : PlaceLife
{
    /// <summary>The indexes of those who defend the player's place; none for the main team.</summary>
    public List<int> Team = [];

    /// <summary>The fights of late, the newest last.</summary>
    public List<Fight> Fights = [];

    public sealed class Fight
    {
        public DateTimeOffset Time;
        public Arena.RecordInfo Record = new();
    }
}
