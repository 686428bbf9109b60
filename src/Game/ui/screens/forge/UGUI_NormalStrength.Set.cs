/*
 * Shows the set that the piece belongs to: its parts, with the worn ones marked, and its bonuses,
 * lit when enough parts are worn together. ShowSet builds it anew from the bonuses in mInfo and
 * the gear of whoever wears the piece, and ShowBonus colours the lines. It runs when new info
 * arrives, after mInfo is stored, and again from ShowChange.
 */
using ClientCore;
using Engine;

namespace Game;

// The set that the piece belongs to.
public partial class UGUI_NormalStrength
{
    private static readonly Color inForce = new(180 / 255f, 1, 221 / 255f);
    private static readonly Color missing = new(0.5f, 0.5f, 0.5f);

    /// <summary>Seen for pieces of a set.</summary>
    public SceneObject mSet = null!;
    public Layout mItemGrid = null!;

    /// <summary>Copied for every piece of the set.</summary>
    public SceneObject mItemElement = null!;
    public Layout mAttriGrid = null!;

    /// <summary>Copied for every bonus.</summary>
    public SceneObject mAttriElement = null!;
    public Label mSkillText = null!;
    public Image mSkillDot = null!;

    /// <summary>
    /// When ShowChange calls, mInfo may still be about a piece shown earlier, hence the check
    /// against the page.
    /// </summary>
    private void ShowSet()
    {
        // The first bonus is for two pieces that are worn together, the next for three, and so on.
        if (mInfo is not { Tiers: var bonuses } || !Pages.IsAbout(mInfo.ItemIndex))
            return;
        mSet.SetActive(bonuses.Count > 0);
        mItemElement.SetActive(false);
        mAttriElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mItemGrid);
        UIManager.Instance.ClearNoActiveChildElment(mAttriGrid);
        if (bonuses.Count == 0 || Piece is not { } piece)
            return;
        // Worn gear is compared by type and ID, not by Index, so any copy of a part counts. A
        // piece that nobody wears gives an empty list, and then no bonus is in force.
        var worn = OwnedItems.WearerOf(piece.Index)?.Equipments.Values.Select(static e => e.item).OfType<Item>().Select(static i => (i.ItemType, i.ID)).ToList() ?? [];
        var pieces = ItemTemplateSet.Instance.getItemTemplateByTierID(bonuses[0].TierID) ?? [];
        foreach (var part in pieces)
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mItemElement, $"{(int)part.ItemType}_{part.ID}");
            cell.Get<UGUI_ClickItem>()!.mItem = part;
            var look = cell.Get<UGUI_ItemTipsGrid>()!;
            look.SetIcon(part.IconName);
            look.SetQuality(part.Quality);
            look.mSelect.SetActive(worn.Contains((part.ItemType, part.ID)));
        }

        var together = pieces.Count(p => worn.Contains((p.ItemType, p.ID)));
        foreach (var (i, bonus) in bonuses.Index())
        {
            // With three parts worn, i = 0 needs 2 and i = 1 needs 3, so both are on, while i = 2
            // needs 4 and stays off.
            var isOn = together >= i + 2;
            var line = UIManager.Instance.AddChildElementByTemplete(mAttriElement, "attri");
            var gains = bonus.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipStarUpAndTireValueStr(a.Key, a.Value).Trim());
            // The first label and the first image in the copy are used, so their order in the
            // template matters.
            ShowBonus(line.GetInChildren<Label>(true).First(), line.GetInChildren<Image>(true).First(), $"{i + 2}: {string.Join(", ", gains)}", isOn);
            if (SkillTemplateSet.Instance.getSkillTemplate(bonus.SkillID) is { Name.Length: > 0 } skill)
                ShowBonus(mSkillText, mSkillDot, $"{skill.Name} Lv.{skill.Level}: {skill.CurrentHurtValue}", isOn);
            else
                ShowBonus(mSkillText, mSkillDot, "No set skills!", isOn: false);
        }
    }

    private static void ShowBonus(Label words, Image dot, string text, bool isOn)
    {
        words.Text = text;
        words.Color = isOn ? inForce : missing;
        dot.Look = isOn ? null : Looks.Grey;
    }
}
