/*
 * Shows what one more star would change on the chosen piece, what it costs, and sends the request
 * for it. Star info for the piece still chosen redraws the page: star rows, skill, attributes and
 * materials. A press on the button sends the upgrade; success switches on an effect, and a
 * coroutine waits for it to end before it tells the gains and asks for star info again, which
 * leads back to the redraw. The effect object doubles as the flag that holds back presses while it
 * plays.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

// Stars for materials and spare pieces of the same kind.
public partial class UGUI_HeroEquipBagUI
{
    private static readonly Refusals<SysError> starRefusals = new("System error") { [E_NoEnoughMaterial] = "Not enough materials. " };

    /// <summary>
    /// In seconds; also how long presses on the button stay without effect after a success.
    /// </summary>
    private const double StarEffectTime = 1.5;

    /// <summary>
    /// Runs parallel to mStarsAfter: ShowStarRows walks both with one index, up to the length of
    /// this array.
    /// </summary>
    public Image[] mStarsBefore = null!;
    public Image[] mStarsAfter = null!;
    public SceneObject mStarsAfterParent = null!;
    public Picture mFullStarSprite = null!;

    /// <summary>Two lines each.</summary>
    public Label[] mBeforeAttri = null!;
    public Label[] mAfterAttri = null!;
    public Label mSkillLabel = null!;
    public Button mBtn = null!;
    public SceneObject mMaxLevel = null!;
    public GridLayout mMaterialGrid = null!;
    public SceneObject mMaterialElement = null!;

    /// <summary>Warns that pieces of equipment are used up.</summary>
    public Label mCostSelfNotice = null!;
    public SceneObject mStarUpEffect = null!;

    /// <summary>Tells that the chosen piece can win a star now.</summary>
    public SceneObject mNormalUpstarHint = null!;

    [Hears]
    public void OnGetEquipUpgradeStarInfo(EquipSystem.UpgradeStarInfo info)
    {
        // An answer can arrive after the player has turned to another piece; drawing it would put
        // foreign values beside the chosen one.
        if (currentSelectItem is not { } piece || info.ItemIndex != piece.Index)
            return;
        ShowStarRows(piece, info.Max);
        ShowSkill(info.Skills.FirstOrDefault());
        // Where there are no old attributes yet, the new ones are listed with 0, so that both
        // columns name the same attributes in the same order.
        ShowStarLines(mBeforeAttri, info.OldAttributes.Count > 0 ? info.OldAttributes : info.NewAttributes.Select(static a => KeyValuePair.Create(a.Key, 0)));
        ShowStarLines(mAfterAttri, info.NewAttributes);
        // Draws the cells and tells in one go whether they are all covered, so it has to run
        // before the hint below.
        var isEnough = ShowMaterials(piece, info);
        mBtn.SetActive(!info.Max);
        mMaxLevel.SetActive(info.Max);
        mNormalUpstarHint.SetActive(isEnough && !info.Max && rising.IsOpen);
    }

    public void clickUpstar()
    {
        // The effect is on from the successful reply until setCanClick switches it off, so a press
        // in between sends nothing.
        if (currentSelectItem is { } piece && !mStarUpEffect.IsSwitchedOn)
            Client?.equipUpgradeStar(piece.Index);
    }

    [Hears]
    public void onEquipUpgradeStar(int itemIndex, SysError result, int skillID, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        if (result == E_Ok)
        {
            mStarUpEffect.SetActive(true);
            // The gains are put into a list now, so the coroutine holds finished lines instead of
            // reading the dictionaries after the wait.
            Run(setCanClick(itemIndex, [.. GainsOf(oldAttributes, newAttributes)]));
            return;
        }

        starRefusals.Tell(result);
    }

    public void onClickItem(UGUI_ClickItem cell)
    {
        if (cell.mItem is { } item)
            UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = item, needOpenOther = false });
    }

    /// <summary>Pieces of a kind on which nobody has worked, without the piece itself.</summary>
    private static int CopiesOf(ItemTemplate kind, Item piece) => ClientData.BagData.GetEquipListInBag(kind.ItemType, kind.ID)
        .Count(i => i.Index != piece.Index && i is { EnchantLevel: <= 1, RefiningLevel: <= 0, Star: <= 0 });

    private static void ShowStarLines(Label[] lines, IEnumerable<KeyValuePair<MagicAttribute, int>> attributes)
    {
        // Labels left over are emptied and attributes beyond the last label are not shown: one
        // attribute on two labels gives one text and one "".
        var texts = attributes.Select(static a => UGUI_HeroEquipUI.GetEquipStarUpAndTireValueStr(a.Key, a.Value).Trim()).ToArray();
        for (var i = 0; i < lines.Length; i++)
            lines[i].Text = texts.ElementAtOrDefault(i) ?? "";
    }

    private IEnumerator<Wait?> setCanClick(int itemIndex, List<string> gains)
    {
        // The rest waits for the effect, so gains and new values don't appear beneath it.
        yield return Wait.Seconds(StarEffectTime);
        mStarUpEffect.SetActive(false);
        ShowGains(gains);
        AskForHero();
        updateCurSelectEquip();
        OpenEquipPanel();
        // Asks for the piece that was upgraded, not the one chosen by now; if these differ, the
        // index check in OnGetEquipUpgradeStarInfo drops the answer.
        Client?.getEquipUpgradeStarInfo(itemIndex);
    }

    private void ShowStarRows(Item piece, bool isMax)
    {
        mStarsAfterParent.SetActive(!isMax);
        for (var i = 0; i < mStarsBefore.Length; i++)
        {
            // A place is shown if the quality grants it or a star already fills it, so stars
            // beyond the places of the quality still appear.
            var isThere = i < piece.Star || i < UGUI_EquipTipsGrid.PlacesFor(piece.Quality);
            mStarsBefore[i].SetActive(isThere);
            mStarsAfter[i].SetActive(isThere);
            mStarsBefore[i].OverridePicture = i < piece.Star ? mFullStarSprite : null;
            // One star more than before, hence <= instead of <: with Star 2 the first row has
            // places 0 and 1 filled, the second 0, 1 and 2.
            mStarsAfter[i].OverridePicture = i <= piece.Star ? mFullStarSprite : null;
        }
    }

    private void ShowSkill(EquipSystem.UpgradeStarInfo.SkillInfo? info)
    {
        mSkillLabel.SetActive(info is { SkillID: > 0 });
        if (info is not { SkillID: > 0 })
            return;
        var skill = SkillTemplateSet.Instance.getSkillTemplate(info.SkillID);
        mSkillLabel.Text = info.Enabled
            ? $"{skill.Name}(lv{skill.Level}):{skill.CurrentHurtValue}"
            : $"{info.Star}-Star Skill:{skill.Name}({skill.Level}) {skill.CurrentHurtValue}";
        // A null look takes the grey off again, which matters as the same label serves one piece
        // after another.
        foreach (var image in mSkillLabel.Object.GetInChildren<Image>())
            image.Look = info.Enabled ? null : Looks.Grey;
    }

    /// <returns>Whether all of it is there.</returns>
    private bool ShowMaterials(Item piece, EquipSystem.UpgradeStarInfo info)
    {
        mMaterialElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mMaterialGrid);
        var needs = info.Materials.Select(m => (Item: ItemTemplateSet.Instance.getItemTemplate(m.ItemType, m.ItemID), m.ItemNum, Owned: m.ItemNumOwned)).ToList();
        // The piece's own kind comes first. Its owned count of 0 is not used for types up to
        // T_Halidom, as CopiesOf counts those in the bag below.
        if (info.SelfCost > 0)
            needs.Insert(0, (piece.Template, info.SelfCost, 0));
        mCostSelfNotice.SetActive(needs.Exists(static n => n.Item.ItemType <= Item.Type.T_Halidom));
        var isEnough = true;
        foreach (var (item, needed, owned) in needs)
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mMaterialElement, "material").Get<UGUI_ItemGridInfo>()!;
            // &= evaluates its right side even when isEnough is already false, so the cells after
            // a missing material are still filled. A && would skip them.
            isEnough &= cell.ShowNeed(item, item.ItemType <= Item.Type.T_Halidom ? CopiesOf(item, piece) : owned, needed);
        }

        return isEnough;
    }
}
