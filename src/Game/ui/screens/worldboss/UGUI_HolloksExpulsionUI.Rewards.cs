/*
 * Shows the prizes for contribution and for slain bosses, and the rankings by contribution and by
 * damage. Opening a page shows the tab used last; choosing a tab stores its number, switches the
 * views and asks the server, and the matching handler fills the list when the answer comes. Lists
 * that are not active are skipped, because choosing their tab asks again. Claim buttons find their
 * prize through the name of the row, which ShowPrize writes. A successful claim asks for the list
 * anew, which also renews the dots.
 */
using System.Globalization;
using ClientCore;
using Engine;
using static ClientCore.HolloksExpulsion;

namespace Game;

// What contribution and fallen bosses bring, and the two rankings with their prizes.
public partial class UGUI_HolloksExpulsionUI
{
    /// <summary>
    /// States in the answer about slain bosses: this one shows the claimed mark, Claimable shows
    /// the button, and any other value shows neither.
    /// </summary>
    private const int Claimed = 0;
    private const int Claimable = 2;

    private static readonly Refusals<SysError> claimRefusals = new("System error.") { [SysError.E_NoEnoughScore] = "Not enough contribution." };

    /// <summary>The dots on the button of the rewards and on its two tabs.</summary>
    public Image mRewardHint = null!;
    public Image mCreditRewardHint = null!;
    public Image mSlayRewardHint = null!;

    /// <summary>Marks the tab that is shown.</summary>
    public Picture mTipSelectSprite = null!;

    public SceneObject mRewardPage = null!;
    public Image mCreditRewardImg = null!;
    public Image mSlayRewardImg = null!;
    public SceneObject mCreditRewardPage = null!;
    public SceneObject mSlayRewardPage = null!;
    public RecycledList mRewardScrollRect = null!;
    public RecycledList mSlayRewardScrollRect = null!;
    public Label mRewardDescLabel = null!;

    public SceneObject mRankPage = null!;
    public Image mCreditRankImg = null!;
    public Image mCreditRewardRankImg = null!;
    public SceneObject mChildRankPage = null!;
    public SceneObject mChildRankRewardPage = null!;
    public RecycledList mRankScrollRect = null!;
    public RecycledList mChileRankRewardScrollRect = null!;
    public SceneObject mRankSelfObject = null!;
    public cardDrawLimitRankElement mRankSelfElement = null!;

    public SceneObject mDamageRankPage = null!;
    public Image mDamageRankImg = null!;
    public Image mDamageRankRewardImg = null!;
    public SceneObject mDamageRankChildPage = null!;
    public SceneObject mDamageRankRewardPage = null!;
    public RecycledList mDamageRankScrollRect = null!;
    public RecycledList mDamageRankRewardScrollRect = null!;
    public SceneObject mDamageRankSelfObject = null!;
    public cardDrawLimitRankElement mDamageRankSelfElement = null!;

    // The tab of each page that was shown last.
    private int curRewardTip;
    private int curRankTip;
    private int curDamageRankTip;
    /// <summary>
    /// The two answers arrive separately, so each result is kept for ShowHints to combine whichever
    /// comes first.
    /// </summary>
    private bool canClaimGoals;
    private bool canClaimKills;

    public void onClickRewardBtn() => OpenPage(mRewardPage, curRewardTip == 0 ? onClickCreditRewardTip : onClickSlayRewardRankTip);

    public void onClickCreditRewardTip()
    {
        // Stored before asking, because the handler fills the list of goals only while this is 0.
        curRewardTip = 0;
        ShowTab(mCreditRewardImg, mCreditRewardPage, mSlayRewardImg, mSlayRewardPage);
        Client?.getHolloksExpulsionScoreRewardsInfo();
    }

    public void onClickSlayRewardRankTip()
    {
        curRewardTip = 1;
        ShowTab(mSlayRewardImg, mSlayRewardPage, mCreditRewardImg, mCreditRewardPage);
        Client?.getHolloksExpulsionBossKilledRewardsInfo();
    }

    public void onCloseRewardPage() => mRewardPage.SetActive(false);

    public void onClickRankBtn() => OpenPage(mRankPage, curRankTip == 0 ? onClickRankTip : onClickRankRewardTip);

