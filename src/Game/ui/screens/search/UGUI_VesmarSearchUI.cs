/*
 * Drives the main window of the search: the map of stages and bases, the tickets, the hints, the
 * rules and the countdown. Ask requests the event's state, and onGetVesmarSearchInfo stores it in
 * mInfo and redraws from it, or leaves the window if the event is closed. OnFrame counts down to
 * ticketEnd and eventEnd and asks again when the event should be over. Clicks on stages and
 * tickets check the state first; a purchase runs from price request to message box to buy request.
 * The technology page relies on Ask, IsOn and IdOf as well.
 */
using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.VesmarSearch;

namespace Game;

/// <summary>
/// The search of the city, which goes on for some days: a map with the stages that lead through it and the bases that heroes
/// search, and the pages beside it.
/// </summary>
public sealed partial class UGUI_VesmarSearchUI : UGUI_UIBase, IVesmarSearch
{
    private const string Over = "The Vesmar Search event has ended.";

    private static readonly Refusals<SysError> ticketRefusals = new("System error.")
    {
        [SysError.E_Ok] = "Success",
        [SysError.E_NoEnoughNum] = "No more exchanges remaining today.",
        [SysError.E_Cannot] = "Can not.",
    };

    public Rect mMapRect = null!;
    public SceneObject mCommonDungeonElement = null!;
    public SceneObject mBaseElement = null!;

    /// <summary>Marks the stage that comes next.</summary>
    public SceneObject mDungeonEffect = null!;
    public Label mActivityTimeText = null!;
    public Label mSpText = null!;
    public Label mTicketText = null!;
    public Label mRecoverTimeText = null!;

    /// <summary>Buys a ticket; it is there while some are missing.</summary>
    public SceneObject mAddTicketImg = null!;
    public SceneObject mTaskHint = null!;
    public SceneObject mLevelHint = null!;
    public SceneObject mTechHint = null!;
    public UGUI_Arena_ExchangeShopPage mShopPage = null!;

    public SceneObject mRulePage = null!;
    public Image mRuleImg = null!;
    public Label mRuleText = null!;

    /// <summary>A picture for each page of the rules, and its words.</summary>
    public Picture[] mRuleTextures = null!;
    public SceneObject[] mRuleWords = null!;
    public Label mActivityTimeRuleText = null!;
    public Label mActivityRuleDesc = null!;

    /// <summary>The event as the server told it last.</summary>
    private Info? mInfo;
    private int curRulePage;

    /// <summary>The heroes with whom stages bring more points, and how many times as many.</summary>
    private (List<int> Heroes, float Rate) guides = ([], 1);

    /// <summary>The map turns to the next stage once in each opening.</summary>
    private bool isFirstOpen;

    // When the next ticket comes, and when the event ends.
    private double ticketEnd;
    /// <summary>
    /// ticketEnd is 0 while the tickets are full, and eventEnd is double.MaxValue while no end is
    /// known; both are on the scale of Clock.RealTime.
    /// </summary>
    private double eventEnd;

    private static int Tickets => Global.player?.VesmarSearchTicket ?? 0;

    public override void OpenWindow()
    {
        base.OpenWindow();
        isFirstOpen = true;
        // Keeps OnFrame from asking until the first answer brings the real end.
        eventEnd = double.MaxValue;

        // The pages need its room.
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = mBasePage.SiblingIndex;
        foreach (var page in (ReadOnlySpan<SceneObject>)[mBasePage, mTaskPage, mLevelPage, mTechPage, mShopPage.Object, mRulePage])
            page.SetActive(false);
        mShopPage.Listen(WhileOpen);
        Ask();
        Client?.getVesmarSearchLevelInfo();
        // The rules open by themselves just once; the flag is saved before they are shown.
        if (Global.GuideVesmarSearch)
            return;
        Global.GuideVesmarSearch = true;
        GuideData.Instance.SaveGuideData();
        onClickRule();
    }

    /// <summary>On the way back from a stage.</summary>
    public override void ActiveWhenOpen()
    {
        base.ActiveWhenOpen();
        Ask();
    }

    public void onClickExit() => LeadBack();

    public void onClickShop()
    {
        // What opens the better articles may have grown since.
        Client?.getVesmarSearchLevelInfo();
        mShopPage.Open();
    }

    public void onClickRule()
    {
        mRulePage.SetActive(true);
        ShowRule(0);
    }

    public void onClickRulePageUp() => ShowRule(curRulePage - 1);

    public void onClickRulePageDown() => ShowRule(curRulePage + 1);

