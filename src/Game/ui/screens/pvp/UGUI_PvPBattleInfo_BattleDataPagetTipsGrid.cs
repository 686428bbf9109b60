/*
 * One row of the battle data page: a fighter's portrait and name beside three numbers that the
 * page has already worked out.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What a player has done in a battle.</summary>
public sealed class UGUI_PvPBattleInfo_BattleDataPagetTipsGrid : UGUI_BaseHeroTipsGrid
{
    public Label mBattleMemberNameLabel = null!;
    public Label mKillEnemyNumValueLabel = null!;
    public Label mDeathNumValueLabel = null!;
    public Label mLeaveNumValueLable = null!;

    /// <param name="theFighterInfo">None for an empty place.</param>
    public void Attach(BattleGame.FighterInfo? theFighterInfo, int theKillEnemyNumValue, int theDeathNumValue, int leaveNum)
    {
        // An empty place switches the whole cell off and leaves its old texts; a later fighter
        // switches it on again and overwrites them.
        Object.SetActive(theFighterInfo is not null);
        if (theFighterInfo is null)
            return;
        // Calls the inherited overload with one parameter, not this method again.
        Attach(theFighterInfo);
        mBattleMemberNameLabel.Text = Label.Plain(theFighterInfo.Name);
        (mKillEnemyNumValueLabel.Text, mDeathNumValueLabel.Text, mLeaveNumValueLable.Text) = ($"{theKillEnemyNumValue}", $"{theDeathNumValue}", $"{leaveNum}");
    }
}
