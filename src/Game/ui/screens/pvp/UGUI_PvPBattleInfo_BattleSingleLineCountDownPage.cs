using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows both teams of a single-lane battle while the seconds before it are counted. The player's own stands on the left.</summary>
public sealed class UGUI_PvPBattleInfo_BattleSingleLineCountDownPage : BattleInfoPage
{
    public UGUI_BaseHeroTipsGrid[] blueGrid = null!;
    public UGUI_BaseHeroTipsGrid[] redGrid = null!;

    /// <summary>The first hero of each team, down to the waist.</summary>
    public UGUI_BaseHeroTipsGrid mBlueItem = null!;
    public UGUI_BaseHeroTipsGrid mRedItem = null!;
    public Label mBlueCC = null!;
    public Label mRedCC = null!;
    public Label mCountDownNumLabel = null!;
    public TweenScale mCountDownNumLabelTweenScale = null!;

    public void ShowBattleCountDownPage(BattleGame.GameInfo gameInfo)
    {
        Appear();
        foreach (var fighter in gameInfo.FighterInfos)
        {
            if (fighter.UUID == Global.player?.UUID)
                Show(gameInfo, fighter, mBlueItem, mBlueCC, blueGrid);
            else
                Show(gameInfo, fighter, mRedItem, mRedCC, redGrid);
        }

        Run(CountDown.Run(mCountDownNumLabel, mCountDownNumLabelTweenScale, BattleManager.Instance.RealStartBattle));
    }

    private static void Show(BattleGame.GameInfo game, BattleGame.FighterInfo fighter, UGUI_BaseHeroTipsGrid first, Label power, UGUI_BaseHeroTipsGrid[] cells)
    {
        var heroes = game.HeroesOf(fighter);
        if (heroes is [var leader, ..])
            first.Attach(leader, Label.Plain(fighter.Name), false);
        power.Text = $"Team Vemt: {fighter.BattlePoint:N0}";
        UIManager.Instance.Fill(cells, heroes, static (cell, hero) => cell.Attach(hero));
    }
}
