using ClientCore;
using Engine;

namespace Game;

/// <summary>One line of a list of fates.</summary>
public sealed class UGUI_HeroCombinationBrief : Component
{
    public Image combinationSpr = null!;
    public Label? combinatioName;

    /// <summary>Celebrates a fate that has just become active.</summary>
    public SceneObject? combinatioEffect;

    /// <summary>Tells what heroes have together.</summary>
    public void SetCombinationInfo(CardRelation cardRelation)
    {
        var (text, isActive) = UGUI_HeroCombinationDetail.Describe(cardRelation);
        Show($"{cardRelation.Name}: {text}", isActive);
    }

    /// <summary>Tells what a hero has of a piece of equipment.</summary>
    public void SetCombinationInfo(EquipSystem.RelationInfo equipRelation) =>
        Show($"{equipRelation.Name}: {UGUI_HeroCombinationDetail.Describe(equipRelation)}", equipRelation.Enabled);

    internal void Show(string text, bool isActive) => combinatioName.Show(isActive ? text : UGUI_HeroCombinationDetail.Grey(text));
}