    public void onCloseRule() => mRulePage.SetActive(false);

    public void onClickDungeon(UGUI_VesmarSearchDungeon cell)
    {
        if (!IsOn())
            return;
        // A lack of tickets is looked at first, so even a locked stage leads to the offer to buy
        // one.
        if (Tickets < 1)
        {
            Client?.getVesmarSearchTicketPrice();
        }
        else if (cell.mCanChallenge)
        {
            UIManager.Instance.Open(new UGUI_DungeonInfoUI.Arguments { Errand = new CitySearchErrand { Stage = IdOf(cell.Object), Guides = guides } });
        }
        else
        {
            Message.Instance.sendNotice("This stage is locked. Please clear the previous stage first.");
        }
    }

    public void onClickBuyTicket()
    {
        // Before the first answer the comparison with null is false, so nothing is asked.
        if (Tickets < mInfo?.MaxSearchTicket)
            Client?.getVesmarSearchTicketPrice();
    }

    public void onConfirmBuyTicket(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            Client?.buyVesmarSearchTicket();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        mRecoverTimeText.Text = Clock.SecondsUntil(ticketEnd) is > 0 and var wait ? $"Recover in {UIManager.Instance.ShowTimeBySecond(wait)}" : "";
        CountSearch();
        if (Clock.RealTime < eventEnd)
            return;
        // The end is pushed away so that one question goes out and not one each frame; the answer
        // sets it again or closes the window.
        eventEnd = double.MaxValue;
        Ask();
    }

    /// <summary>
    /// Cells carry their ID as their name, as MarkerOf gives it; a name that is no number throws.
    /// </summary>
    private static int IdOf(SceneObject cell) => int.Parse(cell.Name, CultureInfo.InvariantCulture);

    private void Ask() => Client?.getVesmarSearchInfo();

    /// <summary>Whether the event goes on; who comes too late is told.</summary>
    private bool IsOn()
    {
        // Before the first answer mInfo is null: the result is false, yet no notice claims that
        // the event is over.
        if (mInfo is { Opened: false })
            Message.Instance.sendNotice(Over);
        return mInfo is { Opened: true };
    }

    /// <summary>Shows what was won, or says why nothing was.</summary>
    private bool Receive(Refusals<SysError> refusals, SysError result, List<Reward> rewards)
    {
        if (refusals.Tell(result))
            return false;
        Message.Instance.SendGetRewardPrompt(rewards);

        // They may have brought another level, or the points for a technology.
        Ask();
        return true;
    }

    [Hears]
    public void onGetVesmarSearchInfo(Info info)
    {
        mInfo = info;
        if (!info.Opened)
        {
            Message.Instance.sendNotice(Over);
            onClickExit();
            return;
        }

        eventEnd = Clock.RealTime + info.LeftTime;
        ShowDays(info);
        mSpText.Text = $"{info.SearchPoint:N0}";
        ShowTickets(info.SearchTicket);
        // Full tickets do not recover, so 0 clears the countdown. With 3 of 5 and 600 left, it
        // ends 600 seconds from now.
        ticketEnd = info.SearchTicket < info.MaxSearchTicket ? Clock.RealTime + info.SearchTicketRecoverTimeLeft : 0;
        mTaskHint.SetActive(info.HasTaskFinished);
        mLevelHint.SetActive(info.HasLevelRewards);
        mTechHint.SetActive(info.HasTechnologyCanUpgrade);
        ShowStages(info.Dungeons);
        // The flag is true only if this same answer has the base's stage as passed.
        foreach (var place in info.Bases)
            MarkerOf(mBaseElement, place.BaseID).Show(place, info.Dungeons.Exists(stage => stage.IsPassed && stage.ID == place.DungeonID));
    }

