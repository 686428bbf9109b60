/*
 * Runs the hall of fame window: a grid of tiers, a page with the galleries of one tier, and a page
 * with all stages of one gallery. Opening asks for the tiers, and a click on an open tier asks for
 * its galleries. Their answer keeps all stages in mCurHandbooks and one stage of each gallery in
 * mCurTempList, from which the scrolling list is drawn. Activating a stage sends its ID; on
 * success the window asks for galleries and tiers again instead of changing its lists itself.
 */
using ClientCore;
using Engine;
using static ClientCore.HallOfFame;
using HeroSet = ClientCore.HallOfFame.Handbook;

namespace Game;

/// <summary>The hall of fame: galleries of heroes who make the whole team stronger once all of them have come far enough.</summary>
public sealed partial class UGUI_HallOfFameUI : UGUI_UIBase
{
    private const int mRuleSystemID = 34;
    private const float EffectTime = 1;

    private static readonly Refusals<SysError> refusals = new("System error.") { [SysError.E_Cannot] = "Operation too frequent." };

    /// <summary>By turns, for the tiers.</summary>
    public Picture[] mSprites = null!;

    /// <summary>The galleries that are active.</summary>
    public Label mReachedLabel = null!;

    /// <summary>Their points.</summary>
    public Label mUnReachLabel = null!;
    public GridLayout mBookGrid = null!;

    /// <summary>Copied for every tier.</summary>
    public SceneObject mBookElement = null!;

    public SceneObject mSelectPage = null!;
    public Label mSelectBookName = null!;
    public RecycledList mSelectScrollRect = null!;
    public SceneObject mSelectEffect = null!;

    public SceneObject mSelectPropertyPage = null!;
    public GridLayout mSelectPropertyGrid = null!;

    /// <summary>Copied for every stage.</summary>
    public SceneObject mSelectPropertyElement = null!;

    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;

    /// <summary>
    /// The total bonus, replaced with each answer about the tiers and shown by
    /// onClickShowAllProperty.
    /// </summary>
    private Dictionary<MagicAttribute, int>? mAllAttribute;
    /// <summary>
    /// Remembered from the last galleries shown, so that the same tier can be asked for again after
    /// an activation.
    /// </summary>
    private HandbookType mCurSelectType = HandbookType.HBT_Unknown;

    /// <summary>All stages of the tier that is looked at.</summary>
    private List<HeroSet> mCurHandbooks = [];

    /// <summary>Of each gallery, the stage that is worked on.</summary>
    private List<HeroSet> mCurTempList = [];

    /// <summary>What a bonus brings, as in "Team Attack: +12".</summary>
    public static string TextOf(MagicAttribute attribute, int value) =>
        $"Team {MagicAttributeConverter.convertString(attribute)}: +{UGUI_HeroEquipUI.GetEquipValueByAttr(attribute, value)}";

