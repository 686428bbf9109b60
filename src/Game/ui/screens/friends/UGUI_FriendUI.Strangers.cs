/*
 * Handles suggestions, the search by name and the requests of others. Suggestions and the search
 * result draw on requested, which grows when the server confirms a request and shrinks when
 * somebody is suggested again or turns up among the friends. Requests from others arrive in pages:
 * waiting has a place for each applicant, null until the page is known, and filling a cell for
 * such a place asks for its page. Hence drawing the list leads to requests, whose answers draw it
 * again; askedPages keeps that from repeating.
 */
using ClientCore;
using Engine;
using static ClientCore.Friend.addFrom;

namespace Game;

// Those who could be friends, and those who would like to be.
public partial class UGUI_FriendUI
{
    /// <summary>
    /// Used both to place an answer's people and to work out which page to ask for, so it has to
    /// agree with the size of the pages the server sends.
    /// </summary>
    private const int ApplicantsOfAPage = 10;
    private const string BecameFriends = "Added {0} as friend.";

    public RecycledList mRecommendList = null!;
    public RecycledList mApplicantList = null!;
    public SceneObject mNoApplicantNotice = null!;
    public Label applicants = null!;

    public SceneObject mFindFriendPanel = null!;
    public InputField searchFriends = null!;
    public SceneObject mFound = null!;
    public UGUI_FriendRequestItem mSearchFriendElement = null!;
    public Label mSearchFriendText = null!;

    /// <summary>The numbers of those whom the player has asked since the window opened.</summary>
    private readonly HashSet<int> requested = [];

    /// <summary>
    /// Pages asked for since the places last changed. Without it each of the up to ten empty cells
    /// of a page would send the same request.
    /// </summary>
    private readonly HashSet<int> askedPages = [];
    private List<Friend.RecommendFriend> sortedRecommendFriends = [];

    /// <summary>All who wait; none for those on pages that the player hasn't scrolled to yet.</summary>
    private List<Friend.FriendApply?> waiting = [];
    private int maxApplicantsNum;

    public void ClickRecommendFriends()
    {
        mRecommendList.Refill(0);
        Client?.getRecommendFriends();
    }

    public void ClickRequestFriend(UGUI_FriendRequestItem cell) => Client?.addFriendByIndex(AF_ApplyAdd, cell.Person!.Index);

    /// <summary>
    /// Sends one request per person, leaving out friends and those already asked. The marks change
    /// as the single answers arrive, not here.
    /// </summary>
    public void onClickOneKeyRequest()
    {
        foreach (var person in sortedRecommendFriends.Where(person => !person.IsFriend && !requested.Contains(person.Index)))
            Client?.addFriendByIndex(AF_ApplyAdd, person.Index);
    }

    /// <summary>
    /// Needs a cell whose Person is known, as does refusing; a place still waiting for its page has
    /// none.
    /// </summary>
    public void ClickAgreeFriend(UGUI_FriendReplyItem cell) => Client?.addFriendByIndex(AF_AgreeAdd, cell.Person!.Index);

    public void ClickRefuseFriend(UGUI_FriendReplyItem cell) => Client?.denyFriendApply(cell.Person!.Index);

    public void ClickBatchAgreeFriends()
    {
        if (IsAnybodyWaiting())
            Client?.batchAddFriend();
    }

    public void ClickBatchRefuseFriends()
    {
        if (IsAnybodyWaiting())
            Client?.batchDenyApply();
    }

    public void clickSearchPage()
    {
        mFindFriendPanel.SetActive(true);
        mFound.SetActive(false);
        mSearchFriendText.SetActive(false);
        searchFriends.Focus();
    }

    public void clickCloseSearchPage() => mFindFriendPanel.SetActive(false);

    public void SubmitSearch(string text) => ClickSearchFriends();

    public void ClickSearchFriends()
    {
        if (searchFriends.Text.Length == 0)
            TellSearch("Enter user's name");
        else
            Client?.getFriendsByKeyword(searchFriends.Text.Trim());
    }

