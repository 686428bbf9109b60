using ClientCore;
using Engine;

namespace Game;

/// <summary>What units and the modes of battle tell the battle screen.</summary>
public interface IFightUI
{
    SceneObject? mBossLifeBar { get; }

    /// <summary>How far below the upper edge a notice lies on nobody who fights, and on nothing that stands there.</summary>
    float NoticePlace { get; }

    /// <summary>The page lies over the battle that a pause opens.</summary>
    bool IsPausePageOpen { get; }

    void UpdateLifeBar(ActorBase actor);

    void updateBossLifeBar(ActorBase boss);

    void setTowerLifeBar(ActorInfo actorinfo, bool isBase);

    void updateTowerLifeBar();

    /// <summary>Takes a fallen tower off the map of a battle on one road.</summary>
    void HideTowerOneWay(int mID, bool isSelf);

    /// <summary>The same on two roads.</summary>
    void HideTowerTwoWay(int mID, bool isSelf);

    /// <summary>Counts the seconds until a fallen hero is back.</summary>
    void setActorRelife(ActorBase actor, int colddown);

    /// <summary>A fallen hero is back.</summary>
    void resetActorLifeBar(ActorBase actor);

    /// <summary>Gives a hero who is back to a player who steers none.</summary>
    void heroReviveOnBattle(string szName);

    /// <summary>The level of the player's side.</summary>
    void setLevelLabel(int nLevel);

    /// <summary>What that level adds to the attack, in percent.</summary>
    void setAttackNum(int nNum);

    /// <summary>How many heroes a side has struck down.</summary>
    void setKillNum(bool isSelf, int killNum);

    /// <summary>What life the towers of both sides have left in a battle against players.</summary>
    void ShowTowers(int own, int others);

    /// <summary>Cheers the player's hero for yet another one.</summary>
    void ShowHonourBanner(int nIdx);

    void ShowDetailBanner(ActorBase deader, ActorBase killer);

    void HeroDeadHidePin(int instanceId);

    /// <summary>Shows the rune that is held.</summary>
    void ShowRuneIcon(RuneType runeType);

    void ShowRebirthIcon(bool isShow);

    /// <summary>Announces runes.</summary>
    void ShowRuneRefreshText(string text);

    void HideRuneMinimapPoint(string p_name, bool allHide);

    void setActorHeadIconGray(ActorBase actor, bool isGray);

    void setActorSkillLock(string szName, bool bLock);

    void setActorCommonLock(string szName, bool bLock);

    void SetChargeSliderActive(bool active, float value);

    void showCastProcess(int nSkillID, float fSkillTime);

    void onShowCastProcessEnd();

    void onSkillCDReduce(int nIdx);

    /// <summary>Lets the button of common attacks glow.</summary>
    void SetCommBtnEffectObj(bool isShown);

    /// <summary>Lets the button of the second skill glow.</summary>
    void SetSkillBtn3QTEEffect(bool isShown);

    /// <summary>Lets the button of the ultimate glow.</summary>
    void SetSkillBtn10QTEEffect(bool isShown);

    /// <summary>Shows both of a pair while they strike together; the battle waits.</summary>
    IEnumerator<Wait?> ShowCoupleCardEffect(int cardID);

    /// <summary>Hands the common attack of the player's hero to the battle server, in a battle that runs there.</summary>
    void OnPvPAttackEvent(ActorBase actor);

    void checkGatherInfo();

    /// <summary>What every battle shows while it is fought, and a victory hides.</summary>
    IReadOnlyList<SceneObject> mFightCommonObjs { get; }

    /// <summary>Covers the view while a movie begins and ends.</summary>
    SceneObject? mScreenBlack { get; }

    /// <summary>Shows the time that is left.</summary>
    void setTopRightLabel(string szText);

    /// <summary>Explains a monster; the battle stands still until the player has read it.</summary>
    void showMonsterGuide(int nImgID);

    /// <summary>Tells that there is something to find, while the battle waits.</summary>
    IEnumerator<Wait?> showSpecialQuest();

    /// <summary>Fades to the cover, and the music out.</summary>
    IEnumerator<Wait?> onScreenBlack();

