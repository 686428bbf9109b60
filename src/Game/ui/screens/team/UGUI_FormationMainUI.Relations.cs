using ClientCore;
using Engine;

namespace Game;

// The fates of the hero: what he gets from others in the house, and from single pieces of equipment.
public partial class UGUI_FormationMainUI
{
    private const double EffectTime = 1.5;

    public GridLayout mCombinationGrid = null!;

    /// <summary>One line; copied for each fate.</summary>
    public SceneObject mCombinationElement = null!;

    /// <summary>There are some to be seen since the window opened first, at least those of the hero before.</summary>
    private bool hasFates;

    [Hears]
    public void onGetCardRelation(int index, List<CardRelation> relation)
    {
        if (Client?.Question is C2S_GetCardRelation { CardID: var asked } && asked != mCurSelCard?.ID)
            return;
        UIManager.Instance.ClearNoActiveChildElment(mCombinationGrid);
        if (mCurSelCard is null)
            return;
        hasFates = true;
        var fresh = RelationActiveManager.Instance;
        var isChanged = false;
        foreach (var entry in relation)
        {
            var isActive = entry.Cards.Values.All(static isThere => isThere);
            var line = AddRelation("crelation", entry.Name, isActive);
            if (!isActive || !fresh.IsHave(entry.Name))
                continue;
            line.combinatioEffect?.SetActive(true);
            line.combinatioEffect?.DestroyAfter(EffectTime);
            fresh.RemoveRelation(entry.Name);
            isChanged = true;
        }

        if (isChanged)
            fresh.SaveToFile();
    }

    [Hears]
    public void onGetEquipRelations(int cardIndex, List<EquipSystem.RelationInfo> relations)
    {
        if (mCurSelCard is null || (Client?.Question is C2S_GetEquipRelations { CardID: var asked } && asked != mCurSelCard.ID))
            return;
        foreach (var entry in relations)
            AddRelation("erelation", entry.Name, entry.Enabled);
    }

    private UGUI_HeroCombinationBrief AddRelation(string name, string text, bool isActive)
    {
        var line = UIManager.Instance.AddChildElementByTemplete(mCombinationElement, name).Get<UGUI_HeroCombinationBrief>()!;
        line.Show(text, isActive);
        if (isActive)
            UIManager.Instance.ReductionImageColor(line.combinationSpr);
        else
            UIManager.Instance.FadeImageColor(line.combinationSpr);
        return line;
    }
}
