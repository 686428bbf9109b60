using Engine;

namespace Game;

// What the rest of the window and the battle call of the controls; each subject moves into a file of its own.
public partial class UGUI_FightUI
{
    public SceneObject? bottomRight;

    public SceneObject? mBossLifeBar { get; private set; }

    public void UpdateLifeBar(ActorBase actor)
    {
    }

    public void updateBossLifeBar(ActorBase boss)
    {
    }

    public void setTowerLifeBar(ActorInfo actorinfo, bool isBase)
    {
    }

    public void updateTowerLifeBar()
    {
    }

    public void setActorHeadIconGray(ActorBase actor, bool isGray)
    {
    }

    public void setActorSkillLock(string szName, bool bLock)
    {
    }

    public void setActorCommonLock(string szName, bool bLock)
    {
    }

    public void SetChargeSliderActive(bool active, float value)
    {
    }

    public void showCastProcess(int nSkillID, float fSkillTime)
    {
    }

    public void onShowCastProcessEnd()
    {
    }

    public void onSkillCDReduce(int nIdx)
    {
    }

    public void OnPvPAttackEvent(ActorBase actor)
    {
    }

    public void HitBtnEffect()
    {
    }

    public void clearCurControl()
    {
    }

    public void ChangeHeadIcon(string oldName, ActorBase actor)
    {
    }

    public void setMainActor(ActorBase actor)
    {
    }

    public void repositionHeadIcon()
    {
    }

    public void updateSkillBtns()
    {
    }

    public List<ActorBase> sortSelfRole() => [];

    public void updateHeadIcon()
    {
    }

    /// <summary>Takes the attack and the skills off the screen until the tutorial shows them.</summary>
    private void HideSkillBtns()
    {
    }

    public void setRelifeText(int nTime)
    {
    }

    public void HideSkillEffect()
    {
    }

    public void realSwitchAutoFight()
    {
    }

    /// <summary>Every opening: controls, heads, buffs and bars as they are before a battle, nothing locked or lit.</summary>
    private void RestControls()
    {
    }

    /// <summary>Every closing: lets go of what is pressed and forgets the boss that was shown.</summary>
    private void ReleaseControls()
    {
    }
}