    [Hears]
    internal void OnGetRecommendFriends(int maxFriendsCnt, int curFriendsCnt, List<Friend.RecommendFriend> recommendFriends)
    {
        (currentFriendsCount, maxFriendsCount) = (curFriendsCnt, maxFriendsCnt);
        friendListCount.Text = $"Number: {curFriendsCnt}/{maxFriendsCnt}";

        // Whoever still thinks about it isn't suggested; these have refused.
        requested.ExceptWith(recommendFriends.Select(static person => person.Index));
        // Comes after requested has been trimmed, since the cells read it to choose between button
        // and mark.
        ShowSuggestions(recommendFriends);
    }

    [Hears]
    internal void OnGetApplyFriends(int applyCnt, int maxApplyNum, int pageIndex, List<Friend.FriendApply> applyFriends)
    {
        // The first page tells of a new order; the others are read again when they come into view.
        if (pageIndex <= 1)
        {
            waiting.Clear();
            askedPages.Clear();
        }

        // The list is brought to applyCnt places: new ones are null, surplus ones are cut off the
        // end. With 25 applicants, page 1 fills places 0 to 9 and leaves 15 null.
        maxApplicantsNum = maxApplyNum;
        waiting = [.. waiting.Concat(Enumerable.Repeat<Friend.FriendApply?>(null, Math.Max(0, applyCnt - waiting.Count))).Take(applyCnt)];
        foreach (var (place, person) in applyFriends.Index())
        {
            // Page 3 starts at place 20, and a page index of 0 counts as 1. People beyond the
            // announced count are dropped.
            if ((Math.Max(1, pageIndex) - 1) * ApplicantsOfAPage + place is var i && i < waiting.Count)
                waiting[i] = person;
        }

        ShowApplicants();
    }

    [Hears]
    internal void OnGetFriendsByKeyword(int maxFriendsCnt, int curFriendsCnt, List<Friend.RecommendFriend> findFriends)
    {
        UIManager.Instance.TellOnce();
        // Only the first match is shown; an empty answer counts as an unknown name.
        if (findFriends.FirstOrDefault() is not { } found)
        {
            TellSearch("The entered user's name is not valid");
            return;
        }

        mSearchFriendText.SetActive(false);
        mFound.SetActive(true);
        mSearchFriendElement.Attach(found, requested.Contains(found.Index));
    }

    /// <summary>
    /// Answers both to asking and to agreeing arrive here, and addType tells them apart.
    /// </summary>
    [Hears]
    private void OnAddFriendByIndex(Friend.Result result, int index, Friend.addFrom addType)
    {
        if (IsRefused(result))
            return;
        if (addType == AF_AgreeAdd)
        {
            Dismiss(index, BecameFriends);
            return;
        }

        // Noted even if the person is in neither the search result nor the suggestions, in which
        // case no notice is shown.
        requested.Add(index);
        // The search result is looked at first, as whoever was found by name needn't be among the
        // suggestions.
        var found = mSearchFriendElement.Person;
        if ((found?.Index == index ? found : sortedRecommendFriends.Find(person => person.Index == index)) is { } asked)
        {
            // Two who have asked each other are friends at once.
            asked.IsFriend = sortedFriendsList.Exists(friend => friend.Index == index);
            Message.Instance.sendNotice(string.Format(asked.IsFriend ? BecameFriends : "Friend request sent to {0}.", Label.Plain(asked.Name)));
        }

        // The search result is a single element outside the lists, so a refill doesn't reach it.
        if (found?.Index == index)
            mSearchFriendElement.Attach(found, isAsked: true);
        mRecommendList.Refill();
    }

    [Hears]
    private void OnDenyFriendApply(Friend.Result result, int index)
    {
        if (!IsRefused(result))
            Dismiss(index, "Refused {0}'s friend request.");
    }

