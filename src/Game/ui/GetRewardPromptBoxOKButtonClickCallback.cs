using ClientCore;

namespace Game;

/// <summary>Called when the player has seen what they were given.</summary>
public delegate void GetRewardPromptBoxOKButtonClickCallback(List<Reward> rewards);
