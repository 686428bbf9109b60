using ClientCore;

namespace World;

/// <summary>What so much of something brings, or a place up to this one.</summary>
public sealed class Prize
{
    public int At;
    public List<Reward> Rewards = [];
}
