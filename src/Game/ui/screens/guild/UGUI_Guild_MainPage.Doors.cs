/*
 * Serves a player without a guild with three views behind tab buttons: a list of guilds, the
 * founding of one and a search. OnOperationButtonClick picks the view, the other button handlers
 * check the input and send requests through Client, and the methods marked Hears take the answers.
 * The list grows page by page: OnTurnPageButtonClick asks, OnGetGuildList merges the answer into
 * guilds, and ShowGuild asks again when the last row is drawn. The page number and isAsked tie
 * these steps together. Founding a guild or becoming a member ends in InitMainPage, which switches
 * to the member's view.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildSystem;
using static Game.UGUI_Guild_MainPage.GuilaMainPageShowType;
using static Game.UGUI_SlideControl.OperationState;

namespace Game;

// For players without a guild.
public partial class UGUI_Guild_MainPage
{
    /// <summary>
    /// Only turns the total into a number of pages. It isn't sent with the request, so it has to
    /// agree with the page size of the answers.
    /// </summary>
    private const int PERPAGEGUILDMAXNUMBER = 10;
    private const int PERREQUESTGUILDPAGENUM = 1;

    public Button[] mOperationTypeButtons = null!;
    public SceneObject mGuildListPanelObj = null!;
    public SceneObject mCreateGuildPanelObj = null!;
    public SceneObject mSearchGuildPanelObj = null!;

    public UGUI_SlideControl mSlideControl = null!;
    public RecycledList mGuildListGuildGroup = null!;

    public InputField mNewGuildNameInputField = null!;
    public Image mNewGuildHeadIconImage = null!;
    public Label mNewGuildCreateCostDiamondNumLabel = null!;

    public InputField mGuildSearchKeyNameInputField = null!;
    public RecycledList mSearchGuildGroup = null!;
    public Label mNothingFoundLabel = null!;

    private readonly List<GuildSimpleInfo> guilds = [];
    private readonly List<GuildSimpleInfo> found = [];
    /// <summary>
    /// Counts from 1. It moves on when a page is asked for, and the answer then sets it to the page
    /// that really came.
    /// </summary>
    private int mCurrentPageNum;
    private int mAllPageNum;

    /// <summary>The next answer replaces the list.</summary>
    private bool mIsRefreshGuildList;
    /// <summary>
    /// True from a request until an accepted answer. It keeps ShowGuild from asking for the same
    /// page again each time the last row is redrawn.
    /// </summary>
    private bool isAsked;

    private int mNewGuildHeadIconID;
    /// <summary>
    /// Holds until OnGetCreateGuildDetail brings the price from the server.
    /// </summary>
    private int mNewGuildCreateCostDiamondNum = 200;

    /// <summary>Shows the list, the founding or the search.</summary>
    public void OnOperationButtonClick(int theButtonIndex)
    {
        // The index is cast straight to the enum, so the order of the tab buttons must match its
        // values.
        mGuilaMainPageShowType = (GuilaMainPageShowType)theButtonIndex;
        foreach (var (i, tab) in mOperationTypeButtons.Index())
            tab.IsInteractable = i != theButtonIndex;
        mGuildListPanelObj.SetActive(mGuilaMainPageShowType == T_GuildList);
        mCreateGuildPanelObj.SetActive(mGuilaMainPageShowType == T_CreateNewGuild);
        mSearchGuildPanelObj.SetActive(mGuilaMainPageShowType == T_SearchGuild);
        switch (mGuilaMainPageShowType)
        {
            case T_GuildList:
                OnRefreshGuildList(true);
                break;
            case T_CreateNewGuild:
                mNewGuildNameInputField.Text = "";
                ChooseIcon(Global.GameDefaultGuildHeadIconID);
                Client?.getCreateGuildDetail();
                break;
            case T_SearchGuild:
                // ShowFound shows the "nothing found" label for an empty list, so the label has to
                // be hidden afterwards: nobody has searched yet.
                ShowFound([]);
                mNothingFoundLabel.SetActive(false);
                break;
        }
    }

    /// <summary>Asks for another page of the list.</summary>
    public void OnTurnPageButtonClick(int theChangePageValue)
    {
        // A step of 0 asks for the current page again, and a step beyond the last page stays on
        // it. Before the first answer mAllPageNum is 0; Math.Max lifts it to 1, because Math.Clamp
        // throws when the upper bound is below the lower.
        mCurrentPageNum = Math.Clamp(mCurrentPageNum + theChangePageValue, 1, Math.Max(1, mAllPageNum));
        isAsked = true;
        Client?.getGuildList(mCurrentPageNum, PERREQUESTGUILDPAGENUM);
    }

    public void OnResetNewGuildIconButtonClick() => Window?.mGuildIconSettingPage.ShowGuildIconSettingPage(mNewGuildHeadIconID, ChooseIcon);

    public void OnCreateNewGuildButtonClick()
    {
        var name = mNewGuildNameInputField.Text.Trim(' ');
        // The checks run in this order and only the first that fails is told. With no player
        // loaded the gems aren't compared and the request goes out.
        if (name.Length == 0)
            Message.Instance.SendMessageBoxNotice("Please enter the name of the organization!");
        else if (UIManager.Instance.CountStringNum(name) > Global.mGuildNameLenght)
            Message.Instance.sendNotice("The organization name you entered is too long.");
        else if (Global.player is { } player && player.Gems < mNewGuildCreateCostDiamondNum)
            BuyResourcesMessage.Instance.NoEnoughGems(null);
        else
            Client?.createGuild(mNewGuildHeadIconID, GameUpdate.Instance.getCurRoleInLocal(), GuildJoinType.GT_Nomal, name);
    }

    public void OnSearchSubmitted(string text) => OnGuildSearchPageSearchBtnClick();

    public void OnGuildSearchPageSearchBtnClick()
    {
        var word = mGuildSearchKeyNameInputField.Text.Trim(' ');
        if (word.Length == 0)
        {
            Message.Instance.sendNotice("Please enter the name of the organization you wish to search for.");
            return;
        }

        mSearchGuildGroup.Refill(0);
        Client?.searchGuild(word);
    }

    [Hears]
    public void OnGetGuildList(int totalSize, int page, List<GuildSimpleInfo> newGuilds)
    {
        // An answer from before the list began anew.
        if (mIsRefreshGuildList && page != 1)
            return;
        // Must come before Refill below: drawing the last row may ask for the next page at once,
        // which ShowGuild only does while nothing is outstanding.
        isAsked = false;
        mCurrentPageNum = page;
        mSlideControl.IsEnabled = totalSize > 0;
        if (mIsRefreshGuildList)
            guilds.Clear();
        if (totalSize < 1)
        {
            UIManager.Instance.TellOnce();
            Message.Instance.SendMessageBoxNotice("There is no organization yet. Create the first organization now!");
        }
        else
        {
            // Rounds up: 10 guilds make 1 page, 11 make 2. The total is at least 1 here.
            mAllPageNum = (totalSize - 1) / PERPAGEGUILDMAXNUMBER + 1;
            foreach (var guild in newGuilds)
            {
                // A guild can come twice, when the order shifted between two requests or the last
                // page was asked for again. The newer entry then takes the place of the old one,
                // so each guild keeps a single row.
                var known = guilds.FindIndex(one => one.GuildUUID == guild.GuildUUID);
                if (known < 0)
                    guilds.Add(guild);
                else
                    guilds[known] = guild;
            }
        }

        mGuildListGuildGroup.Count = guilds.Count;
        mGuildListGuildGroup.Fill = ShowGuild;
        mGuildListGuildGroup.Refill();
        // From here on an answer for any page is accepted and added to the list.
        mIsRefreshGuildList = false;
        mSlideControl.ChangeGroupRectTransformContent();
    }

    [Hears]
    public void OnSearchGuild(Result result, List<GuildSimpleInfo> newGuilds)
    {
        if (!UGUI_GuildUI.IsRefused(result))
            ShowFound(newGuilds);
    }

    [Hears]
    public void OnGetCreateGuildDetail(Result result, int costGem)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;
        mNewGuildCreateCostDiamondNum = costGem;
        mNewGuildCreateCostDiamondNumLabel.Text = $"x{costGem:N0}";
    }

    [Hears]
    public void OnCreateGuild(Result result, int timediff, GuildInfo? guild)
    {
        // The time limit is looked at first, because only IsTooEarly can tell the remaining time;
        // once it returns true, IsRefused isn't called for the same result.
        if (IsTooEarly(result, "create", timediff) || UGUI_GuildUI.IsRefused(result) || guild is null)
            return;
        GameUpdate.JoinGuild(guild.GuildName, guild.GuildUUID);
        // Clears GuildInfo and the labels, so it has to run before OnGetMyGuildInfo fills them. No
        // request is needed, as the answer already carries the guild.
        InitMainPage(false, false);
        Message.Instance.SendMessageBoxNotice("Congrats! You have created an organization!");
        OnGetMyGuildInfo(result, guild);
    }

    [Hears]
    public void OnJoinGuild(Result result, GuildJoinType joinType, int timediff, string guildUUID)
    {
        if (IsTooEarly(result, "join", timediff) || UGUI_GuildUI.IsRefused(result))
            return;
        // For a guild that takes applications, success only means that the application was left.
        // The player stays in this view and the row changes.
        if (joinType == GuildJoinType.GT_Apply)
        {
            UpdateRow(guildUUID);
            return;
        }

        // Wherever the player is by now: a member who isn't told would look for a guild in vain.
        var name = guilds.Concat(found).FirstOrDefault(guild => guild.GuildUUID == guildUUID)?.GuildName ?? "the organization";
        if (Global.player is { } player)
            player.GuildUUID = guildUUID;
        Message.Instance.SendMessageBoxNotice($"Congrats! You are now a member of {Label.Plain(name)}! Check it out!");
        // Unlike the founding, this answer brings only the UUID, so the guild's details are asked
        // for.
        InitMainPage(false, true);
    }

    [Hears]
    public void OnCancelGuildApply(Result result, string guildUUID)
    {
        if (!UGUI_GuildUI.IsRefused(result))
            UpdateRow(guildUUID);
    }

    protected override void OnCreate()
    {
        mSlideControl.mHandleRefreshOperation += OnRefreshGuildList;
        mSlideControl.ChangeAperationHintContent(S_ShowPullUpRefresh, "Slide up to load.");
        mSlideControl.ChangeAperationHintContent(S_ShowPullUpReleaseRefresh, "Release to load at once.");
        mSlideControl.ChangeAperationHintContent(S_ShowPullUpRefreshing, "Loading now…");
    }

    /// <summary>
    /// True only for the time limit, after telling the countdown. The caller has to stop then;
    /// other results are left to IsRefused.
    /// </summary>
    private static bool IsTooEarly(Result result, string wish, int seconds)
    {
        if (result != Result.R_JoinTimeLimit)
            return false;
        Message.Instance.sendNotice(
            $"Cannot {wish} another organization within {Global.LimitJoinGuildTime} hours after quitting the previous one. Countdown: {UIManager.Instance.ShowTimeBySecond(seconds)}");
        return true;
    }

    /// <summary>
    /// Pulling down starts over at page 1 and lets the answer replace the list. Pulling up on page
    /// 2 asks for page 3 and keeps what is there.
    /// </summary>
    private void OnRefreshGuildList(bool theIsPullDown)
    {
        mIsRefreshGuildList = theIsPullDown;
        if (theIsPullDown)
            mCurrentPageNum = 1;
        OnTurnPageButtonClick(theIsPullDown ? 0 : 1);
    }

    /// <summary>
    /// Also the callback of the icon page. An ID without a picture changes nothing, so the picture
    /// shown and the ID sent with createGuild stay the same icon.
    /// </summary>
    private void ChooseIcon(int id)
    {
        if (UIManager.Instance.GetHeadSpriteByID(id, UGUI_GuildUI.ResourceDirectory) is not { } head)
            return;
        mNewGuildHeadIconImage.ShowPicture(head);
        mNewGuildHeadIconID = id;
    }

    private void ShowGuild(SceneObject row, int index)
    {
        row.Get<UGUI_Guild_GuildSimpleInfoTipsGrid>()!.Attach(guilds[index]);

        // Whoever comes to the end sees more, with a wheel as well as by pulling.
        if (index == guilds.Count - 1 && mCurrentPageNum < mAllPageNum && !isAsked)
            OnTurnPageButtonClick(1);
    }

    /// <summary>
    /// The entries are copied after found is cleared, so found itself must not be passed in.
    /// </summary>
    private void ShowFound(List<GuildSimpleInfo> newGuilds)
    {
        found.Clear();
        found.AddRange(newGuilds);
        mNothingFoundLabel.SetActive(found.Count == 0);
        UIManager.Instance.Fill(mSearchGuildGroup, found, static (UGUI_Guild_GuildSimpleInfoTipsGrid row, GuildSimpleInfo entry) => row.Attach(entry));
    }

    /// <summary>The player has applied for a guild or taken that back, so it is one that wants to be asked by now.</summary>
    private void UpdateRow(string uuid)
    {
        // The view that is open now decides which list is searched. If the guild isn't in it,
        // nothing changes and nothing is told.
        var (list, shown) = mGuilaMainPageShowType == T_SearchGuild ? (mSearchGuildGroup, found) : (mGuildListGuildGroup, guilds);
        if (shown.Find(guild => guild.GuildUUID == uuid) is not { } changed)
            return;
        (changed.GuildType, changed.IsApply) = (GuildJoinType.GT_Apply, !changed.IsApply);
        // Reads IsApply after it was flipped: true means that the player has just applied.
        Message.Instance.sendNotice(changed.IsApply ? "Applied" : "Application has been canceled successfully!");
        list.Refill();
    }
}
