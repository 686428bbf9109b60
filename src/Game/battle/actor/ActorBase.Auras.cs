/*
 * Applies a living unit's aura skills at each call of onProcessSecond. It looks up each skill of
 * mSkillDict by type in a shared table and runs the action found there, which picks the units in
 * range and gives them a state, heals them or clears their buffs. The speed aura is looked for in
 * mExtraSkills instead. Healing and clearing also wait for the skill's own cooldown, while the
 * other auras are renewed at each call.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// What a unit does for others once a second. What they get lasts hardly longer than that.
public partial class ActorBase
{
    /// <summary>
    /// One table serves all units, so its entries are static and get the unit passed in. A skill
    /// whose type has no entry is passed over.
    /// </summary>
    private static readonly Dictionary<Skill.Type, Action<ActorBase, Skill>> auras = new()
    {
        [Skill.Type.T_ReduceDamageHalo] = static (unit, skill) =>
        {
            foreach (var ally in unit.FriendsWithin(skill))
                ally.GetOrAdd<reduceDamageState>().setState(2, skill.EffectNumber);
        },
        [Skill.Type.T_ReboundDamageHalo] = static (unit, skill) =>
        {
            foreach (var ally in unit.FriendsWithin(skill))
                ally.GetOrAdd<reboundDamageState>().setState(skill.ID, 2, skill.EffectNumber);
        },
        [Skill.Type.T_PassiveHealHalo] = static (unit, skill) => unit.onPassiveHealHalo(skill),
        [Skill.Type.T_PassiveIncreaseDamageHalo] = static (unit, skill) => unit.onPassiveIncreaseDamageHalo(skill),
        [Skill.Type.T_PassiveForbiddenHealHalo] = static (unit, skill) => unit.onPassiveForbiddenHeal(skill),
        [Skill.Type.T_PassiveClearBuffHalo] = static (unit, skill) => unit.onPassaveClearBuffHalo(skill),
    };

    public virtual void onProcessSecond()
    {
        if (!mIsAlive)
            return;
        foreach (var skill in mSkillDict.Values)
        {
            if (auras.TryGetValue(skill.SkillType, out var act))
                act(this, skill);
        }

        foreach (var skill in mExtraSkills)
        {
            if (skill.SkillType == Skill.Type.T_PassiveSpeedUpHalo)
                HastenFriends(skill);
        }

        if (bCheckPositionY)
            LeaveTheUnderground();
    }

    /// <summary>Strikes one enemy, whoever it is.</summary>
    protected IEnumerator<Wait?> onPassiveLight(Skill skill)
    {
        if (onSelectTarget(Object, skill.Range, -1, true, 360, false, false).FirstOrDefault()?.Get<ActorBase>() is { } target)
        {
            var damage = SkillManager.Instance.getDamage(this, target.Info);
            // The share comes on top of the plain damage: with 500 damage and an EffectNumber of
            // 2000, ShareOf gives 100 and the blow is 600.
            target.onDotHitEx(this, true, skill.ID, damage + ShareOf(damage, skill), false, false, false, 1, true);
        }

        yield return null;
    }

    private void onPassiveHealHalo(Skill skill)
    {
        if (IsRested(skill))
        {
            // Starts the full ColdDown, without the ArcaneAura factor that setColddownTime
            // applies. It is spent even when no friend is in range.
            Rest(skill);
            foreach (var ally in FriendsWithin(skill))
            {
                var unit = ally.Get<ActorBase>()!;
                unit.onHeal(this, ShareOf(unit.Info.MaxLife, skill), false, false, true);
                ShowPulse("PassiveHealHalo_Target", "Buff_Zaishengguanghuan02", ally);
            }
        }

        // Outside the cooldown check, so the healer's own pulse shows at each call, whether or not
        // anybody was healed.
        ShowPulse("PassiveHealHalo_Self", "Buff_Zaishengguanghuan03", Object);
    }

    private void onPassiveIncreaseDamageHalo(Skill skill)
    {
        foreach (var ally in FriendsWithin(skill))
        {
            var state = ally.GetOrAdd<damageIncreaseState>();
            state.setState(skill.ID, 1, skill.EffectNumber, true, true, true);
            state.playEffect();
        }
    }

    private void onPassiveForbiddenHeal(Skill skill)
    {
        foreach (var enemy in EnemiesWithin(skill))
            enemy.GetOrAdd<reduceHeal>().setState(skill.EffectNumber, 2);
    }

    private void onPassaveClearBuffHalo(Skill skill)
    {
        if (IsRested(skill))
        {
            Rest(skill);
            foreach (var enemy in EnemiesWithin(skill))
                enemy.Get<ActorBase>()!.removeAllBuffState();
        }

        ShowPulse("PassiveClearBuffHalo_Self", "Buff_JingHua02", Object);
    }

    private void HastenFriends(Skill skill)
    {
        // The negated number turns a slowdown into haste: 20 goes in as -20. The sixth argument
        // differs from the one in FriendsWithin, so that helper can't replace this call.
        foreach (var friend in onSelectFriend(Object, skill.Range, -1, true, 360, true, false))
        {
            friend.GetOrAdd<slowdownState>().setState(
                Object.Id, skill.ID, -skill.EffectNumber, 1, false, null, 0, "", false);
        }
    }

    private List<SceneObject> FriendsWithin(Skill skill) =>
        onSelectFriend(Object, skill.Range, -1, true, 360, false, false);

    private List<SceneObject> EnemiesWithin(Skill skill) => onSelectTarget(Object, skill.Range, -1, true, 360, true, true);

    private static void ShowPulse(string key, EffectName name, SceneObject on) =>
        PooledEffect.ShowFor(2, key, GameManager.Instance.getEffect(name.Text), on, Vector3.UnitY * 0.1f);

    /// <summary>Puts the unit back on the ground when it has sunk far below it.</summary>
    private void LeaveTheUnderground()
    {
        var position = Object.Position;
        // The ray starts 150 above the unit and ends at the unit itself, so it finds only ground
        // overhead; without a hit nothing is wrong. With ground at 0, a unit at -20 is below 0.1 -
        // 10 and is set to 0.1, while one at -5 stays where it is.
        if (!Runtime.Single<Physics>().Cast(position + Vector3.UnitY * 150, -Vector3.UnitY, 150, GroundMask, out var hit))
            return;
        var ground = hit.Point.Y + 0.1f;
        if (position.Y < ground - 10)
            Object.Position = position with { Y = ground };
    }
}
