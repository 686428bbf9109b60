/*
 * Shows what an artifact's enhancement and refine levels give it, from two separate server
 * answers. Ask sends both requests, and each handler fills its own labels. The page appears with
 * the refining answer, whichever comes first, so the enhancement lines may be filled in later.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What an artifact owes to its levels, and what they have still to bring.</summary>
public sealed partial class UGUI_ArtifactInfo : ArtifactPage
{
    public Label mEnchatLevelText = null!;
    public Label mEnchatAttriText = null!;
    public Label mRefineLevelText = null!;
    public Label mRefineAttriText = null!;
    public GridLayout mSkillGrid = null!;

    /// <summary>Copied for every bonus.</summary>
    public SceneObject mSkillElement = null!;

    public override void Ask(Item piece)
    {
        Client?.getHalidomEnchantInfo(piece.Index);
        Client?.getHalidomRefiningInfo(piece.Index);
    }

    /// <summary>
    /// Fills the labels without showing the page; an answer for an artifact the player has since
    /// left is dropped.
    /// </summary>
    [Hears]
    public void onGetHalidomEnchantInfo(HalidomSystem.EnchantInfo info)
    {
        if (Pages.IsAbout(info.ItemIndex))
            Show(mEnchatLevelText, $"Enhancement Level: {Piece?.EnchantLevel}", mEnchatAttriText, info.CurAttributes);
    }

    [Hears]
    public void onGetHalidomRefiningInfo(HalidomSystem.RefiningInfo info)
    {
        if (!Pages.IsAbout(info.ItemIndex))
            return;
        Show(mRefineLevelText, $"Refine Level: {Piece?.RefiningLevel}", mRefineAttriText, info.CurAttributes);
        // Without a Piece the comparison with null is false, so no bonus counts as reached.
        UIManager.Instance.Fill(mSkillGrid, mSkillElement, "bonus", info.ExtraInfo, (UGUI_PreviewElement row, LevelBonus bonus) =>
            row.setSimpleElement(bonus, Piece?.RefiningLevel >= bonus.Level));
        Pages.Show(this);
    }

    private static void Show(Label title, string level, Label lines, IEnumerable<KeyValuePair<MagicAttribute, int>> attributes)
    {
        title.Text = level;
        lines.Text = string.Join('\n', attributes.Select(static a => $"{MagicAttributeConverter.convertString(a.Key)}:{UGUI_HeroEquipUI.GetEquipValueByAttr(a.Key, a.Value)}"));
    }
}
