using ClientCore;

namespace Game;

/// <summary>What a battle on the battle server tells the window that lies over it: who fights whom, the choice of heroes, and the end.</summary>
public interface IPvPBattleInfoUI
{
    /// <summary>Shows the players to each other, and counts down to <see cref="BattleManager.RealStartBattle"/>.</summary>
    void ShowBattleCountDownPage(BattleGame.GameInfo theGameInfo);

    /// <summary>The same before a round of a death match.</summary>
    void ShowBattleDeathMatchCountDownPage(BattleGame.CampInfo_DeathMatch deathMatchInfo, BattleGame.GameInfo theGameInfo);

    void ShowBattleFinishWinPage(FightGame.GameResult result, BattleGame.GameInfo theGameInfo, BattleGame.CampInfo_DeathMatch? deathMatchInfo);

    void ShowBattleFinishLosePage(FightGame.GameResult result, BattleGame.GameInfo theGameInfo, BattleGame.CampInfo_DeathMatch? deathMatchInfo);

    /// <summary>Waits for the choice of heroes.</summary>
    void OpenPVPBattleSelectPage();

    /// <summary>Begins the choice of heroes.</summary>
    /// <param name="selfList">What each side has chosen, as positions in the game's units.</param>
    void OpenPVPBattleSelectHeroInfo(BattleGame.CampInfo_DeathMatch deathMatchInfo, List<int> selfList, List<int> enemyList, bool isSelfFirst);

    void UpdataPvPBattleSelectHeroInfo(List<int> selfList, List<int> enemyList, bool isSelfFirst);

    void ClosePVPBattleSelectHeroInfo();

    void SetChooseTurn(int turn);

    /// <summary>Who chooses now.</summary>
    void SetChooseState(bool bself, bool benemy);

    /// <summary>Shows who has won a round, and who comes next.</summary>
    /// <param name="theDeathActorIndex">The player's hero that left, as a position in the game's units; −1 for none.</param>
    void ShowChoiceNextBattleActor(int theDeathActorIndex, int theDeathReason, BattleGame.ActorInfo theWinnerInfo, string winnerName);

    /// <summary>Counts the seconds until the player's heroes are back.</summary>
    void showSingleTowerRebirthCDPage(float fDurationTime);

    /// <summary>The battle is over, and nobody comes back any more.</summary>
    void CloseSingleTowerRebirthCDPage();

    /// <summary>Waits for the others, or no longer.</summary>
    void ShowWaitingPage(bool isShown);
}
