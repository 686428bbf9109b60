using Engine;

namespace Game;

/// <summary>What a growth fund pays at one level.</summary>
public sealed class UGUI_GrowthFundRewardItem : Component
{
    public Label condition = null!;
    public SceneObject getButton = null!;
    public SceneObject gotImage = null!;
    public Label number = null!;

    /// <summary>What the server is told to claim it.</summary>
    public string JsonString { get; set; } = "{}";
}
