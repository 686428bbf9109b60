using ClientCore;

namespace World;

/// <summary>What a new player begins with.</summary>
public sealed class StartState
{
    public int Level = 1;
    public int VipLevel;
    public int HeadIcon;
    public List<int> Heroes = [];
    public int HeroLevel = 1;

    /// <summary>The places in the team that the first heroes take.</summary>
    public List<int> Places = [0, 1, 2];
    public List<Reward> Rewards = [];

    /// <summary>Beside those that everybody has.</summary>
    public List<GameFeature> Features = [];

    /// <summary>What the first letter holds; none is written without.</summary>
    public List<Reward> Welcome = [];

    /// <summary>0 begins with the tutorials; anything above has all of them done.</summary>
    public int GuideStep;

    /// <summary>The dungeons that were won with all stars.</summary>
    public List<int> Cleared = [];
}
