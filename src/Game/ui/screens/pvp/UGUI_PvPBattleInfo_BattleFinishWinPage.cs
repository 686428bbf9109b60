using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

/// <summary>What a battle between players has brought, and who has won it.</summary>
public sealed class UGUI_PvPBattleInfo_BattleFinishWinPage : BattleFinishPage
{
    public Layout mBattleRewardGroup = null!;
    public UGUI_BaseRewardTipsGrid mBattleRewardElement = null!;
    public Layout mBattleHeroGroup = null!;
    public UGUI_BaseHeroTipsGrid mBattleHeroElement = null!;
    public SceneObject mBattleWinObj = null!;

    /// <summary>For battles that nobody loses.</summary>
    public SceneObject mBattleFinishObj = null!;
    public SceneObject mSiegeInfoObj = null!;
    public Label mSiegeInfoLabel = null!;

    public void ShowWinPage(FightGame.GameResult result, GameInfo theGameInfo, CampInfo_DeathMatch? deathMatchInfo)
    {
        Show(result, theGameInfo, deathMatchInfo);
        var isSiege = theGameInfo.GameType == GameType.GT_Siege;
        mBattleWinObj.SetActive(!isSiege);
        mBattleFinishObj.SetActive(isSiege);
        mSiegeInfoObj.SetActive(isSiege);
        mSiegeInfoLabel.Text = $"Obtain Points: <color=#74cd78ff>{BattleManager.Instance.SiegePoints}</color>";
        Fill(mBattleRewardGroup, mBattleRewardElement, "BattleReward", result.Rewards, static (cell, reward) => cell.Attach(reward));
        var own = theGameInfo.FighterInfos.FindIndex(static fighter => fighter.UUID == Global.player?.UUID);
        if (theGameInfo.GameType is GameType.GT_DeathMatch or GameType.GT_SingleTower)
            Fill(mBattleHeroGroup, mBattleHeroElement, "Fighter", own < 0 ? [] : theGameInfo.HeroesOf(theGameInfo.FighterInfos[own]), static (cell, hero) => cell.Attach(hero));
        else
            Fill(mBattleHeroGroup, mBattleHeroElement, "Fighter", own < 0 ? [] : SideOf(own, theGameInfo), static (cell, fighter) => cell.Attach(fighter));
    }

    /// <summary>A player and his fellows.</summary>
    private static IEnumerable<BattleGame.FighterInfo> SideOf(int player, GameInfo game) => player < game.MaxFighterPerSide
        ? game.FighterInfos.Take(game.MaxFighterPerSide)
        : game.FighterInfos.Skip(game.MaxFighterPerSide);

    private static void Fill<TCell, TItem>(Layout group, TCell template, string name, IEnumerable<TItem> items, Action<TCell, TItem> attach) where TCell : Component
    {
        template.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(group);
        foreach (var (i, item) in items.Index())
            attach(UIManager.Instance.AddChildElementByTemplete(template.Object, $"{name}{i:D2}").Get<TCell>()!, item);
    }
}
