/*
 * Shows one rival's figures and defending heroes on a page over the arena. ShowEnemyTeamPage
 * raises the page and then fills it from the team it is given.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A rival with all who defend for him.</summary>
public sealed class UGUI_Arena_DefensiveTeamDetailInfoPage : ArenaPage
{
    public Image mHeadIcon = null!;
    public Label mLevelLabel = null!;
    public Label mNameLabel = null!;
    public Label mRankingLabel = null!;
    public Label mVictoryPartidosValueLabel = null!;
    public Label mBattlePointLabel = null!;
    public GridLayout mDefensiveTeamInfoGroup = null!;
    public UGUI_BaseHeroTipsGrid mDefensiveInfoObj = null!;

    public void ShowEnemyTeamPage(Arena.Team team)
    {
        Appear();
        mHeadIcon.ShowPicture(UGUI_ArenaElement.HeadOf(team));
        mLevelLabel.Text = $"Lv.{team.Level}";
        mNameLabel.Text = Label.Plain(team.Name);
        // Ranks count from 0, so 33 is shown as 34.
        mRankingLabel.Text = $"{team.Rank + 1}";
        mVictoryPartidosValueLabel.Text = $"{team.WinCount}";
        mBattlePointLabel.Text = $"{team.BattlePoint}";
        // Takes the whole team, whereas the rival's element on the main page stops at three
        // heroes.
        UIManager.Instance.Fill(
            mDefensiveTeamInfoGroup, mDefensiveInfoObj.Object, "DefensiveInfo", team.Cards, static (UGUI_BaseHeroTipsGrid cell, Card hero) => cell.Attach(hero));
    }
}
