/*
 * Gives skills their shared means: a queue of states, a stepwise flight, target search, and the
 * plain hit and heal. A skill fills the queue with setState, and createState later puts the whole
 * queue on a target, with Put choosing the component for each type. The queue outlives each
 * target, so one cast can affect many, until SkillEnd empties it. mbStart is only declared here;
 * the derived skills set it and check it themselves.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Carries a cast through space and time: it flies, pulses or lingers, finds its own targets and ends by itself.
/// </summary>
public abstract class SkillBase : Component, IPassing
{
    /// <summary>The component is at work.</summary>
    protected bool mbStart;

    /// <summary>What everyone suffers whom it reaches.</summary>
    protected readonly List<State> mStateList = [];

    protected float Now => (float)Clock.Time;

    /// <summary>
    /// Only queues the state; no target feels it before createState. Equal entries are not merged,
    /// so calling this twice applies the state twice to each target.
    /// </summary>
    public void setState(
        int nCasterInstanceID, StateEffetType eType, int nDamage, float fEffect, float fTime, int nSkillID,
        SceneObject? effect, ActorBase? caster, Skill? skill) =>
        mStateList.Add(new State(nCasterInstanceID, eType, nDamage, fEffect, fTime, nSkillID, effect, caster, skill));

    /// <summary>
    /// Leaves SET_KickFly in the queue, although Put turns that into a stun too.
    /// </summary>
    public void removeStunState() =>
        mStateList.RemoveAll(static s => s.Type is StateEffetType.SET_Stuns or StateEffetType.SET_StunsNoEffect);

    public virtual void SkillEnd() => mStateList.Clear();

    /// <summary>Puts all queued states on a target.</summary>
    protected void createState(ActorBase? actor, SceneObject? target, bool needEffect)
    {
        // In PvP battles no queued state is applied, and neither are the hit effects that come
        // with them.
        if (Global.isPvPBattle || !target.Exists())
            return;
        foreach (var state in mStateList)
        {
            Put(state, actor, target, needEffect);
            // The state's own effect sits at the target's origin and lasts exactly as long as the
            // state.
            if (state.HitEffect is null)
                continue;
            var effect = createEffects(state.HitEffect);
            effect.SetParent(target);
            effect.LocalPosition = Vector3.Zero;
            effect.DestroyAfter(state.EffectTime);
        }
    }

    /// <summary>
    /// The copy starts below the battle root and comes from no pool, so the caller has to place it
    /// and see to its end.
    /// </summary>
    protected SceneObject createEffects(SceneObject template) => template.Clone(Battle.Root);

    /// <summary>The middle of a target, where shots arrive.</summary>
    protected static Vector3 HitPointOf(SceneObject target) =>
        target.Position + Vector3.UnitY * (target.Get<ActorBase>()?.Stature ?? 0) / 2;

    /// <summary>Where shots that follow a unit arrive.</summary>
    protected static Vector3 AimOf(ActorBase target) => target.mHitPos.OrNone()?.Position ?? HitPointOf(target.Object);

    /// <summary>One physics step of a flight towards a point.</summary>
    /// <returns>True when it has arrived.</returns>
    protected bool FlyTo(Vector3 point, float speed)
    {
        // Arrival is checked before moving, which also keeps LookAt and Unit from working on a way
        // of zero length.
        var way = point - Object.Position;
        if (way.Length() < 0.5f)
            return true;
        Object.LookAt(point);
        // The step is a tenth of the speed, capped by the way left so that it cannot overshoot.
        // With speed 12 and 3 units to go, the rest shrinks to 1.8, 0.6 and 0, and only the fourth
        // call returns true.
        Object.Position += way.Unit() * MathF.Min(speed * 0.1f, way.Length());
        return false;
    }

    /// <summary>The enemies of a caster around something, the oldest first.</summary>
    protected static List<ActorBase> EnemiesAround(
        SceneObject center, ActorType side, float radius, bool withInvisible = true, bool withTowers = false, float angle = 360,
        bool withCenter = true) =>
        ActorBase.onSelectTargetByType(center, side, radius, -1, true, angle, withInvisible, withTowers, withCenter)
            .ConvertAll(static o => o.Get<ActorBase>()!);

    /// <summary>The plain hit of a skill.</summary>
    protected static void Strike(ActorBase caster, Skill skill, ActorBase target) => target.onHit(
        caster, skill.ID, true, SkillManager.Instance.getSkillDamage(caster, skill, target.Info), false, false, 1, true);

    /// <summary>The plain heal of a skill.</summary>
    protected static void Heal(ActorBase caster, Skill skill, ActorBase target) =>
        target.onHeal(caster, SkillManager.Instance.getSkillHeal(caster, skill), false, false, true);

    /// <summary>
    /// Turns one queued state into a component on the target. Most cases reuse a component that is
    /// already there, so a second state of that kind sets it anew instead of adding another. A type
    /// without a case does nothing here.
    /// </summary>
    private static void Put(State state, ActorBase? actor, SceneObject target, bool needEffect)
    {
        switch (state.Type)
        {
            case StateEffetType.SET_Poison:
                // Poison is added as a new component each time, unlike the other states. If the
                // caster is gone, its cast count is passed as 0.
                target.Add<poison>().setState(
                    actor, state.SkillID, actor?.skillCount ?? 0, state.Damage, state.Effect, state.EffectTime);
                break;
            case StateEffetType.SET_Ice:
                // Ice is a slow plus a blue tint, both for the same time.
                Slow(state, target);
                target.GetOrAdd<changeColorState>().setState(new Color(0, 0, 1), state.EffectTime);
                break;
            case StateEffetType.SET_Stuns:
                // Of the three stunning types, only this one lets the caller decide on the effect;
                // the other two fix it to false and true.
                target.GetOrAdd<stunsState>().setState(state.SkillID, state.EffectTime, needEffect);
                break;
            case StateEffetType.SET_StunsNoEffect:
                target.GetOrAdd<stunsState>().setState(state.SkillID, state.EffectTime, false);
                break;
            case StateEffetType.SET_SlowAndDefense:
                Slow(state, target);
                // One value serves both halves: an Effect of 30 goes to the slow as 30 and to the
                // defence as -30. The defence gets -1 here instead of the skill's ID.
                ChangeDefense(state, target, -1, -state.Effect);
                break;
            case StateEffetType.SET_Slow:
                Slow(state, target);
                break;
            case StateEffetType.SET_KickFly:
                target.GetOrAdd<stunsState>().setState(state.SkillID, state.EffectTime, true);
                break;
            case StateEffetType.SET_AttackSpeed:
                target.GetOrAdd<OffsetAttackSpeedPerState>().setState(state.Effect, state.EffectTime, true, true, null, 0, "");
                break;
            case StateEffetType.SET_MoveSpeed:
                target.GetOrAdd<OffsetMoveSpeedPerState>().setState(state.Effect, state.EffectTime, true, false, null, 0, "");
                break;
            case StateEffetType.SET_Dot:
                // Uses the caster and skill stored in the state, not the actor given to
                // createState, so setState must have received them.
                target.GetOrAdd<dotState>().setEffect(state.Caster, state.Skill, false);
                break;
            case StateEffetType.SET_Defense:
                // The amount keeps its sign here, unlike in SET_SlowAndDefense.
                ChangeDefense(state, target, state.SkillID, state.Effect);
                break;
        }
    }

    private static void Slow(State state, SceneObject target) => target.GetOrAdd<slowdownState>().setState(
        state.CasterInstanceID, state.SkillID, state.Effect, state.EffectTime, false, null, 0, "", false);

    private static void ChangeDefense(State state, SceneObject target, int skillID, float amount) =>
        target.GetOrAdd<defenseState>().setState(
            target.Get<ActorBase>(), skillID, amount, state.EffectTime, false, true, false);
}
