namespace ClientCore;

/// <summary>One VIP level and the gift that comes with it.</summary>
public sealed class VipInfo : IRecord
{
    public int CurVipLevel;
    public int NextVipLevel;

    /// <summary>Whether the gift has been claimed.</summary>
    public bool Got;

    /// <summary>The gift's price in gems before the discount.</summary>
    public int OriginPrice;
    public int Price;
    public int Experience;
    public string Description = "";
    public List<Reward> Rewards = [];

    public void Sync(Wire w)
    {
        var description = Description.Replace("\n", @"\n");

        w.Byte(ref CurVipLevel);
        w.Byte(ref NextVipLevel);
        var rewards = w.Count8(Rewards);
        w.Bool(ref Got);
        w.Int32(ref OriginPrice);
        w.Int32(ref Price);
        var descriptionLength = w.Length32(description);
        w.Int32(ref Experience);
        w.Text(ref description, descriptionLength);
        w.List(Rewards, rewards, Reward.build);

        Description = description.Replace(@"\n", "\n");
    }

    public override string ToString() =>
        $"Lv.{CurVipLevel} -> Lv.{NextVipLevel} ({Experience}) {(Got ? Texts.Claimed : Texts.NotClaimed)}";

    /// <summary>The answer to claiming the gift.</summary>
    public enum Result
    {
        VRR_Failed = 0,
        VRR_Ok = 1,
        VRR_LevelLimitation = 2,
        VRR_Got = 3,
        VRR_NoEnoughGems = 4,
    }
}
