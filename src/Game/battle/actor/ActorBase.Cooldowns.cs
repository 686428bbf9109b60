using Engine;

namespace Game;

// When skills are ready again, and passive skills that attacks and casts set off.
public partial class ActorBase
{
    /// <summary>True while the skill is not ready, and for one that the unit hasn't got.</summary>
    public virtual bool isColddown(int nSkillID) => true;

    public void setColddownTime(int nSkillID)
    {
    }

    public void clearAllSkillCD()
    {
    }

    /// <summary>Tells the screen that a wait became shorter.</summary>
    public void onSkillCDReduce(int nSkillID)
    {
    }

    public void SetSkillIsTouchOff(bool value, int SkillID)
    {
    }

    public void SetSkillNotOpenCDToAI(float fTime)
    {
    }

    public void relifeSkill()
    {
    }

    public void relifeRune()
    {
    }

    protected void checkAttackState(ref int nDamage, SceneObject target)
    {
    }
}