    public void onClickRankTip()
    {
        curRankTip = 0;
        ShowTab(mCreditRankImg, mChildRankPage, mCreditRewardRankImg, mChildRankRewardPage);
        // The player's own row belongs to the ranking; the tab of prizes hides it.
        mRankSelfObject.SetActive(true);
        Client?.getHolloksExpulsionChallengeRankingInfo(RankType.RT_Score);
    }

    public void onClickRankRewardTip()
    {
        curRankTip = 1;
        ShowTab(mCreditRewardRankImg, mChildRankRewardPage, mCreditRankImg, mChildRankPage);
        mRankSelfObject.SetActive(false);
        Client?.getHolloksExpulsionChallengeRankingRewardsInfo(RankType.RT_Score);
    }

    public void onCloseRankPage() => mRankPage.SetActive(false);

    public void onClickDamageRankBtn() => OpenPage(mDamageRankPage, curDamageRankTip == 0 ? onClickDamageRankTip : onClickDamageRankRewardTip);

    public void onClickDamageRankTip()
    {
        curDamageRankTip = 0;
        ShowTab(mDamageRankImg, mDamageRankChildPage, mDamageRankRewardImg, mDamageRankRewardPage);
        mDamageRankSelfObject.SetActive(true);
        // The same request as in onClickBoss, so its answer renews the boss page's list as well as
        // this one.
        Client?.getHolloksExpulsionChallengeRankingInfo(RankType.RT_BossDamage);
    }

    public void onClickDamageRankRewardTip()
    {
        curDamageRankTip = 1;
        ShowTab(mDamageRankRewardImg, mDamageRankRewardPage, mDamageRankImg, mDamageRankChildPage);
        mDamageRankSelfObject.SetActive(false);
        Client?.getHolloksExpulsionChallengeRankingRewardsInfo(RankType.RT_BossDamage);
    }

    public void onCloseDamageRankPage() => mDamageRankPage.SetActive(false);

    /// <param name="row">Named as the contribution that it rewards.</param>
    public void onClickObtainHolloksExpulsionScoreReward(cardDrawLimitRankElement row) => Client?.obtainHolloksExpulsionScoreRewards(NumberOf(row));

    /// <param name="row">Named as the level of the boss.</param>
    public void onClickObtainHolloksExpulsionBossKilledRewards(cardDrawLimitRankElement row) => Client?.obtainHolloksExpulsionBossKilledRewards(NumberOf(row));

    /// <summary>
    /// Sorts the goals, renews the dots and fills the tab if it is chosen. False sorts before true
    /// and OrderBy is stable, so open and claimed goals each keep the order of the answer.
    /// </summary>
    [Hears]
    public void onGetHolloksExpulsionScoreRewardsInfo(int selfScore, OrderedDictionary<int, bool> rewardsGot, OrderedDictionary<int, List<Reward>> rewards)
    {
        // What was claimed comes last.
        var rows = rewards.OrderBy(goal => rewardsGot.GetValueOrDefault(goal.Key)).ToList();
        // A goal counts when it is reached and not yet claimed. With a score of 500, goals of 300
        // (claimed), 500 and 1000 give true because of the 500.
        canClaimGoals = rows.Exists(goal => selfScore >= goal.Key && !rewardsGot.GetValueOrDefault(goal.Key));
        ShowHints();
        // The dots above are renewed whichever tab is chosen, since OpenWindow asks for both
        // answers while the page is off; the rows matter to this tab only.
        if (curRewardTip == 0)
            Fill(mRewardScrollRect, rows, (row, goal) =>
            {
                var isClaimed = rewardsGot.GetValueOrDefault(goal.Key);
                ShowPrize(row, goal, $"Get rewards when you reach {goal.Key:N0} contribution", !isClaimed && selfScore >= goal.Key, isClaimed);
                row.mPoint.Show($"{selfScore:N0}/{goal.Key:N0}");
            });
    }

