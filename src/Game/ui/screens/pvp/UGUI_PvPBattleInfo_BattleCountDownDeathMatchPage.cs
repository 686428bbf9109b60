/*
 * Fills a blue and a red column with the two fighters and their heroes in fighting order, then
 * starts the countdown, which is given RealStartBattle to call.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows in which order the heroes of a death match will fight, while the seconds before it are counted.</summary>
public sealed class UGUI_PvPBattleInfo_BattleCountDownDeathMatchPage : BattleInfoPage
{
    public Label mBuleFighterNameLabel = null!;
    public Label mRedFighterNameLabel = null!;
    public UGUI_PvPBattle_BattleCountDownPageTipsGrid[] mBlueBattleCountDownPageTips = null!;
    public UGUI_PvPBattle_BattleCountDownPageTipsGrid[] mRedBattleCountDownPageTips = null!;
    public Label mCountDownNumLabel = null!;
    public TweenScale mCountDownNumLabelTweenScale = null!;

    public void ShowBattleCountDownPage(BattleGame.CampInfo_DeathMatch deathMatchInfo, BattleGame.GameInfo theGameInfo)
    {
        Appear();
        (Label, UGUI_PvPBattle_BattleCountDownPageTipsGrid[])[] sides =
            [(mBuleFighterNameLabel, mBlueBattleCountDownPageTips), (mRedFighterNameLabel, mRedBattleCountDownPageTips)];
        // Pairs by position: the first fighter, the first player and the blue column belong
        // together, then the second of each with red. Both lists must therefore keep the same
        // order.
        foreach (var (fighter, player, (title, cells)) in theGameInfo.FighterInfos.Zip(deathMatchInfo.Players, sides))
        {
            title.Text = $"<color={UGUI_VSUI.ColourOf(fighter)}>{Label.Plain(fighter.Name)} Lv.{fighter.Level} Team Vemt: {fighter.BattlePoint:N0}</color>";
            // ActorInfoIndex holds positions in ActorInfos. With three heroes and five cells, the
            // last two cells get null.
            foreach (var (i, cell) in cells.Index())
                cell.AttachByActorInfo(i < player.ActorInfoIndex.Count ? theGameInfo.ActorInfos.ElementAtOrDefault(player.ActorInfoIndex[i]) : null);
        }

        Run(CountDown.Run(mCountDownNumLabel, mCountDownNumLabelTweenScale, BattleManager.Instance.RealStartBattle));
    }
}
