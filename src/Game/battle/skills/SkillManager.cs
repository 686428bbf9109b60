using ClientCore;
using Engine;

namespace Game;

/// <summary>Works out what attacks and skills deal and heal.</summary>
public sealed class SkillManager
{
    public static SkillManager Instance => Runtime.Current.Single<SkillManager>();

    /// <summary>What a blow deals. A bonus that lasts for some blows loses one of them.</summary>
    public int getDamage(ActorBase caster, ActorInfo target) => getDamage(caster, 0, target);

    /// <param name="reduceDefense">Is taken off the target's defence.</param>
    /// <inheritdoc cref="getDamage(ActorBase, ActorInfo)"/>
    public int getDamage(ActorBase caster, int reduceDefense, ActorInfo target) =>
        Deal(caster, caster.Get<damageIncreaseNumCountState>()?.getNumberAndReduceCount ?? 0, reduceDefense, 1, target);

    public int getSkillDamage(ActorBase caster, Skill skill, ActorInfo target) => getSkillDamage(caster, 0, skill, target);

    /// <param name="defendParam">Is taken off the target's defence.</param>
    public int getSkillDamage(ActorBase caster, int defendParam, Skill skill, ActorInfo target) =>
        Deal(caster, 0, defendParam, skill.Param, target);

    public int getSkillHeal(ActorBase caster, Skill skill) =>
        Math.Max(1, (int)(AttackOf(caster, 0) * skill.Param * Chance()));

    /// <summary>Adds what the player's city search gives to units of a camp.</summary>
    public int getFinalDamageInVesmarSearch(int nDamage, Card.CampType selfCamp) =>
        selfCamp is > Card.CampType.CT_Unknown and < Card.CampType.CT_Count &&
        Global.technologies.TryGetValue(VesmarSearch.TechnologyType.TT_CampType_0_Amplify + (int)selfCamp, out var bonus)
            ? (int)((bonus + 10000) / 10000f * nDamage)
            : nDamage;

    private static float AttackOf(ActorBase caster, int countedBonus) =>
        caster.AttackWith(countedBonus) is >= 0 and var attack ? attack : 1;

    private static float Chance() => 0.97f + 0.06f * Runtime.Current.Random.NextSingle();

    /// <summary>How a camp fares against another one in this battle.</summary>
    private static float CampFactor(Card.CampType caster, int target)
    {
        var factors = Global.battleData?.CampDamageAmplify ?? CommonPVPBattleData.Instance.mBattleData?.CampDamageAmplify
            ?? CommonPVPBattleData.Instance.mSummitBattleData?.CampDamageAmplify;
        if (factors is null or { Count: 0 })
            return 1;
        var camp = CardTemplateSet.Instance.getCardTemplate(target).CampType;
        return 1 + factors.GetValueOrDefault((int)caster * 65536 + (int)camp) / 10000f;
    }

    private int Deal(ActorBase caster, int countedBonus, int pierced, float factor, ActorInfo target)
    {
        var attacker = caster.Info;
        var attack = AttackOf(caster, countedBonus);
        var defence = Math.Max(1, target.DefenceAgainst(attacker.Job) - pierced);
        var value = attack * (attack / (attack + 3.5f * defence)) * factor * Chance();
        value *= 1 + attacker.DamageAmplify - target.DamageResist;
        var damage = (int)(CampFactor(caster.mCardCampType, target.ID) * value);
        damage = (int)(attacker.DamageAmplifyEx * damage * target.DamageResistEx);
        // The technologies are the player's own.
        if (caster.IsPlayerSide)
            damage = getFinalDamageInVesmarSearch(damage, caster.mCardCampType);
        return Math.Max(1, damage);
    }
}
