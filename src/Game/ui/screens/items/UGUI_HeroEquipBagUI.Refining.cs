/*
 * Feeds stones to the chosen piece for as long as a stone's button is held. onClickDown sends the
 * first request; each good answer in onEquipRefining starts RefineOn, which waits, works out a
 * larger portion and sends the next. The chain ends with a release, a failure or the choice of
 * another piece. Each success also asks for fresh figures, which OnGetEquipRefiningInfo draws and
 * keeps for the preview and for the notices of bonuses.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

// Refining with stones: one by a press, more and more while it is held.
public partial class UGUI_HeroEquipBagUI
{
    /// <summary>
    /// A lack of stones has no text here, because onEquipRefining opens a window for the missing
    /// stone instead.
    /// </summary>
    private static readonly Refusals<SysError> refineRefusals = new("System error")
    {
        [E_NoEnoughLevel] = "Cannot be enhanced, item at max level.",
        [E_MaxLevel] = "Reached the highest refine level.",
    };

    private const int MostAtOnce = 200;
    private const float BarTime = 0.2f;

    /// <summary>From an answer to the next stones, so that a tap takes one.</summary>
    private const double Pause = 0.25;

    public Label mRefineLevel = null!;
    public Label mRefineValue = null!;
    public Image mSlider = null!;
    public SceneObject mAfterObj = null!;

    /// <summary>Two lines each.</summary>
    public Label[] mBeforeRefineAttri = null!;
    public Label[] mAfterRefineAttri = null!;

    /// <summary>One a kind of stone.</summary>
    public Image[] mRefineMaterialsImage = null!;
    public Label[] mRefineMaterialsText = null!;
    public Label[] mRefineMaterialsNum = null!;
    public SceneObject mPreviewBtn = null!;
    public SceneObject mPreviewPage = null!;
    public Label mPreviewCurrentLevel = null!;
    public SceneObject mPreviewElement = null!;
    public GridLayout mPreviewGrid = null!;

    private EquipSystem.RefiningInfo? mRefineInfo;
    /// <summary>
    /// A place in this list is also the index of the stone's button, so onClickDown can look up
    /// what was pressed.
    /// </summary>
    private List<EquipSystem.RefiningOption> mOptionList = [];
    /// <summary>
    /// Stays set after the release, so that a late answer can still tell which stone was missing.
    /// </summary>
    private EquipSystem.RefiningOption? mOption;

    /// <summary>A stone is held since a time, and so many go with the next request.</summary>
    private bool isClickState;
    private double AddStartTime;
    private int addNum = 1;

    [Hears]
    public void OnGetEquipRefiningInfo(EquipSystem.RefiningInfo info)
    {
        if (info.ItemIndex != currentSelectItem?.Index || defaultSubIndex != RefinePage)
            return;
        mRefineInfo = info;
        ShowPage(RefinePage);
        updateCurSelectEquip();
        mPreviewBtn.SetActive(info.ExtraInfo.Count > 0);
        var level = currentSelectItem.RefiningLevel;
        mRefineLevel.Text = $"Lv:{level}";
        // A maximum below 1 marks the highest level. The same test on the bar also keeps the
        // division from a zero: 30 of 120 fills a quarter, the highest level all of it.
        mRefineValue.Text = info.MaxExperience < 1 ? "MAX" : $"{info.CurExperience}/{info.MaxExperience}";
        FillBar(info.MaxExperience < 1 ? 1 : (float)info.CurExperience / info.MaxExperience);
        mAfterObj.SetActive(info.NewAttributes.Count > 0);
        var next = WithBonuses(info.NewAttributes, level + 1);
        // A piece without refined attributes yet shows those of the next level with 0, so that
        // both columns name the same ones.
        ShowLines(mBeforeRefineAttri, info.OldAttributes.Count > 0 ? WithBonuses(info.OldAttributes, level) : next.Select(static a => KeyValuePair.Create(a.Key, 0)));
        ShowLines(mAfterRefineAttri, next);
        ShowStones(info.Options);

        // Adds the bonuses of all levels up to the one reached. With a bonus of 20 at level 5, a
        // piece at level 4 shows it only in the column for the next level. The sum is a copy, so
        // the attributes in info stay as received.
        OrderedDictionary<MagicAttribute, int> WithBonuses(OrderedDictionary<MagicAttribute, int> refined, int reached)
        {
            OrderedDictionary<MagicAttribute, int> sum = new(refined);
            foreach (var (attribute, value) in info.ExtraInfo.Where(b => b.Level <= reached).SelectMany(static b => b.Attributes))
                sum[attribute] = sum.GetValueOrDefault(attribute) + value;
            return sum;
        }
    }

    public void onClickDown(int nIndex)
    {
        AddStartTime = Clock.Time;
        GuideStepBase.TryComplete("GuideStepEquipRefine.TryCompleteStep6");
        // A button without a stone in the list yields null and sends nothing; isClickState then
        // stays as it was.
        if (currentSelectItem is not { } piece || mOptionList.ElementAtOrDefault(nIndex) is not { } option)
            return;
        (isClickState, mOption) = (true, option);
        Refine(piece.Index);
    }

    /// <summary>
    /// A request already sent still gets its answer, but no other follows. The portion goes back to
    /// 1 for the next press.
    /// </summary>
    public void onClickUp() => (isClickState, addNum) = (false, 1);

    [Hears]
    public void onEquipRefining(int itemIndex, SysError result, bool levelup, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        if (result != E_Ok)
        {
            // Comes before the kinds of failure are told apart, so that each of them ends the
            // hold.
            isClickState = false;
            if (result == E_NoEnoughMaterial && mOption is { } missing)
            {
                var item = ItemTemplateSet.Instance.getItemTemplate(missing.ItemType, missing.ItemID);
                UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = item, needOpenOther = false });
                return;
            }

            refineRefusals.Tell(result);
            return;
        }

        // Only an answer starts the next round, so a held button never has two requests of its
        // chain under way.
        if (isClickState)
            Run(RefineOn(itemIndex));

        if (levelup)
        {
            ShowGains(GainsOf(oldAttributes, newAttributes));
            TellBonuses();
            AskForHero();
        }

        // Needed even without a new level, since experience and the number of stones have changed.
        Client?.getEquipRefiningInfo(itemIndex);
    }

    public void onClickPreview()
    {
        // Does nothing until the first figures have come, as the bonuses are taken from them.
        if (mRefineInfo is not { } info || currentSelectItem is not { } piece)
            return;
        mPreviewPage.SetActive(true);
        mPreviewCurrentLevel.Text = $"Level:{piece.RefiningLevel}";
        mPreviewElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mPreviewGrid);
        foreach (var bonus in info.ExtraInfo)
            UIManager.Instance.AddChildElementByTemplete(mPreviewElement, $"{bonus.Level}").Get<UGUI_PreviewElement>()!.setElement(bonus, piece.RefiningLevel >= bonus.Level);
        UIManager.Instance.ReCalculateGridRect(mPreviewGrid);
    }

    public void onClickClosePreview() => mPreviewPage.SetActive(false);

    /// <summary>How many stones go at once after so many seconds.</summary>
    public static int PortionAfter(int seconds) => Math.Clamp(seconds / 3 * 5 * (seconds / 5 + 1), 1, MostAtOnce);

    /// <summary>The hero of the main team may wear the piece.</summary>
    private static void AskForHero()
    {
        // An index of -1 stands for no hero, and then nothing is asked.
        if (UGUI_FormationMainUI.mCurrentCardIndex != -1)
            ClientData.CardsData.getCard(UGUI_FormationMainUI.mCurrentCardIndex, true);
    }

    private static void ShowLines(Label[] lines, IEnumerable<KeyValuePair<MagicAttribute, int>> attributes)
    {
        // Attributes beyond the lines are dropped, and lines left over are emptied so that no old
        // text remains.
        var texts = attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value).Trim()).ToArray();
        for (var i = 0; i < lines.Length; i++)
            lines[i].Text = texts.ElementAtOrDefault(i) ?? "";
    }

    private IEnumerator<Wait?> RefineOn(int piece)
    {
        yield return Wait.Seconds(Pause);
        // Checked after the pause, because the player may have let go or chosen another piece
        // meanwhile.
        if (!isClickState || piece != currentSelectItem?.Index)
            yield break;
        // Whole seconds count, and PortionAfter's divisions drop remainders. Under 3 seconds it
        // stays at 1; 3 give 1 * 5 * 1 = 5, 6 give 2 * 5 * 2 = 20, 15 give 5 * 5 * 4 = 100, and
        // from 24 on it is 200.
        addNum = PortionAfter((int)(Clock.Time - AddStartTime));
        Refine(piece);
    }

    /// <summary>
    /// Needs mOption; onClickDown sets it before the first call, and RefineOn goes on with the same
    /// stone.
    /// </summary>
    private void Refine(int piece) => Client?.equipRefining(piece, (int)mOption!.ItemType, mOption.ItemID, addNum);

    /// <summary>The bar grows before the player's eyes; for a new level it begins anew.</summary>
    private void FillBar(float share)
    {
        // From 0.9 to 0.2 the bar jumps; from 0.2 to 0.5 it glides.
        if (mSlider.FillAmount > share)
            mSlider.FillAmount = share;
        else
            TweenImageProcess.Begin(mSlider.Object, BarTime, share);
    }

    private void ShowStones(List<EquipSystem.RefiningOption> options)
    {
        // Sorted by ID, so that a stone keeps its button whatever order the answer has. The text
        // and number labels must be at least as many as the images.
        mOptionList = [.. options.OrderBy(static o => o.ItemID).Take(mRefineMaterialsImage.Length)];
        for (var i = 0; i < mOptionList.Count; i++)
        {
            var option = mOptionList[i];
            var owned = ClientData.BagData.GetMaterialNumInBag(option.ItemType, option.ItemID);
            mRefineMaterialsNum[i].Text = $"{owned}";
            mRefineMaterialsText[i].Text = $"EXP +{option.Experience}";
            mRefineMaterialsImage[i].Show(ItemLook.IconOf(ItemTemplateSet.Instance.getItemTemplate(option.ItemType, option.ItemID)));
            // Grey is only a look: a press still sends a request.
            mRefineMaterialsImage[i].Look = owned < 1 ? Looks.Grey : null;
        }
    }

    /// <summary>Tells what the level that was just reached brings for good.</summary>
    private void TellBonuses()
    {
        // The bonuses come from the last figures, but the level is read from the piece now. At
        // level 5 only a bonus for exactly 5 is told, not again the one for 3.
        foreach (var bonus in mRefineInfo?.ExtraInfo.Where(b => b.Level == currentSelectItem?.RefiningLevel) ?? [])
        {
            if (bonus.Attributes.Count > 0)
                Message.Instance.sendHighNotice("Activate " + string.Join(' ', bonus.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value))));
            // A bonus without a skill has an ID of 0 or less; a skill without a name is passed
            // over.
            if (bonus.SkillID > 0 && SkillTemplateSet.Instance.getSkillTemplate(bonus.SkillID).Name is { Length: > 0 } name)
                Message.Instance.sendHighNotice($"Activate[{name}]");
        }
    }
}
