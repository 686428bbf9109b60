using ClientCore;
using Engine;

namespace Game;

/// <summary>Works out what attacks and skills deal and heal.</summary>
public sealed class SkillManager
{
    public static SkillManager Instance => Runtime.Current.Single<SkillManager>();

    public int getDamage(ActorBase caster, ActorInfo target) => getDamage(caster, 0, target);

    public int getDamage(ActorBase caster, int reduceDefense, ActorInfo target) => Math.Max(1, caster.Info.Damage);

    public int getSkillDamage(ActorBase caster, Skill skill, ActorInfo target) => getSkillDamage(caster, 0, skill, target);

    public int getSkillDamage(ActorBase caster, int defendParam, Skill skill, ActorInfo target) =>
        Math.Max(1, caster.Info.Damage);

    public int getSkillHeal(ActorBase caster, Skill skill) => Math.Max(1, caster.Info.Damage);

    public int getFinalDamageInVesmarSearch(int nDamage, Card.CampType selfCamp) => nDamage;
}
