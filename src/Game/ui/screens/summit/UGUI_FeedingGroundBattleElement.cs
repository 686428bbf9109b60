using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Somebody or something of the summit arena: a rival, a place in the ranking, a match of the log, one of its rounds, or what places
/// bring. A template has the parts that it needs.
/// </summary>
public sealed class UGUI_FeedingGroundBattleElement : Component
{
    private const string Robot = "Robot";

    public Image? mHeadIcon;
    public Label? mName;
    public Label? mLevel;
    public Label? mRankLabel;
    public Label? mRoundText;

    /// <summary>What each team is worth.</summary>
    public Label[] mTeamVemt = [];
    public SceneObject? mWinObject;
    public SceneObject? mLoseObject;
    public SceneObject? mEnemyWinObject;
    public SceneObject? mEnemyLoseObject;
    public Label? mSelfVemtLabel;
    public Label? mEnemyVemtLabel;
    public Layout? mHeroGrid;
    public SceneObject? mHeroElement;
    public Layout? mEnemyGrid;
    public SceneObject? mEnemyElement;

    /// <summary>The rival that is shown.</summary>
    public SummitArena.PlayerInfo? mEnemy { get; private set; }

    /// <summary>The place in its list.</summary>
    public int Index { get; set; }

    /// <summary>A player's name with the server it is from. Robots live everywhere.</summary>
    public static string NameOf(string name, int server) => Label.Plain(name.Contains(Robot, StringComparison.Ordinal) ? name : $"{name}_s{server}");

    public void AttachRank(SummitArena.RankingInfo place)
    {
        ShowPlayer(NameOf(place.Name, place.ServerID), place.Level, place.HeadIconID);
        mRankLabel.Show($"Rank {place.Rank + 1}");
        Fill(mHeroGrid, mHeroElement, place.TeamCards.Take(SummitArena.MAX_TEAM_NUM).Where(static hero => hero.ID > 0), static (cell, hero) => cell.AttachSummitCard(hero));
    }

    public void AttachEnemyTeam(SummitArena.PlayerInfo rival)
    {
        mEnemy = rival;
        ShowPlayer(Label.Plain(rival.Name), rival.Level, rival.HeadIconID);
        mRankLabel.Show($"Rank {rival.Rank + 1}");
        for (var team = 0; team < mTeamVemt.Length; team++)
            mTeamVemt[team].Text = $"{rival.mTeams.ElementAtOrDefault(team)?.Cards.Sum(static hero => hero.BattlePoint) ?? 0:N0}";
        Fill(mHeroGrid, mHeroElement, rival.mTeams.SelectMany(static team => team.Cards.Take(1)), static (cell, hero) => cell.Attach(hero));
    }

    public void AttachRecord(SummitArena.BattleRecord match)
    {
        ShowResult(match.Win);
        ShowPlayer(NameOf(match.Name, match.ServerID), match.Level, match.HeadIconID);
        mRoundText.Show($"{UIManager.Instance.GetCountDownTime(match.BattleTime)} ago");
        mRankLabel.Show($"Vemt: {match.Matches.Sum(round => match.Attack ? round.AttackerBattlePoint : round.DefenderBattlePoint):N0}");
    }

    /// <param name="isAttacker">The player has attacked.</param>
    public void AttachRound(SummitArena.BattleOneMatch round, int number, bool isAttacker)
    {
        ShowResult(round.Win == isAttacker);
        mRoundText.Show($"Team {number + 1}");
        var (own, others) = ((round.AttackerBattlePoint, round.AttackerCards), (round.DefenderBattlePoint, round.DefenderCards));
        if (!isAttacker)
            (own, others) = (others, own);
        mSelfVemtLabel.Show($"Vemt {own.Item1:N0}");
        mEnemyVemtLabel.Show($"Vemt {others.Item1:N0}");
        Fill(mHeroGrid, mHeroElement, own.Item2, static (cell, hero) => cell.AttachSummitCard(hero));
        Fill(mEnemyGrid, mEnemyElement, others.Item2, static (cell, hero) => cell.AttachSummitCard(hero));
    }

    /// <param name="title">What has to be done for it.</param>
    public void AttachRewards(string title, IEnumerable<Reward> rewards)
    {
        mRankLabel.Show(title);
        UIManager.Instance.ShowRewards(mHeroGrid, mHeroElement, rewards);
    }

    public void ShowResult(bool isWon)
    {
        mWinObject?.SetActive(isWon);
        mLoseObject?.SetActive(!isWon);
        mEnemyWinObject?.SetActive(!isWon);
        mEnemyLoseObject?.SetActive(isWon);
    }

    /// <summary>Shows the player's heroes of a round.</summary>
    public void ShowHeroes(IEnumerable<Card> heroes) => Fill(mHeroGrid, mHeroElement, heroes, static (cell, hero) => cell.Attach(hero));

    private void ShowPlayer(string name, int level, int head)
    {
        mName.Show(name);
        mLevel.Show($"Lv.{level}");
        mHeadIcon?.ShowPicture(UIManager.Instance.GetHeadOrDefault(head));
    }

    private static void Fill<T>(Layout? grid, SceneObject? template, IEnumerable<T> heroes, Action<UGUI_BaseHeroTipsGrid, T> attach) =>
        UIManager.Instance.Fill(grid, template, "card", heroes, attach);
}
