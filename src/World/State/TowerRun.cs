using ClientCore;

namespace World;

/// <summary>A climb of the endless tower, and what it has brought. It is told until the next one begins.</summary>
public sealed class TowerRun : Climb
{
    public bool IsOn;

    /// <summary>The floor that was begun last.</summary>
    public int Floor;

    /// <summary>The battle on that floor; empty once it is over.</summary>
    public string Battle = "";
    public int Gold;
    public int Coins;
    public List<Reward> Found = [];
}
