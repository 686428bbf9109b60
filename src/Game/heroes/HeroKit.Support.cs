using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// What the unit does for itself and its friends.
public abstract partial class HeroKit
{
    /// <summary>Whether a friend of that class fights near the unit. It may be asked in every step.</summary>
    protected bool HasNear<T>(float range)
        where T : ActorBase
    {
        foreach (var unit in LiveUnits.Current)
        {
            if (unit is T { mIsAlive: true } && IsSameTeam(unit) && Vector3.Distance(Object.Position, unit.Object.Position) <= range)
                return true;
        }

        return false;
    }

    /// <summary>The unit has less than that share of its life, per 10,000.</summary>
    protected static bool IsBelow(ActorBase unit, float share) => (float)unit.Info.Life / unit.Info.MaxLife < share / 10000;

    /// <summary>Ends the rest of a skill.</summary>
    protected void ReadyAgain(Skill skill) => ShortenRest(this, mSkillDict.First(own => own.Value == skill).Key, skill.CurColdDown);

    /// <summary>Takes seconds off the rest of a skill.</summary>
    protected static void ShortenRest(ActorBase unit, int key, float seconds)
    {
        if (!Battle.IsDecidedHere)
            return;
        unit.SkillDict[key].CurColdDown -= seconds;
        unit.onSkillCDReduce(key);
    }

    /// <summary>Lets everything that rests with the friends around be ready sooner, and with the unit itself.</summary>
    /// <param name="secondsOf">What is taken off the rest of a skill.</param>
    protected void HastenRests(float radius, Func<Skill, float> secondsOf)
    {
        foreach (var friend in Friends(radius))
        {
            foreach (var (key, skill) in friend.SkillDict.Where(own => own.Value.CurColdDown > Now))
                ShortenRest(friend, key, secondsOf(skill));
        }
    }

    /// <summary>A part of something, per 10,000.</summary>
    protected static int ShareOf(int whole, float share) => (int)((double)share * whole / 10000);

    /// <summary>What the skill gives back where it heals by the unit's attack.</summary>
    protected virtual int HealOf(Skill skill) => SkillManager.Instance.getSkillHeal(this, skill);

    /// <summary>Gives life back; less than one does nothing.</summary>
    protected void Heal(ActorBase friend, double life) => friend.onHeal(this, (int)life, false, false, true);

    /// <summary>Gives back the skill's share of all the life that this unit can have.</summary>
    protected void Heal(ActorBase friend, Skill skill) => Heal(friend, ShareOf(Info.MaxLife, skill));

    /// <summary>Lends friends a share of the life that the unit has without its passive skill, until the next time; for auras.</summary>
    protected void LendLife(Skill skill, float radius)
    {
        var gift = ShareOf(Info.RealMaxLife - Info.AddedLife, skill);
        foreach (var friend in Friends(radius))
        {
            // The life of footmen counts hits.
            if (friend.mIsMobaMode)
                continue;
            if (friend.Get<AddMaxLife>() is { } running)
                running.ResetSkillTime(-1, friend, gift, 6);
            else
                friend.GetOrAdd<AddMaxLife>().SetSkillTime(-1, friend, gift, 6);
            friend.addBuffToList(skill.ID, 5, false, false);
        }
    }

    /// <summary>Gives a shield.</summary>
    /// <param name="pool">The name under which its looks rest.</param>
    /// <param name="seconds">Without it the shield lasts until it breaks.</param>
    protected static void Shield(
        ActorBase friend, string pool, SceneObject? look, int points, float seconds = DamageNegativeBase.NoEnd,
        eDamageNegativeType kind = eDamageNegativeType.Unkown) => friend.setDamageNegative(
            pool, GameManager.Instance.getActorEffect(pool, look, true), points, seconds, kind, 0, 0, 2, 0);

    /// <summary>For passive skills that help a great spell: shields all friends, however far, but not the unit itself.</summary>
    protected void ShieldFriends(SceneObject? look)
    {
        if (Passive is not { } skill)
            return;
        foreach (var friend in Friends(40, withSelf: false))
            Shield(friend, $"HeroPassiveShield_{GetType().Name}", look, ShareOf(Info.MaxLife, skill), skill.EffectTime);
    }

