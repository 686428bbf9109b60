/*
 * Runs the VIP draws: their costs, the heroes to turn through, and the show of what was drawn.
 * AskForOffers requests the pool, the extras and the promotion, and the methods marked Hears take
 * the answers. A press on a draw does nothing until onGetCardDrawInfo has brought its offer; then
 * it sets mLastOption and either draws or asks first. After a draw, onCardDraw starts the show and
 * requests the offers again, so that the costs can follow the tickets left. ShowPool and Turn
 * share showHeroList and curShowHeroIndex, and the index has to stay within the list.
 */
using ClientCore;
using Engine;
using static ClientCore.CardDraw.Option;

namespace Game;

/// <summary>The draws for VIP players: only the best heroes are in them, and there is something besides.</summary>
public sealed partial class UGUI_CardDrawVIPUI : RareDrawWindow
{
    private const int Rule = 999;
    private const int Ten = 10;
    private const float TopAptitude = 16;

    public Label mHighVIPGemsOneCost = null!;
    public Image mHighVIPGemsOneImg = null!;
    public Image mHighVIPGemsOneTicketImg = null!;
    public Label mHighVIPGemsTenCost = null!;
    public Image mHighVIPGemsTenImg = null!;
    public Image mHighVIPGemsTenTicketImg = null!;

    /// <summary>Whom the draws can bring, and what besides.</summary>
    public GridLayout mPreviewGrid = null!;
    public SceneObject mPreviewElement = null!;
    public GridLayout mExtraGrid = null!;
    public SceneObject mExtraElement = null!;
    public SceneObject mLeftBtn = null!;
    public SceneObject mRightBtn = null!;
    public UGUI_TimeMeterComponent mVIPUpText = null!;
    public SceneObject mRuleBtn = null!;
    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;

    /// <summary>
    /// IDs of the heroes with top aptitude, each once, in the order of the pool; only ShowPool
    /// fills it.
    /// </summary>
    private readonly List<int> showHeroList = [];
    /// <summary>
    /// Index into showHeroList, and 0 while that is empty.
    /// </summary>
    private int curShowHeroIndex;
    private CardDraw.Info? highVIPInfoOne;
    private CardDraw.Info? highVIPInfoTen;

