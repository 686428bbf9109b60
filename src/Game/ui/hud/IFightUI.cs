using Engine;

namespace Game;

/// <summary>What units tell the battle screen.</summary>
public interface IFightUI
{
    /// <summary>The kind of battle that is shown.</summary>
    MapType fightMapType { get; }

    SceneObject? mBossLifeBar { get; }

    void UpdateLifeBar(ActorBase actor);

    void updateBossLifeBar(ActorBase boss);

    void setTowerLifeBar(ActorInfo actorinfo, bool isBase);

    void updateTowerLifeBar();

    void setActorHeadIconGray(ActorBase actor, bool isGray);

    void setActorSkillLock(string szName, bool bLock);

    void setActorCommonLock(string szName, bool bLock);

    void SetChargeSliderActive(bool active, float value);

    void showCastProcess(int nSkillID, float fSkillTime);

    void onShowCastProcessEnd();

    void onSkillCDReduce(int nIdx);

    /// <summary>Hands the common attack of the player's hero to the battle server, in a battle that runs there.</summary>
    void OnPvPAttackEvent(ActorBase actor);

    void checkGatherInfo();
}