    /// <summary>For passive skills: from now on, heals do less for the enemies around the unit.</summary>
    /// <returns>What <see cref="Pulse"/> does.</returns>
    protected bool SpoilHeals() => Pulse(TargetReduceHeal, 0, Math.Max(1, mSkillDict[KitSkill.Passive].EffectTime));

    /// <summary>Heals do less for the enemies around the unit until the next time.</summary>
    protected void TargetReduceHeal()
    {
        var skill = mSkillDict[KitSkill.Passive];
        foreach (var enemy in Enemies(skill.EffectRange, withInvisible: false))
            ChangeHeals(enemy, -skill.EffectNumber, skill.EffectTime);
    }

    /// <summary>The next hits on the unit do nothing.</summary>
    protected void RefuseHits(int count)
    {
        if (Battle.IsDecidedHere)
            mHitImmuneCount = count;
    }

    /// <summary>The next states that would harm the unit don't begin.</summary>
    protected void RefuseStates(int count)
    {
        if (Battle.IsDecidedHere)
            mStateImmuneCount = count;
    }

    /// <summary>Shows a number beside the icon of a skill; below one, no icon.</summary>
    protected void ShowCount(Skill skill, int count)
    {
        if (count < 1)
            removeBuffNoTime(skill.ID);
        else
            addBuffNoTime(skill.ID, count);
    }

    /// <summary>For passive skills that act once in a while and need a chance above 0. It rests from now on.</summary>
    /// <param name="byChance">The chance decides, each time that it has rested.</param>
    /// <returns>None while it still rests.</returns>
    protected Skill? UsePassive(bool byChance = false)
    {
        if (Passive is not { IsUpgraded: true } skill || Now <= skill.CurColdDown || byChance && !Rolls(skill))
            return null;
        skill.CurColdDown = Now + skill.ColdDown;
        return skill;
    }

    /// <summary>
    /// Answers <see cref="ActorBase.checkDeathDamageState"/>: when the passive skill has a chance above 0 and has rested, it
    /// saves the unit, and no hit hurts it for the skill's effect time.
    /// </summary>
    protected bool SurvivesByPassive()
    {
        if (UsePassive() is not { } skill)
            return false;
        this.GetOrAdd<phyImmuneState>().setState(skill.EffectTime);
        this.GetOrAdd<skiImmuneState>().setState(skill.EffectTime, null);
        addBuffToList(skill.ID, skill.EffectTime, false, true);
        return true;
    }

    /// <summary>For passive skills: more life. Who is wounded stays as wounded as he was.</summary>
    /// <param name="share">What is added, per 10,000.</param>
    protected void AddLife(float share)
    {
        var gain = ShareOf(Info.RealMaxLife, share);
        Info.Life += (int)((long)gain * Info.Life / Info.MaxLife);
        Info.MaxLife += gain;
        Info.RealMaxLife += gain;
        Info.AddedLife += gain;
    }

    /// <summary>For passive skills: more of both defences.</summary>
    /// <inheritdoc cref="AddLife"/>
    protected void AddDefence(float share)
    {
        Info.PhysicsDefend = Info.RealPhysicsDefend += ShareOf(Info.RealPhysicsDefend, share);
        Info.MagicDefend = Info.RealMagicDefend += ShareOf(Info.RealMagicDefend, share);
    }

    /// <summary>For passive skills: more critical hits.</summary>
    /// <param name="rate">What is added, per 10,000.</param>
    protected void AddCriticals(float rate) => Info.CriticalRate += (int)rate;

    /// <summary>For passive skills that raise a value of the sheet now more, now less: what others add to it stays.</summary>
    /// <param name="given">What the unit has added to it so far.</param>
    /// <returns>What to add now.</returns>
    protected static int Adjust(ref int given, int amount)
    {
        var change = amount - given;
        given = amount;
        return change;
    }

    /// <summary>Changes how much of every hit the unit shrugs off by itself; states go on from there.</summary>
    protected void Resist(float share)
    {
        if (Info.RealDamageResist != share)
            Info.DamageResist = Info.RealDamageResist = share;
    }

    /// <summary>For passive skills: more critical hits and, with a chance above 0, heavier ones.</summary>
    protected void SharpenCriticals(Skill skill)
    {
        Info.CriticalRate = (int)((1 + skill.EffectNumber / 10000) * Info.CriticalRate);
        if (skill.IsUpgraded)
            Info.CriticalMulti = Info.RealCriticalMulti + skill.Damage;
    }
}