    /// <summary>
    /// Read from the player at each use, so that it is never a stale count; without a player it is
    /// 0.
    /// </summary>
    private static int Tickets => Global.player?.VIPCardDrawTicket ?? 0;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mRuleText.Text = ActivityRuleSet.Instance.GetActivityRule(Rule).RuleContent;
        // No rule text, no button to open it.
        mRuleBtn.SetActive(mRuleText.Text.Length > 0);
        mRulePage.SetActive(false);
        ShowArrows();
        AskForOffers();
    }

    public void OnClickRule() => mRulePage.SetActive(true);

    public void OnClickCloseRule() => mRulePage.SetActive(false);

    public void onClickLeft() => Turn(-1);

    public void onClickRight() => Turn(1);

    public void onClickOnce()
    {
        // Without an offer there is no price to ask for, so the press is dropped even if the
        // player has tickets.
        if (highVIPInfoOne is not { } info)
            return;
        mLastOption = O_HighVIPGems;
        // One ticket is enough to draw unasked, while ten draws put a question even when tickets
        // pay for them.
        if (Tickets > 0)
            Draw(mLastOption);
        else
            Ask(DrawQuestion.Diamonds(info.Price));
    }

    public void onClickTen()
    {
        if (highVIPInfoTen is not { } info)
            return;
        mLastOption = O_HighVIPTenGems;
        Ask(Tickets >= Ten ? DrawQuestion.TenTickets : DrawQuestion.Diamonds(info.Price));
    }

    public void onConfirmCarddraw(bool isClickOk, bool isSelect)
    {
        // The answer does not name the draw, so this relies on mLastOption as the press left it.
        if (isClickOk)
            Draw(mLastOption);
    }

    public void onClickExit() => LeadBack();

    protected override void AskForOffers()
    {
        base.AskForOffers();
        Client?.getSystemLoot((int)GameSystemType.GST_CardDrawVip);
        Client?.getSystemLoot((int)GameSystemType.GST_CardDrawVipExtra);
        Client?.getActivityInfo(EventID.DrawPromotion);
    }

    protected override void ShowBar()
    {
        base.ShowBar();
        mUpPartResaurce?.Get<UGUI_UpPartResource>()?.showVipTicket();
    }

    private void Ask(string question) => Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = question, callback = onConfirmCarddraw });

    [Hears]
    public void onCardDraw(SysError result, List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos, List<Reward> extraRewards)
    {
        // A refused draw stops here: no show begins, the extras stay as they are and no new offers
        // are requested.
        if (IsRefused(result))
            return;
        BeginShow(rewards, convertedInfos);
        ShowExtras(extraRewards);
        Client?.getCardDrawInfo();
    }

    [Hears]
    public void onGetCardDrawInfo(List<CardDraw.Info> infos, int monthHotSpotCardID, List<int> dayHotSpotCardsID)
    {
        // An answer that lacks this option keeps the former offer, so the button goes on working
        // with the last known price.
        highVIPInfoOne = infos.FindLast(static info => info.Option == O_HighVIPGems) ?? highVIPInfoOne;
        highVIPInfoTen = infos.FindLast(static info => info.Option == O_HighVIPTenGems) ?? highVIPInfoTen;
        // Each cost stands in two places, this window's own labels and the inherited ones, and
        // both are written together so that they agree.
        ShowCost(highVIPInfoOne, 1, (mHighVIPGemsOneCost, mHighVIPGemsOneImg, mHighVIPGemsOneTicketImg), (mOnceCostRewardLabel, mOnceCostDiamondImg, mOnceCostTicketImg));
        ShowCost(highVIPInfoTen, Ten, (mHighVIPGemsTenCost, mHighVIPGemsTenImg, mHighVIPGemsTenTicketImg), (mTenthCostRewardLabel, mTenthCostDiamondImg, mTenthCostTicketImg));
    }

    private static void ShowCost(CardDraw.Info? info, int draws, params ReadOnlySpan<(Label Cost, Image Diamond, Image Ticket)> places)
    {
        // For ten draws, 10 tickets give "x10" with the ticket image, and 9 give the price with
        // the diamond. Without an offer the price text is empty.
        var hasTickets = Tickets >= draws;
        foreach (var (cost, diamond, ticket) in places)
        {
            cost.Text = hasTickets ? $"x{draws}" : $"{info?.Price:N0}";
            diamond.SetActive(!hasTickets);
            ticket.SetActive(hasTickets);
        }
    }

    [Hears(nameof(Client.OnGetSystemLoot))]
    public void ongetsystemloot(GameSystemType systemType, List<Reward> rewards)
    {
        if (systemType == GameSystemType.GST_CardDrawVipExtra)
            UIManager.Instance.ShowRewards(mExtraGrid, mExtraElement, rewards);
        else if (systemType == GameSystemType.GST_CardDrawVip)
            ShowPool(rewards);
    }

    private void ShowPool(List<Reward> rewards)
    {
        UIManager.Instance.Fill(mPreviewGrid, mPreviewElement, "hero", DrawPool.HeroesIn(rewards), static (UGUI_BaseRewardTipsGrid cell, CardTemplate hero) => cell.AttachCard(hero));
        // Remembers the hero on show by ID, because the list is rebuilt and the index may then
        // mean somebody else.
        var shown = showHeroList.ElementAtOrDefault(curShowHeroIndex);
        showHeroList.Clear();
        // Distinct gives a hero whom the pool names twice only one turn with the arrows.
        showHeroList.AddRange(DrawPool.Drawable(rewards).Where(static hero => hero.Qualifications >= TopAptitude).Select(static hero => hero.ID).Distinct());
        ShowArrows();
        mFeatured.SetActive(showHeroList.Count > 0);
        // If hero 7 stood at index 2 and the new list begins with 7, the index becomes 0 and the
        // same hero stays. If 7 is gone, IndexOf gives -1, which Max raises to 0, the first hero.
        curShowHeroIndex = Math.Max(0, showHeroList.IndexOf(shown));
        if (showHeroList.Count > 0)
            ShowHero(showHeroList[curShowHeroIndex]);
    }

    /// <summary>Until the pool is known there is nobody to turn to.</summary>
    private void ShowArrows()
    {
        // A single hero gets no arrows either. This also guards Turn, which divides by the count
        // and needs a list that is not empty.
        mLeftBtn.SetActive(showHeroList.Count > 1);
        mRightBtn.SetActive(showHeroList.Count > 1);
    }

    private void Turn(int by)
    {
        // The count is added because a C# remainder keeps the sign of a negative number. With 5
        // heroes, left from 0 gives (0 - 1 + 5) % 5 = 4, and right from 4 gives 10 % 5 = 0.
        curShowHeroIndex = (curShowHeroIndex + by + showHeroList.Count) % showHeroList.Count;
        ShowHero(showHeroList[curShowHeroIndex], showsOff: true);
    }

    [Hears]
    public void onGetActivityInfo(int actID, string jsonString)
    {
        // Both checks come before parsing, so other activities and an answer equal to Nothing
        // leave the countdown alone.
        if (actID != EventID.DrawPromotion || jsonString == Nothing)
            return;
        var promotion = Json.Parse(jsonString);
        if (promotion["Open"].Bool)
            mVIPUpText.SetMeter("Closes in: ", "", promotion["LeftTime"].Int, null, "");
        else
            mVIPUpText.Rest();
    }
}
