using Engine;

namespace Game;

/// <summary>Slows or hastens the unit, and the movements of its figure with it.</summary>
public abstract class PaceState : StackedState
{
    /// <summary>The factor on the unit's speed.</summary>
    protected float Pace => Modifiers.BoundedFactor;

    /// <summary>The key of the movement that plays: -1 at rest, 1 during a common attack.</summary>
    protected int ActingKey => Actor!.ActingKey;

    /// <param name="slowdown">What is taken off the speed, per 10,000; a negative number hastens.</param>
    /// <param name="renews">Takes the place of what was as strong.</param>
    protected void Change(
        float slowdown, float seconds, bool renews, SceneObject? effect, float height, string path, int skillID = -1,
        bool overlaps = false)
    {
        var kind = slowdown > 0 ? StateKind.Debuff : StateKind.Buff;
        if (!Admits(kind))
            return;
        if (!Actor!.mAnimator.Exists())
        {
            onStateEnd();
            return;
        }

        if (renews)
            Modifiers.Renew(new ModifierKey(Amount: slowdown), Now + seconds);
        Modifiers.Set(Now + seconds, 1 - slowdown / 10000);
        IsDebuffState = Pace < 1;
        Begin(kind, seconds, skillID, overlaps);
        Actor.setAnimatorSpeed(Pace);
        ShowEffect(path, effect, height, seconds);
    }

    protected override void Undo() => Actor!.setAnimatorSpeed(1);
}