    /// <inheritdoc cref="TextOf"/>
    public static string LineOf(MagicAttribute attribute, int value) =>
        $"<color=#7FFFF0>Team {MagicAttributeConverter.convertString(attribute)}:</color> +{UGUI_HeroEquipUI.GetEquipValueByAttr(attribute, value)}";

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        mRuleText.Text = SystemExplainSet.Instance.getSystemExplain(mRuleSystemID).RuleContent;
        mBookElement.SetActive(false);
        mAchieveStrip.mParentScript = Object;
        // Only the tiers are asked for here; galleries and milestones wait for a click.
        Client?.getHallOfFameHandbookTypes();
    }

    public override void CloseWindow()
    {
        // Closing these pages lets the window start from the tiers when it is opened again.
        foreach (var page in new[] { mSelectPage, mSelectPropertyPage, mRulePage, mAchievePage, mPropertyPage })
            page.SetActive(false);
        base.CloseWindow();
    }

    public void onClickHandBook(UGUI_HallOfFameBookElement element)
    {
        GuideStepBase.TryComplete("GuideHallOfFame.TryCompleteStep5");
        // A locked tier, or a cell that has not been filled, asks for nothing. The page itself
        // opens only with the answer.
        if (element.mInfo is { Locked: false, Type: var type })
            Client?.getHallOfFameHandbooksByType(type);
    }

    public void onClickActiveHandbook(UGUI_FameSingleBookElement cell)
    {
        // The effect is placed now, while the clicked card is known, because the answer brings
        // only the gallery's ID. It is switched on once the activation has succeeded.
        mSelectEffect.Position = cell.Object.Position;
        Client?.activeHallOfFameHandbook(cell.mID);
    }

    public void onClickCloseSelect() => mSelectPage.SetActive(false);

    /// <summary>Shows what each stage of a gallery brings.</summary>
    public void onClickSelectPropertyPage(SceneObject obj)
    {
        mSelectPropertyPage.SetActive(true);
        // The object's name is the key that Show wrote on the preview button. Searching
        // mCurHandbooks, not mCurTempList, finds every stage and not just the one worked on.
        var stages = mCurHandbooks.Where(book => UGUI_FameSingleBookElement.KeyOf(book) == obj.Name).OrderBy(static book => book.Stage);
        UIManager.Instance.Fill(mSelectPropertyGrid, mSelectPropertyElement, "book", stages, static (UGUI_FameSingleBookElement cell, HeroSet stage) => cell.ShowStage(stage));
    }

    public void onCloseSelectPropertyPage() => mSelectPropertyPage.SetActive(false);

    public void onClickRule() => mRulePage.SetActive(true);

    public void onCloseRule() => mRulePage.SetActive(false);

    public void onClickRank() => LeadTo(new UGUI_rankingUI.Arguments { sOpenRankType = RankSystem.RankType.RT_HallOfFame });

    public void onClickHeroListing() => LeadTo("HeroListingUI");

    public void onClickExit() => LeadBack();

    [Hears(nameof(Client.OnGetHallOfFameHandbookTypes))]
    internal void onGetHallOfFameHankbookTypes(List<HandbookTypeInfo> types, Dictionary<MagicAttribute, int> attributes, int activedBookScore, bool someAchiCanActive)
    {
        mAllAttribute = attributes;
        mAchieveHint.SetActive(someAchiCanActive);
        foreach (var (i, info) in types.Index())
        {
            // The cells are named after their type and reused, since this answer comes again after
            // each activation.
            var cell = UIManager.Instance.AddChildElementByTemplete(mBookElement, $"{info.Type}", reuse: true).Get<UGUI_HallOfFameBookElement>()!;
            // The pictures repeat: with three of them, the fourth tier takes the first again.
            // There must be at least one, or the remainder divides by zero.
            cell.mImage.OverridePicture = mSprites[i % mSprites.Length];
            // Each tier is judged against the one before it in the list, so the list must come in
            // the order of unlocking. For the first, the index −1 gives null.
            cell.Show(info, types.ElementAtOrDefault(i - 1));
        }

        mReachedLabel.Text = $"{types.Sum(static info => info.CurActivedNum)}";
        mUnReachLabel.Text = $"{activedBookScore:N0}";
    }

    [Hears(nameof(Client.OnGetHallOfFameHandbooksByType))]
    internal void onGetHallOfFameHankbooksByType(HandbookType type, List<HeroSet> handbooks)
    {
        if (!UIManager.Instance.MayOpen(mSelectPage))
            return;
        mCurSelectType = type;
        mCurHandbooks = handbooks;
        mSelectPage.SetActive(true);
        mSelectBookName.Text = $"{GetHandbookName((int)type)} Gallery";
        // Groups the stages by their heroes and takes from each group the lowest stage not yet
        // activated, or the highest if all are. With stage 1 of 3 active this gives stage 2; with
        // all three active, stage 3. The result is then sorted by sortByActive.
        mCurTempList =
        [
            .. handbooks.GroupBy(UGUI_FameSingleBookElement.KeyOf)
                .Select(static stages => stages.OrderBy(static book => book.Stage).FirstOrDefault(static book => !book.Actived) ?? stages.MaxBy(static book => book.Stage)!)
                .Order(Comparer<HeroSet>.Create(HeroSet.sortByActive)),
        ];
        // The callback reads mCurTempList by index, so the new list, its count and the callback
        // must all be set before Refill.
        mSelectScrollRect.Count = mCurTempList.Count;
        mSelectScrollRect.Fill = onItemScrollCallback;
        mSelectScrollRect.Refill();
    }

    [Hears]
    private void onActiveHallOfFameHandbook(int bookID, SysError result)
    {
        if (refusals.Tell(result))
            return;
        mSelectEffect.SetActive(true);
        GameManager.Instance.disableGameObject(mSelectEffect, EffectTime, mSelectEffect.Parent);
        Message.Instance.sendNotice("Success.");
        // The gains are read from the stages already held, before the requests below bring new
        // ones. An ID that is not among them gives an empty list.
        Gains.Tell(mCurHandbooks.Find(book => book.ID == bookID)?.MagicAttributes.Select(static bonus => TextOf(bonus.Key, bonus.Value)) ?? []);
        // Galleries, tiers and cards are all fetched again, so the next stage and the new totals
        // appear with the answers.
        Client?.getHallOfFameHandbooksByType(mCurSelectType);
        Client?.getHallOfFameHandbookTypes();
        ClientData.CardsData.getCards(true);
    }

    [Hears]
    private void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        // Only a rise in battle points is told; a loss or a change of another attribute passes
        // without notice.
        if (attrType == ModifiedAttributeType.MAT_BattlePoint && value > 0)
            Message.Instance.sendNotice($"Team Vemt: +{value:N0}");
    }

    private void onItemScrollCallback(SceneObject cell, int index) => cell.Get<UGUI_FameSingleBookElement>()!.Show(mCurTempList[index]);
}