    /// <summary>
    /// Sorts the levels by state, renews the dots and fills the tab if it is chosen. With level 10
    /// at state 0, level 20 at 2 and level 30 missing, the order is 20, 30, 10; states other than
    /// Claimable go last together with the claimed ones.
    /// </summary>
    [Hears]
    public void onGetHolloksExpulsionBossKilledRewardsInfo(OrderedDictionary<int, int> rewardsGot, OrderedDictionary<int, List<Reward>> rewards)
    {
        // Levels that the answer tells nothing else of stand with those that can be claimed.
        var rows = rewards.OrderBy(kill => rewardsGot.GetValueOrDefault(kill.Key, Claimable) != Claimable).ToList();
        canClaimKills = rewardsGot.ContainsValue(Claimable);
        ShowHints();
        if (curRewardTip == 1)
            Fill(mSlayRewardScrollRect, rows, (row, kill) =>
            {
                // The default differs from the one used for sorting: -1 is neither Claimable nor
                // Claimed, so a missing level stands in front but gets no button and no mark.
                var state = rewardsGot.GetValueOrDefault(kill.Key, -1);
                ShowPrize(row, kill, $"Kill <color=#FFE544FF>Lv.{kill.Key}</color> Boss", state == Claimable, state == Claimed);
            });
    }

    /// <summary>
    /// The list is asked for again after a success, so that the claimed row moves to the end and
    /// the dots follow.
    /// </summary>
    [Hears]
    public void onObtainHolloksExpulsionScoreRewards(SysError result, List<Reward> rewards)
    {
        if (Receive(result, rewards))
            Client?.getHolloksExpulsionScoreRewardsInfo();
    }

    [Hears]
    public void onObtainHolloksExpulsionBossKilledRewards(SysError result, List<Reward> rewards)
    {
        if (Receive(result, rewards))
            Client?.getHolloksExpulsionBossKilledRewardsInfo();
    }

    /// <summary>
    /// Fills the views of one ranking. The answer carries just rank and value for the player, so
    /// the rest of the own row comes from local data, with 0 and an empty name when there is no
    /// player.
    /// </summary>
    [Hears]
    public void onGetHolloksExpulsionRankingInfo(RankType type, int selfRank, long selfValue, List<RankInfo> ranks)
    {
        var own = new RankInfo
        {
            Rank = selfRank, Value = selfValue, HeadIconID = GameUpdate.Instance.getCurRoleInLocal(), BattlePoint = Global.player?.BattlePoint ?? 0,
            Name = Global.player?.Name ?? "",
        };
        switch (type)
        {
            case RankType.RT_Score:
                ShowRank(mRankSelfElement, own, type);
                Fill(mRankScrollRect, ranks, (row, rank) => ShowRank(row, rank, type));
                break;
            case RankType.RT_BossDamage:
                ShowRank(mDamageRankSelfElement, own, type);
                // Damage has two places for the own row, the ranking page and the boss page, and
                // one answer serves both.
                ShowRank(mSelfBossDamageElement, own, type);
                Fill(mDamageRankScrollRect, ranks, (row, rank) => ShowRank(row, rank, type));
                ShowBest(ranks);
                break;
        }
    }

    [Hears]
    public void onGetHolloksExpulsionRankingRewardsInfo(RankType type, List<List<Reward>> rewards)
    {
        var list = type switch
        {
            RankType.RT_Score => mChileRankRewardScrollRect,
            RankType.RT_BossDamage => mDamageRankRewardScrollRect,
            _ => null,
        };
        // A ranking of another type has no list here and is ignored.
        if (list is not null)
            Fill(list, [.. rewards.Index()], static (row, prize) =>
            {
                // The position in the outer list is the place, counted from 0, so the first entry
                // gets the first medal.
                ShowPlace(row, prize.Index);
                row.ShowRewards(prize.Item);
            });
    }

    /// <summary>
    /// Reads back the key that ShowPrize wrote into the name. Renaming these rows in any other way
    /// would make the parse throw or claim the wrong prize.
    /// </summary>
    private static int NumberOf(cardDrawLimitRankElement row) => int.Parse(row.Object.Name, CultureInfo.InvariantCulture);

    private static void OpenPage(SceneObject page, Action showTab)
    {
        // The page goes on before its tab asks the server, because Fill passes over a list that is
        // not active when the answer arrives.
        page.SetActive(true);
        showTab();
    }

