/*
 * Shows what an event's points bring: the ranking, and the rewards for reaching a score. setData
 * redraws the ranking with each answer it shows, and the reward page too while that page is open.
 * A claim goes to the server through Do, and once it succeeds the event is asked for afresh, so a
 * row changes with that later answer and not with the click.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

// Who has drawn most, and what the player's points bring.
public partial class UGUI_CardDrawLimitUI
{
    private const int Places = 20;

    public SceneObject mRankElement = null!;
    public GridLayout mRankGrid = null!;
    public cardDrawLimitRankElement mSelfRank = null!;
    public SceneObject mPointRewardPage = null!;
    public SceneObject mPointRewardElement = null!;
    public GridLayout mPointRewardGrid = null!;

    public void onClickPointReward()
    {
        mPointRewardPage.SetActive(true);
        updatePointRewardPage();
    }

    public void onClickClosePointReward() => mPointRewardPage.SetActive(false);

    /// <param name="goal">The row, named as its points.</param>
    public void onClickGetPointReward(cardDrawLimitRankElement goal) => Do(2, int.Parse(goal.Object.Name, CultureInfo.InvariantCulture));

    public void updatePointRewardPage()
    {
        if (Current is not { } shown)
            return;
        // Rows are reused by name, so those of goals that this event lacks must be switched off
        // first.
        UIManager.Instance.DisableAllChildElement(mPointRewardGrid.Object);
        foreach (var goal in shown.ScoreRewards)
        {
            // The name must stay the bare number, since onClickGetPointReward parses it: the goal
            // of 5,000 points is named 5000 and sends 5000.
            var row = UIManager.Instance.AddChildElementByTemplete(mPointRewardElement, $"{goal.Points}", reuse: true).Get<cardDrawLimitRankElement>()!;

            // Another event may have left the row in another place.
            row.Object.SiblingIndex = int.MaxValue;
            row.mName.Show($"Reach {goal.Points:N0} points to claim");
            row.mPoint.Show($"{shown.Score:N0}/{goal.Points:N0}");
            row.mBtn?.SetActive(!goal.IsClaimed);
            // Reaching the goal exactly is enough: 5,000 of 5,000 can be claimed, 4,999 cannot.
            row.mBtn?.Get<Button>()?.IsInteractable = shown.Score >= goal.Points;
            row.mCliamedOjbect?.SetActive(goal.IsClaimed);
            row.ShowRewards(goal.Rewards);
        }
    }

    private void ShowRanking(DrawEvent shown)
    {
        var name = Global.player?.Name;
        var head = GameUpdate.Instance.getCurRoleInLocal();
        UIManager.Instance.ClearNoActiveChildElment(mRankGrid);
        // Places count from 0. With 3 players ranked, the rows 4 to 20 still show their number and
        // rewards, but no name, points or head.
        for (var place = 0; place < Math.Max(Places, shown.Ranking.Count); place++)
        {
            var row = UIManager.Instance.AddChildElementByTemplete(mRankElement, $"{place + 1}").Get<cardDrawLimitRankElement>()!;
            var holder = shown.Ranking.ElementAtOrDefault(place);
            // The player's own row is known by its name and takes the head chosen locally instead
            // of the one in the ranking.
            Fill(row, place, holder?.Name ?? "", holder?.Points, holder is null ? 0 : holder.Name == name ? head : holder.Head);
            row.ShowRewards(shown.RewardsOf(place));
        }

        Fill(mSelfRank, shown.Rank, name ?? "", shown.Score, head);
        // A negative rank stands for no place, so there is neither a number nor a reward.
        mSelfRank.ShowRewards(shown.Rank < 0 ? [] : shown.RewardsOf(shown.Rank));
    }

    private static void Fill(cardDrawLimitRankElement row, int place, string name, int? points, int head)
    {
        row.mRankLabel.Show(place < 0 ? "" : $"{place + 1}");
        row.mName.Show(name);
        row.mPoint.Show(points is null ? "" : $"Points: {points:N0}");
        // The icon's parent is switched, so that whatever surrounds the head goes with it.
        row.mHeadIcon?.Object.Parent!.SetActive(head > 0);
        if (head > 0)
            row.mHeadIcon.Show(HeroLook.Of(head).Head);
    }
}
