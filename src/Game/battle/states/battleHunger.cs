using ClientCore;
using Engine;

namespace Game;

/// <summary>Hurts until the unit kills somebody.</summary>
public class battleHunger : dotState
{
    /// <param name="nSkillCount">Without effect.</param>
    /// <param name="effect">Goes back to its pool when the state ends.</param>
    public void setHungerEffect(ActorBase caster, Skill skill, int nSkillCount, SceneObject effect, string szPath)
    {
        KeepEffect(szPath, effect);
        setEffect(caster, skill, false);
    }
}