    [Hears]
    public void onGetVesmarSearchTicketPrice(int price, int curBuyNum, int maxBuyNum)
    {
        UIManager.Instance.TellOnce();
        // Having bought 3 of 5 leaves 2 for the text below; at 5 of 5 no box opens, so there is
        // nothing to confirm.
        if (curBuyNum >= maxBuyNum)
        {
            Message.Instance.sendNotice("No more exchanges remaining today.");
            return;
        }

        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = $"{(Tickets < 1 ? "Not enough Search Tokens! " : "")}Would you like to use {price:N0} Diamonds to buy?\n({Texts.Count(maxBuyNum - curBuyNum, "exchange")} remaining today)",
            callback = onConfirmBuyTicket,
        });
    }

    /// <summary>
    /// Only the result is told here; the counter changes through onNotifyModified and the next
    /// info.
    /// </summary>
    [Hears]
    public void onBuyVesmarSearchTicket(SysError result, int curTickets) => ticketRefusals.Tell(result);

    [Hears]
    public void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        switch (attrType)
        {
            // absValue is the total and value the change. Without mInfo the most is unknown and
            // the counter would read 3/0.
            case ModifiedAttributeType.MAT_VesmarSearchTicket when mInfo is not null:
                ShowTickets(absValue);

                // Only the server knows when the next one comes.
                if (value > 0)
                    Ask();
                break;
            case ModifiedAttributeType.MAT_VesmarSearchPoint:
                mSpText.Text = $"{absValue:N0}";
                break;
            case ModifiedAttributeType.MAT_VesmarSearchTechnologyPoint:
                mTechNumber.Text = $"x{absValue}";
                break;
        }
    }

    private void ShowDays(Info info)
    {
        DateOnly begin = new(info.BeginYear, info.BeginMonth, info.BeginDay);
        DateOnly end = new(info.EndYear, info.EndMonth, info.EndDay);
        mActivityTimeText.Text = mActivityTimeRuleText.Text = $"Activity time:\n{Tell(begin)} - {Tell(end)}";
        // Both the first and the last day count: from the 1st to the 7th of a month is 7 - 1 + 1 =
        // 7 days.
        mActivityRuleDesc.Text =
            $"Vesmar Search is a time-limited event, starting from <color=#FF7E16>{Tell(begin)}</color> to <color=#FF7E16>{Tell(end)}</color>, " +
            $"<color=#FF7E16>{end.DayNumber - begin.DayNumber + 1} days</color> in total. When the event ends, all contents except the search technology will be " +
            "<color=#FF7E16>reset</color>, SP will be <color=#FF7E16>cleared</color> as well.";

        static string Tell(DateOnly day) => $"{day.Month}/{day.Day}/{day.Year}";
    }

    private void ShowTickets(int tickets)
    {
        var most = mInfo?.MaxSearchTicket ?? 0;
        mTicketText.Text = $"{tickets}/{most}";
        mAddTicketImg.SetActive(tickets < most);
    }

    private void ShowStages(List<Dungeon.MetaData> stages)
    {
        // Each marker also gets the stage after its own; the last one gets none.
        foreach (var (i, stage) in stages.Index())
            MarkerOf(mCommonDungeonElement, stage.ID).Show(stage, stages.ElementAtOrDefault(i + 1));
        mDungeonEffect.SetActive(false);
        // The last stage in the list that can be challenged is the current one. Without one the
        // mark stays hidden and isFirstOpen stays set, so a later answer can still turn the map.
        if (stages.FindLast(static stage => stage.CanChallenge) is not { } current)
            return;
        mDungeonEffect.SetParent(MarkerOf(mCommonDungeonElement, current.ID).Object, keepWorldPose: false);
        mDungeonEffect.LocalPosition = Vector3.Zero;
        mDungeonEffect.SiblingIndex = 0;
        mDungeonEffect.SetActive(true);
        if (!isFirstOpen)
            return;
        isFirstOpen = false;
        // Half of what the map exceeds its parent by is how far it may move. A map 2000 wide in a
        // parent 1200 wide may move 400: a stage at 600 gives -400, one at 100 gives -100. A map
        // smaller than its parent stays at 0.
        var most = Vector2.Max(Vector2.Zero, (mMapRect.Size - mMapRect.Object.Parent!.Get<Rect>()!.Size) / 2);
        mMapRect.Position = -Vector2.Clamp(new Vector2(current.IconPosX, current.IconPosY), -most, most);
    }

    private static UGUI_VesmarSearchDungeon MarkerOf(SceneObject template, int id)
    {
        // The template itself stays hidden; copies are named by ID and reused on later answers, so
        // refreshes do not pile up markers.
        template.SetActive(false);
        return UIManager.Instance.AddChildElementByTemplete(template, $"{id}", reuse: true).Get<UGUI_VesmarSearchDungeon>()!;
    }

    private void ShowRule(int page)
    {
        // The page buttons pass numbers beyond both ends, which are ignored here so that the first
        // and last page stay. With 3 pictures, pages 0 to 2 read 1/3 to 3/3.
        if (page < 0 || page >= mRuleTextures.Length)
            return;
        curRulePage = page;
        mRuleImg.OverridePicture = mRuleTextures[page];
        mRuleText.Text = $"{page + 1}/{mRuleTextures.Length}";
        foreach (var (i, words) in mRuleWords.Index())
            words.SetActive(i == page);
    }
}
