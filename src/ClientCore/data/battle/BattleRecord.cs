namespace ClientCore;

/// <summary>What the client reports of a finished battle.</summary>
public sealed partial class BattleRecord : IRecord
{
    /// <summary>Whole seconds since 1970 by the client's clock.</summary>
    public int StartTime;

    /// <inheritdoc cref="StartTime"/>
    public int EndTime;

    /// <summary>How many real seconds the battle ran.</summary>
    public float DeltaTime;

    /// <summary>The player's heroes.</summary>
    public List<ActorInfo> Actors = [];

    public BattleRecord()
    {
    }

    public BattleRecord(int startTime)
    {
        StartTime = startTime;
        EndTime = startTime;
    }

    public void Sync(Wire w)
    {
        w.Int32(ref StartTime);
        w.Int32(ref EndTime);
        w.Float(ref DeltaTime);
        w.List(Actors, w.Count32(Actors));
    }

    /// <summary>The form in which the finish requests take it.</summary>
    public byte[] toBytes() => Wire.BytesOf(this);
}
