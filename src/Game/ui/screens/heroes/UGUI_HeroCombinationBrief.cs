using Engine;

namespace Game;

/// <summary>One line of a list of fates.</summary>
public sealed class UGUI_HeroCombinationBrief : Component
{
    public Image combinationSpr = null!;
    public Label? combinatioName;

    /// <summary>Celebrates a fate that has just become active.</summary>
    public SceneObject? combinatioEffect;
}
