/*
 * Runs the limited draws as a chain of requests and answers. The list of activities selects an
 * event, its details are parsed into a DrawEvent and kept by ID, and setData shows them if that
 * event is still selected. A draw passes IsOpen and, unless it is free, a question about its
 * price, then goes out through Do. Its answer starts the show or explains the refusal, and a
 * success asks for the details again. The handlers rely on curSelectID and Current, which is null
 * until the selected event's details have come.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Draws that are open for some days: each is about one hero, and whoever draws most wins something besides.</summary>
public sealed partial class UGUI_CardDrawLimitUI : RareDrawWindow
{
    private const int None = -1;
    private const int Explanation = 30;

    public SceneObject mTipsElement = null!;
    public GridLayout mTipsGrid = null!;

    /// <summary>When the event is open.</summary>
    public Label mTimeLabel = null!;
    public Label mTimeLeftLabel = null!;

    /// <summary>How far the hero is who surely comes.</summary>
    public Label mProcessText = null!;
    public Image mProcessBar = null!;
    public Label mOnceFreeLabel = null!;
    public Label mOnceCostLabel = null!;
    public Label mTenCostLabel = null!;

    /// <summary>Whom the draws can bring.</summary>
    public SceneObject mPreviewPage = null!;
    public Rect mDragTransform = null!;
    public Label mInfoText = null!;
    public Rect mDescObj = null!;
    public GridLayout mHeroGrid = null!;
    public Rect mHeroGridRect = null!;
    public SceneObject mHeroElement = null!;

    /// <summary>
    /// Details by event ID, kept while the window switches between events; a newer answer replaces
    /// the older.
    /// </summary>
    private readonly Dictionary<int, DrawEvent> activityDetailInfoDict = [];
    /// <summary>
    /// The tabs by event ID, so that onClickTip can move the highlight. It stays empty when fewer
    /// than two events are open.
    /// </summary>
    private readonly Dictionary<int, UGUI_LimitTipsElement> mTipsDict = [];
    private int curSelectID = None;

    /// <summary>When the event that is shown opens and closes.</summary>
    private double opensAt;
    private double closesAt;

    /// <summary>The diamonds that the draw takes whose answer is awaited.</summary>
    private int mPrice;

    /// <summary>
    /// Null while nothing is selected or no details have come for the selection, so whoever uses it
    /// has to check.
    /// </summary>
    private DrawEvent? Current => activityDetailInfoDict.GetValueOrDefault(curSelectID);

    public override void OpenWindow()
    {
        base.OpenWindow();
        mPreviewPage.SetActive(false);
        mPointRewardPage.SetActive(false);
        // Must come before AskForOffers: with nothing selected, only the list is asked for, and
        // its answer picks the first event.
        curSelectID = None;
        AskForOffers();
    }

    /// <summary>Another draw may have begun, and comes first.</summary>
    public override void OnNewDay() => curSelectID = None;

    /// <summary>
    /// The tab's object is named by its event ID, which is parsed back here. The page itself
    /// changes when the details arrive.
    /// </summary>
    public void onClickTip(SceneObject obj)
    {
        curSelectID = int.Parse(obj.Name, CultureInfo.InvariantCulture);
        foreach (var (id, tab) in mTipsDict)
            tab.mSelectImg.SetActive(id == curSelectID);
        Client?.getActivityInfo(curSelectID);
    }

    public void onClickPreview()
    {
        if (Current is not { } shown)
            return;
        mPreviewPage.SetActive(true);
        // An empty rule leaves the text as it was.
        if (SystemExplainSet.Instance.getSystemExplain(Explanation).RuleContent is var rule and not Nothing)
            mInfoText.Text = rule;
        // The layout hangs on the height of the text, so the text must be set first. At a height
        // of 200 the description lies at -250 and the grid at -276.
        var height = mInfoText.PreferredHeight;
        mDescObj.Position = new(0, -(height + 50));
        mHeroGridRect.Position = new(0, -(height + 76));
        UIManager.Instance.Fill(mHeroGrid, mHeroElement, "hero", DrawPool.HeroesIn(shown.Rewards), (UGUI_RewardItem cell, CardTemplate hero) => DrawPool.Show(hero, cell, mQualifications));
        // The grid has to be measured after it is filled, because its height goes into that of the
        // scrolled area: 200 + 76 + 300 gives 576.
        UIManager.Instance.ReCalculateGridRect(mHeroGrid);
        mDragTransform.Height = height + 76 + mHeroGridRect.Height;
    }

    public void onClosePreview() => mPreviewPage.SetActive(false);

    public void onClickOnce()
    {
        if (Current is not { } shown || !IsOpen())
            return;
        // A free draw costs nothing, so it goes out without a question.
        if (shown.FreeNum > 0)
            Draw(1, 0);
        else
            Ask(shown.Once, onClickOneConfirm);
    }

    public void onClickOneConfirm(bool isClickOk, bool isSelect)
    {
        // The price is read again on confirming, as newer details may have come while the question
        // was open.
        if (isClickOk && Current is { } shown)
            Draw(1, shown.Once);
    }

    public void onClickTen()
    {
        if (Current is { } shown && IsOpen())
            Ask(shown.Ten, onClickTenConfirm);
    }

    public void onClickTenConfirm(bool isClickOk, bool isSelect)
    {
        if (isClickOk && Current is { } shown)
            Draw(10, shown.Ten);
    }

    public void onClickExit() => LeadTo("MainUI");

    protected override void AskForOffers()
    {
        Client?.getActivityList();
        if (curSelectID != None)
            Client?.getActivityInfo(curSelectID);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        updateLeftTime();
    }

    private void updateLeftTime()
    {
        // The first case that fits wins. An event that opens in 60 seconds and closes in 3,660
        // says when it starts; once open, it says when it closes; with neither time ahead it is
        // closed.
        mTimeLeftLabel.Text = (Clock.SecondsUntil(opensAt), Clock.SecondsUntil(closesAt)) switch
        {
            ( > 0 and var time, _) => $"Start in: {UIManager.Instance.ShowTimeBySecond(time)}",
            (_, > 0 and var time) => $"Close in: {UIManager.Instance.ShowTimeBySecond(time)}",
            _ => "Closed",
        };
    }

    /// <summary>
    /// Both ends of the range belong to it. Activities outside it are ignored by the list and by
    /// the details.
    /// </summary>
    private static bool IsDraw(int activity) => activity is >= EventID.FirstStarDraw and <= EventID.LastStarDraw;

    private static void Ask(int price, MessageBoxCallBack answer) =>
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = DrawQuestion.Diamonds(price), callback = answer });

    /// <summary>Tells who comes too early when it opens.</summary>
    private bool IsOpen()
    {
        var isOpen = opensAt <= Clock.RealTime;
        // Before the opening the label reads "Start in: …", so it serves as the notice too.
        if (!isOpen)
            Message.Instance.sendNotice(mTimeLeftLabel.Text);
        return isOpen;
    }

    private void Draw(int times, int price)
    {
        // Kept until the answer, where a refusal is measured against it. A free draw keeps 0.
        mPrice = price;
        Do(1, times);
    }

    /// <summary>
    /// Type 1 draws, with the number of draws as param; type 2 claims a point reward, with the
    /// points of the goal as param.
    /// </summary>
    private void Do(int type, int param) => Client?.doActivityAction(curSelectID, Json.Object(("type", type), ("param", param)).ToString());

    [Hears]
    public void onGetActivityList(List<Activity> activities)
    {
        var events = activities.FindAll(static activity => IsDraw(activity.ID));
        UIManager.Instance.ClearNoActiveChildElment(mTipsGrid);
        mTipsDict.Clear();
        // If the selected event is no longer listed, or none was selected, the first one takes its
        // place. This comes before the tabs are made, so that the right one is highlighted.
        if (!events.Exists(known => known.ID == curSelectID) && events is [var first, ..])
        {
            curSelectID = first.ID;
            Client?.getActivityInfo(curSelectID);
        }

        // A single event needs no tabs.
        if (events.Count < 2)
            return;
        foreach (var activity in events)
        {
            // Named by the event ID, which onClickTip reads back.
            var tab = UIManager.Instance.AddChildElementByTemplete(mTipsElement, $"{activity.ID}").Get<UGUI_LimitTipsElement>()!;
            tab.mButton.Clicked += () => onClickTip(tab.Object);
            tab.mSelectImg.SetActive(activity.ID == curSelectID);
            tab.mNameText.Text = activity.Name;
            mTipsDict[activity.ID] = tab;
        }
    }

    [Hears]
    public void onGetActivityInfo(int actID, string jsonString)
    {
        if (!IsDraw(actID) || jsonString == Nothing)
            return;
        try
        {
            // Parsing comes before storing, so an answer that fails to parse leaves the earlier
            // details in place.
            activityDetailInfoDict[actID] = DrawEvent.Parse(jsonString);
        }
        catch (FormatException e)
        {
            Log.Error($"The event {actID} cannot be shown: {e.Message}");
            return;
        }

        // A late answer for an event that the player has left is kept but not shown.
        if (actID == curSelectID)
            setData(activityDetailInfoDict[actID]);
    }

    /// <summary>
    /// The answer gives times as seconds left. They become points on the clock, so that the
    /// countdown runs on without further answers: 60 seconds left at 1,000 opens at 1,060.
    /// </summary>
    private void setData(DrawEvent shown)
    {
        (opensAt, closesAt) = (Clock.RealTime + shown.LeftTime, Clock.RealTime + shown.CloseLeftTime);
        mTimeLabel.Text = shown.TimeStr;
        updateLeftTime();
        ShowHero(shown.TargetCard);
        // The percentage is cut, not rounded: a progress of 0.456 reads 45%.
        mProcessText.Text = $"{(int)(100 * shown.Progress)}%";
        mProcessBar.FillAmount = shown.Progress;
        mOnceFreeLabel.SetActive(shown.FreeNum > 0);
        mOnceCostLabel.SetActive(shown.FreeNum < 1);
        // The page with the drawn heroes offers the same draw again, so its price is set along
        // with that of the main page.
        mOnceCostLabel.Text = mOnceCostRewardLabel.Text = $"{shown.Once:N0}";
        mTenCostLabel.Text = mTenthCostRewardLabel.Text = $"{shown.Ten:N0}";
        ShowRanking(shown);
        if (mPointRewardPage.IsSwitchedOn)
            updatePointRewardPage();
    }

    [Hears]
    public void onDoActivityAction(int actID, string jsonString)
    {
        if (!IsDraw(actID) || jsonString == Nothing)
        {
            GameUpdate.Instance.LeaveUntold(this);
            return;
        }

        var answer = JsonForm.Parse(jsonString);
        // Taken out and cleared at once, so that a later refusal, such as that of a point reward,
        // isn't measured against this draw.
        var price = mPrice;
        mPrice = 0;
        if (answer.At("Error").Int() != 0)
        {
            // The show never begins after a refusal, so the window goes back to the offers and
            // frees its buttons.
            onClickCloseDrawResult();
            // Too few diamonds for the price lead to the offer to get more; any other refusal
            // shows the server's own words.
            if (Global.player?.Gems < price)
                BuyResourcesMessage.Instance.NoEnoughGems(null);
            else
                Message.Instance.sendNotice(answer.At("ErrorMsg").Text());
            return;
        }

        var rewards = UIManager.Instance.ParseRewards(answer.At("Rewards"));
        // The answer repeats the type that Do sent. In CardChanged, an entry such as [[5, 1203],
        // 2] tells that hero 1203 was converted at index 2.
        if (answer.At("type").Text() == "1")
            BeginShow(rewards, [.. answer.At("CardChanged").Elements().Select(static entry =>
                new Reward.ConvertedInfo { CardID = entry.At(0).At(1).Int(), Index = entry.At(1).Int() })]);
        else
            Message.Instance.SendGetRewardPrompt(rewards);
        // Score, free draws, progress and ranking may have changed with the action.
        Client?.getActivityInfo(curSelectID);
    }
}
