using ClientCore;
using Engine;

namespace Game;

/// <summary>Between two rounds of a death match: who has won, whom the player has left, and how soon it goes on.</summary>
public sealed class UGUI_PvPBattleInfo_DeathMatchWhenActorDeathPage : BattleInfoPage
{
    private const float WinnerTime = 2;

    public SceneObject mShowWinnerObj = null!;
    public Label playerName = null!;
    public Label heroName = null!;
    public UGUI_BaseHeroTipsGrid heroInfo = null!;

    /// <summary>The player's heroes in their order, shown when one of them has gone.</summary>
    public SceneObject mChoiceActorWindowsObj = null!;
    public UGUI_PvPBattleInfo_BattleActorIconTipsGrid[] mBattleActorIconTipsGrids = null!;
    public SceneObject mCountDownWindowObj = null!;
    public Label mCountDownTimeLabel = null!;
    public TweenScale mCountDownNumLabelTweenScale = null!;

    private static BattleManager Battle => BattleManager.Instance;

    /// <param name="theDeathActorIndex">The player's hero that left, as a position in the game's units; −1 for none.</param>
    /// <param name="theDeathReason">0 for a fall, else a row of wins.</param>
    public void ShowWinnerPanel(int theDeathActorIndex, int theDeathReason, BattleGame.ActorInfo theWinnerInfo, string winnerName)
    {
        Appear();
        Show(mShowWinnerObj);
        playerName.Text = Label.Plain(winnerName);
        heroName.Text = HeroLook.Of(theWinnerInfo.ID).Name;
        heroInfo.Attach(theWinnerInfo);
        Run(GoOn(theDeathActorIndex));
    }

    /// <summary>Counts down to the next round.</summary>
    public void ShowCountDownPanel()
    {
        Appear();
        Show(mCountDownWindowObj);
        Run(CountDown.Run(mCountDownTimeLabel, mCountDownNumLabelTweenScale, Battle.RealStartBattle));
    }

    private IEnumerator<Wait?> GoOn(int lost)
    {
        yield return Wait.Seconds(WinnerTime);
        ShowCountDownPanel();
        if (Battle.SideOf(isOwn: true) is not { } team || !team.ActorInfoIndex.Contains(lost))
            yield break;
        mChoiceActorWindowsObj.SetActive(true);
        foreach (var (i, cell) in mBattleActorIconTipsGrids.Index())
        {
            var hero = i < team.ActorInfoIndex.Count ? team.ActorInfoIndex[i] : -1;
            var isDead = team.DeadActors.Contains(hero);
            cell.AttachByActorInfo(Battle.battleGameInfo?.ActorInfos.ElementAtOrDefault(hero), isDead || team.WinningStreakOutActors.Contains(hero), isDead ? 0 : 1);
        }
    }

    private void Show(SceneObject panel)
    {
        foreach (var other in new[] { mShowWinnerObj, mCountDownWindowObj, mChoiceActorWindowsObj })
            other.SetActive(other == panel);
    }
}