    /// <summary>Switches the highlights of the buttons off.</summary>
    void HitBtnEffect();

    /// <summary>The hero that was steered is one among friends.</summary>
    void clearCurControl();

    /// <summary>Binds the buttons and keys to a hero.</summary>
    void setMainActor(ActorBase actor);

    /// <summary>Marks the head of the hero that is steered.</summary>
    void repositionHeadIcon();

    void updateSkillBtns();

    /// <summary>Gives each of the player's heroes a head.</summary>
    void ShowTeam();

    /// <summary>Does what a press on the head of a hero does.</summary>
    void changeHero(string szName);

    /// <summary>Shows which hero the view follows where nobody is steered.</summary>
    void changeArenaHero(string szName);

    /// <summary>Counts the seconds until the fight.</summary>
    IEnumerator<Wait?> showReadyCount(float fSec);

    /// <summary>Hands the head of a hero that fell to the one that takes its place.</summary>
    void ChangeHeadIcon(string oldName, ActorBase actor);

    /// <summary>Shows the result of a stage.</summary>
    void FightEnd(bool isWin, Dungeon.Settlement settlement);

    void HolloksExpulsionFightEnd(bool win, int changedScore, int curScore);

    void GuildDungeonFinish(GuildDungeon.GuildDungeonSettlement settlement);

    /// <summary>Names a round that is about to begin.</summary>
    IEnumerator<Wait?> showReadyRound(float fSec, int nRound);

    /// <summary>Marks a round of the summit arena.</summary>
    /// <param name="nRound">From 0.</param>
    /// <param name="nState">0 while it is fought, −1 once it is lost, anything else once it is won.</param>
    void showSummitRound(int nRound, int nState);

    /// <summary>Tells how a round ended, while the next one is on its way.</summary>
    IEnumerator<Wait?> showSummitRoundResult(float fSec, bool isWin);

    /// <summary>Gives each hero of the player's team in the summit arena a head, those who wait among them.</summary>
    void UpdateSummitHeroesIcon();

    /// <summary>The same for the other side.</summary>
    void UpdateSummitEnemyIcon();

    /// <summary>Somebody who waited behind has come in for one that fell: their heads change places.</summary>
    void onSummitBackupSelfCreate(bool isSelf, ActorBase actor);

    void showSummitArenaResultPage(bool isWin, IReadOnlyList<bool> resultList, int newRank, int oldRank);

    // What battles on the battle server tell.

    /// <summary>One of the player's heroes has come, or is back.</summary>
    void ShowComing(ActorBase actor);

    /// <summary>Gives the player a hero to steer.</summary>
    void setPvPMainActor(ActorBase actor);

    void OnSwitchPvPActor(
        ActorBase? srcActor, ActorBase selectactor, int cdTime, float x, float y, float z, float oriX, float oriY, float oriZ);

    void resetRelifeTime();

    void SetPvPSiegeInfo(int theCurPoint, int theNextStagePoint);

    void setPvPTeamBossShowInfo(IEnumerable<(string Player, string Damage)> damages);

    void UpdatePVPBattleDeathMatchInfo(BattleGame.CampInfo_DeathMatch deathMatchInfo);

    void SetPvPDeathMatchTimeLabel(string time);

    void InitPvPBattleHeroActor(IReadOnlyList<BattleGame.ActorInfo> actors, BattleGame.FighterInfo enemyFighterInfos, int round);

    void SetHeroCraftPvPBattleHeroActorRealIndex(int cardID, int realIndex);

    void ClearHeroActorIcon();

    void ClearActorDict();

    void SetHPvPBattleHeroActorIcons(ActorBase actor, int actorIndx, bool isMainActor);

    void SetHPvPBattleHeroActorIcons_enemy(int cardID, int realIndex);

    void setPvPSingleTowerMainActor(ActorBase actor, int pvpAcotrindex);

    void setPVPSingleTowerRefrshIcon(int actorindex);

    void UpdatePVPSingleTowerTime(string time);

    void SetPvPHeroCraftTime(string time);
}