    [Hears]
    private void OnBatchAddFriend(Friend.Result result) => RefreshApplicants(result, "Added");

    [Hears]
    private void OnBatchDenyApply(Friend.Result result) => RefreshApplicants(result, "Refused successfully!");

    /// <summary>
    /// Leaves the list alone until the first page comes back, whose handler empties waiting and
    /// builds it afresh.
    /// </summary>
    private static void RefreshApplicants(Friend.Result result, string notice)
    {
        if (IsRefused(result))
            return;
        Message.Instance.sendNotice(notice);
        Client?.getApplyFriends(1);
    }

    /// <summary>Takes somebody off the list who has an answer.</summary>
    private void Dismiss(int index, string notice)
    {
        // Finds only those whose page has been loaded; for anybody else there is neither a notice
        // nor a change.
        var place = waiting.FindIndex(person => person?.Index == index);
        if (place < 0)
            return;
        Message.Instance.sendNotice(string.Format(notice, Label.Plain(waiting[place]!.Name)));
        waiting.RemoveAt(place);
        // Everybody behind the removed place moves up by one, so place 10 of page 2 becomes place
        // 9 of page 1. Unknown places may now belong to a page that was asked for before, and must
        // be able to ask again.
        askedPages.Clear();
        ShowApplicants();
    }

    /// <summary>
    /// Tells the player itself when nobody waits, so callers just stop. Places not yet loaded count
    /// too.
    /// </summary>
    private bool IsAnybodyWaiting()
    {
        if (waiting.Count == 0)
            Message.Instance.sendNotice("No friend request");
        return waiting.Count > 0;
    }

    /// <summary>
    /// The message and the found person exclude each other; showing one hides the other.
    /// </summary>
    private void TellSearch(string text)
    {
        mFound.SetActive(false);
        mSearchFriendText.SetActive(true);
        mSearchFriendText.Text = text;
    }

    /// <summary>Whoever was asked may be a friend by now.</summary>
    private void ShowWhoHasAgreed()
    {
        requested.ExceptWith(sortedFriendsList.Select(static friend => friend.Index));
        var found = mSearchFriendElement.Person;
        // The search result is checked along with the suggestions, and OfType drops it when
        // nothing has been found yet.
        foreach (var person in sortedRecommendFriends.Append(found).OfType<Friend.RecommendFriend>())
            person.IsFriend = sortedFriendsList.Exists(friend => friend.Index == person.Index);
        mRecommendList.Refill();
        if (found is not null)
            mSearchFriendElement.Attach(found, requested.Contains(found.Index));
    }

    /// <summary>
    /// People here come first; within each group the server's order stays.
    /// </summary>
    private void ShowSuggestions(List<Friend.RecommendFriend> people)
    {
        sortedRecommendFriends = [.. people.OrderByDescending(static person => person.IsOnline)];
        UIManager.Instance.Fill(mRecommendList, sortedRecommendFriends, (UGUI_FriendRequestItem cell, Friend.RecommendFriend person) => cell.Attach(person, requested.Contains(person.Index)));
    }

    private void ShowApplicants()
    {
        applicants.Text = $"Friend requests: {waiting.Count}/{maxApplicantsNum}";
        applicationHint.SetActive(waiting.Count > 0);
        mNoApplicantNotice.SetActive(waiting.Count == 0);
        // Each person is paired with a place, from which an unknown one derives its page: place 23
        // gives 23 / 10 + 1 = 3. Add returns false for a page already asked for, so the request
        // goes out once.
        UIManager.Instance.Fill(mApplicantList, [.. waiting.Index()], (UGUI_FriendReplyItem cell, (int Place, Friend.FriendApply? Person) entry) =>
        {
            cell.Attach(entry.Person);
            var page = entry.Place / ApplicantsOfAPage + 1;
            if (entry.Person is null && askedPages.Add(page))
                Client?.getApplyFriends(page);
        });
    }
}
