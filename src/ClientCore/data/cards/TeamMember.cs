namespace ClientCore;

/// <summary>A hero as he is shown in another player's team.</summary>
public abstract class TeamMember : IRecord
{
    public int ID;
    public int Type;
    public int Star;
    public int Quality;
    public int Level;

    public void Sync(Wire w)
    {
        w.Int32(ref ID);
        w.Int32(ref Type);
        w.Int32(ref Star);
        w.Int32(ref Quality);
        w.Int32(ref Level);
    }
}
