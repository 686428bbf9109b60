namespace ClientCore;

/// <summary>An achievement or a daily task.</summary>
public sealed partial class Achievement : IRecord
{
    public int ID;
    public Type AchiType;

    /// <summary>What must be reached.</summary>
    public int AchiValue;
    public int Level;

    /// <summary>Whether the player can go and complete it now.</summary>
    public bool CanFinish;

    /// <summary>Whether it is complete and its rewards wait.</summary>
    public bool Finished;
    public string Name = "";
    public string Description = "";
    public string Icon = "";
    public List<Reward> Rewards = [];

    public void Sync(Wire w)
    {
        w.Int32(ref ID);
        var name = w.Length32(Name);
        var description = w.Length32(Description);
        var icon = w.Length32(Icon);
        w.Enum32(ref AchiType);
        w.Int32(ref AchiValue);
        w.Int32(ref Level);
        w.Bool(ref CanFinish);
        w.Bool(ref Finished);
        var rewards = w.Count8(Rewards);
        w.Text(ref Name, name);
        w.Text(ref Description, description);
        w.Text(ref Icon, icon);
        w.List(Rewards, rewards, Reward.build);
    }

    public override string ToString() => $"{Description} {(Finished ? Texts.Done : Texts.NotDone)}";
}
