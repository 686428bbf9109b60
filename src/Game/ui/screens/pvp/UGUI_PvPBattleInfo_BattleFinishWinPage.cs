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

    public void ShowWinPage(FightGame.GameResult result, GameInfo theGameInfo, CampInfo_DeathMatch? deathMatchInfo)
    {
        Show(result, theGameInfo, deathMatchInfo);
        var isSiege = theGameInfo.GameType == GameType.GT_Siege;
        mBattleWinObj.SetActive(!isSiege);
        mBattleFinishObj.SetActive(isSiege);
        UIManager.Instance.ShowRewards(mBattleRewardGroup, mBattleRewardElement.Object, Reward.Sum(result.Rewards));
        var own = theGameInfo.FighterInfos.FindIndex(static fighter => fighter.UUID == Global.player?.UUID);
        if (theGameInfo.GameType is GameType.GT_DeathMatch or GameType.GT_SingleTower)
            ShowTeam(own < 0 ? [] : theGameInfo.HeroesOf(theGameInfo.FighterInfos[own]), static (cell, hero) => cell.Attach(hero));
        else
            ShowTeam(own < 0 ? [] : SideOf(own, theGameInfo), (cell, fighter) =>
            {
                cell.Attach(fighter);

                // The level that is known of a fighter is the player's, not that of the hero who stands for him.
                if (theGameInfo.HeroesOf(fighter).Find(hero => hero.ID == fighter.CardID) is { } hero)
                    cell.SetLevel(hero.Level);
            });
    }

    private void ShowTeam<T>(IEnumerable<T> team, Action<UGUI_BaseHeroTipsGrid, T> attach) =>
        UIManager.Instance.Fill(mBattleHeroGroup, mBattleHeroElement.Object, "Fighter", team, attach);

    /// <summary>A player and his fellows.</summary>
    private static IEnumerable<BattleGame.FighterInfo> SideOf(int player, GameInfo game) => player < game.MaxFighterPerSide
        ? game.FighterInfos.Take(game.MaxFighterPerSide)
        : game.FighterInfos.Skip(game.MaxFighterPerSide);
}