    private static void Fill<T>(RecycledList list, List<T> entries, Action<cardDrawLimitRankElement, T> show)
    {
        // An answer may come after the player has closed the page or changed the tab. Nothing is
        // lost by skipping it, as showing the tab again sends a new request.
        if (list.Object.IsActive)
            UIManager.Instance.Fill(list, entries, show);
    }

    /// <summary>
    /// Writes the key into the name of the row, where NumberOf finds it at a click. Button and mark
    /// are set both on and off, so a row that showed another prize before keeps nothing of it; rows
    /// without them are accepted.
    /// </summary>
    private static void ShowPrize(cardDrawLimitRankElement row, KeyValuePair<int, List<Reward>> prize, string name, bool canClaim, bool isClaimed)
    {
        row.Object.Name = $"{prize.Key}";
        row.mName.Show(name);
        row.ShowRewards(prize.Value);
        row.mBtn?.SetActive(canClaim);
        row.mCliamedOjbect?.SetActive(isClaimed);
    }

    /// <summary>
    /// Serves both rankings and the short list on the boss page; the type decides whether the value
    /// is written in full as contribution or shortened as damage.
    /// </summary>
    private static void ShowRank(cardDrawLimitRankElement row, RankInfo rank, RankType type)
    {
        ShowPlace(row, rank.Rank);
        row.mHeadIcon.Show(HeroLook.Of(rank.HeadIconID).Head);
        row.mName.Show(rank.Name);
        row.mVemtText.Show($"<color=#9FFFD5FF>Team Vemt:</color> {rank.BattlePoint:N0}");
        row.mPoint.Show(type == RankType.RT_Score
            ? $"<color=#9FFFD5FF>Contribution:</color> {rank.Value:N0}"
            : $"<color=#9FFFD5FF>Damage:</color> {setDamageString(rank.Value)}");
    }

    /// <summary>A medal for the first three, a number for others, nothing below the ranking.</summary>
    private static void ShowPlace(cardDrawLimitRankElement row, int place)
    {
        // Places count from 0. With three medals, place 0 lights the first one, place 3 lights
        // none and is written as 4, and -1 shows neither medal nor number.
        for (var i = 0; i < row.mTopThreeImgs.Length; i++)
            row.mTopThreeImgs[i].SetActive(i == place);
        row.mRankLabel.Show(place < 0 || place < row.mTopThreeImgs.Length ? "" : $"{place + 1}");
    }

    /// <summary>
    /// Shared by the pages of rewards and of both rankings. Setting the other image's override to
    /// null takes the mark off it, so one tab of the pair is marked at a time.
    /// </summary>
    private void ShowTab(Image chosen, SceneObject shown, Image other, SceneObject hidden)
    {
        (chosen.OverridePicture, other.OverridePicture) = (mTipSelectSprite, null);
        shown.SetActive(true);
        hidden.SetActive(false);
        mRewardDescLabel.Text = "Resets at 00:00";
    }

    private void ShowBest(List<RankInfo> ranks)
    {
        // The whole block disappears when nobody is ranked. The rows are the front of the list as
        // the server ordered it; nothing is sorted here.
        mBossPageDamageRank.SetActive(ranks.Count > 0);
        UIManager.Instance.Fill(mDamageRankGrid, mDamageRankElement, "rank", ranks.Take(BestShown), static (cardDrawLimitRankElement row, RankInfo rank) =>
            ShowRank(row, rank, RankType.RT_BossDamage));
    }

    private void ShowHints()
    {
        mCreditRewardHint.SetActive(canClaimGoals);
        mSlayRewardHint.SetActive(canClaimKills);
        // The outer button is marked as soon as either tab has something to claim.
        mRewardHint.SetActive(canClaimGoals || canClaimKills);
    }

    /// <summary>
    /// Returns true only when the claim went through, after showing what was received; the callers
    /// then ask for the list again. A refusal is told to the player and leaves the list as it is.
    /// </summary>
    private static bool Receive(SysError result, List<Reward> rewards)
    {
        if (claimRefusals.Tell(result))
            return false;
        Message.Instance.SendGetRewardPrompt(rewards);
        return true;
    }
}
