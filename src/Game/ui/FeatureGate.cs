using ClientCore;

namespace Game;

/// <summary>The level that something opens at, and what is told to players below it.</summary>
/// <param name="Refusal">Has room for the level.</param>
/// <param name="ReadLevel">The level; 0 where the server named none.</param>
internal sealed record FeatureGate(string Refusal, Func<int> ReadLevel)
{
    /// <summary>Guards the artifacts, whose slots every hero has.</summary>
    public static readonly FeatureGate Artifacts = new(SystemOnOffManager.ESystemOnOffType.SOFT_Halidom, "Vemt Cell Combine unlocks at Lv.{0}.");

    public FeatureGate(SystemOnOffManager.ESystemOnOffType feature, string refusal)
        : this(refusal, () => SystemsOnOff.Instance.GetSystemOpenLevel(feature))
    {
    }

    /// <summary>Counts the VIP level in place of the player's.</summary>
    public bool IsForVip { get; init; }

    public int Level => ReadLevel();

    public bool IsOpen => ((IsForVip ? Global.player?.VipLevel : Global.player?.Level) ?? 0) >= Level;

    /// <summary>What players read who have not come so far.</summary>
    public string Reason => string.Format(Refusal, Level);

    /// <summary>Tells a player who may not pass why.</summary>
    public bool LetPass()
    {
        if (IsOpen)
            return true;
        Message.Instance.sendNotice(Reason);
        return false;
    }
}
