using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows both teams while the seconds before a battle are counted.</summary>
public partial class UGUI_VSUI : UGUI_UIBase
{
    private const int Seconds = 5;

    private UGUI_PvPBattle_BattleCountDownPageTipsGrid[] mBlueBattleCountDownPageTips = null!;
    private UGUI_PvPBattle_BattleCountDownPageTipsGrid[] mRedBattleCountDownPageTips = null!;
    private Label mCountDownNumLabel = null!;
    private TweenScale mCountDownNumLabelTweenScale = null!;

    /// <summary>For a battle over lanes.</summary>
    /// <param name="begin">Called once, when the time is over.</param>
    public void ShowBattleCountDownPageByTower(Action begin)
    {
        var enemies = Global.battleData?.Actions.OfType<Dungeon.DAEnemyHero>().LastOrDefault()?.Monsters ?? [];
        Show(mBlueBattleCountDownPageTips, Global.battleData?.Team ?? []);
        Show(mRedBattleCountDownPageTips, DungeonManager.CardsOf(enemies));
        StopRoutine(nameof(HandleCountDown));
        Run(HandleCountDown(begin));
    }

    private static void Show(UGUI_PvPBattle_BattleCountDownPageTipsGrid[] cells, IEnumerable<Card> team)
    {
        var cards = team.ToArray();
        foreach (var (i, cell) in cells.Index())
            cell.AttachByTower(cards.ElementAtOrDefault(i));
    }

    private IEnumerator<Wait?> HandleCountDown(Action begin)
    {
        for (var left = Seconds; left > 0; left--)
        {
            mCountDownNumLabel.Text = $"{left}";
            mCountDownNumLabelTweenScale.ResetToBeginning();
            mCountDownNumLabelTweenScale.PlayForward();
            yield return Wait.Seconds(1);
        }

        CloseSelf();
        begin();
    }
}
