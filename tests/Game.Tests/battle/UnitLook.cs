/*
 * Writes the state of a unit as text, one fact per line, so that two moments can be compared as
 * strings. It joins the properties of ActorInfo, the drawn look of each model below the unit and a
 * fixed set of flags.
 */
using System.Globalization;
using Engine;

namespace Game.Tests;

internal static class UnitLook
{
    private static readonly string[] changedByHits =
        [nameof(ActorInfo.Life), nameof(ActorInfo.Skills), nameof(ActorInfo.ExtraSkills)];

    /// <summary>Everything about a unit that somebody could change for a while, as lines.</summary>
    public static string Of(ActorBase unit)
    {
        // Reflection takes in new public properties by itself; one that ordinary hits change has
        // to be named in changedByHits. A float of minus zero would print as "-0", so it is
        // written as 0.
        var sheet = typeof(ActorInfo).GetProperties().Where(static p => !changedByHits.Contains(p.Name))
            .Select(p => (p.Name, Value: p.GetValue(unit.Info)))
            // Nothing less is still nothing.
            .Select(static p => $"{p.Name} {Convert.ToString(p.Value is 0f ? 0 : p.Value, CultureInfo.InvariantCulture)}");
        var looks = unit.Object.GetInChildren<ModelRenderer>().Select(static r =>
            $"{r.DrawnLook.Name} {r.DrawnLook.Color} {r.DrawnLook.OutlineColor} {r.DrawnLook.OutlineWidth}");
        return string.Join('\n', [
            .. sheet, .. looks,
            $"moves {unit.CanMove}, attacks {unit.CanAttack}, target {unit.CanAttach}, heals {!unit.mPreventHeal}",
            $"immune {unit.mIsSkillImmune} {unit.mIsStateImmune} {unit.mIsPhysicalImmune} {unit.mIsAllStateImmune}",
            $"charges {unit.isCharge}, refuses stuns {!unit.mCanAddStunState}",
            $"hidden {unit.mIsInvisibleState} {unit.mGhostState}, taunted {unit.ForceAttackTarget is not null}",
            $"speed {unit.mAnimator!.Speed}, runs {unit.IsRun()}, walks while it acts {unit.isSkillStateCanMove}",
        ]);
    }
}
