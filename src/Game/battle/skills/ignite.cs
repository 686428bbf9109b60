/*
 * ThrownSkill does the flying: the constructor gives it speeds and height, setEffect stores what
 * the burst needs and then throws, and Arrive leads to onExplode. That removes the bomb and puts a
 * dotState on the enemies and towers within the skill's EffectRange.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A bomb that tumbles through the air to a unit and sets everybody there on fire.</summary>
public sealed class ignite : ThrownSkill
{
    private PlacedActor mCaster;
    private Skill mSkill = new();
    private SceneObject? mExplodeEffect;
    private SceneObject? mBurnEffect;

    public ignite() => (speed, endSpeed, maxY) = (10, 10, 2);

    /// <param name="target">None leaves it to <see cref="ThrownSkill.endPoint"/>.</param>
    /// <param name="explodeEffect">Shown for everybody whom it reaches.</param>
    /// <param name="burnEffect">Shown on them while they burn.</param>
    public void setEffect(ActorBase caster, SceneObject? target, Skill skill, SceneObject? explodeEffect, SceneObject? burnEffect)
    {
        (mCaster, mSkill, mExplodeEffect, mBurnEffect) = (new PlacedActor(caster), skill, explodeEffect, burnEffect);
        Throw(target);
    }

    public void onExplode()
    {
        mbStart = false;
        Object.Destroy();
        // Without its caster the bomb just vanishes, as side, sound and states all depend on that
        // unit.
        if (mCaster.Actor is not { } caster)
            return;
        if (caster.mType == ActorType.AT_Self)
            CameraManager.Instance.ShakeCamera(0.2f, 0.2f, 1, false);
        foreach (var enemy in EnemiesAround(Object, caster.mType, mSkill.EffectRange, withTowers: true))
        {
            caster.playSound(4);
            // One explosion is shown per enemy, at the bomb and raised by half that enemy's
            // stature: 1 for a stature of 2.
            Show(mExplodeEffect, Battle.Root, Object.Position + Vector3.UnitY * enemy.Stature / 2, 1);
            Show(mBurnEffect, enemy.Object, enemy.Object.Position, mSkill.EffectTime);
            enemy.GetOrAdd<dotState>().setEffect(caster, mSkill, false);
        }
    }

    /// <summary>
    /// The place is ignored; each call adds 15 degrees, so 24 calls make a full turn.
    /// </summary>
    protected override void TurnTo(Vector3 place) => Object.LocalRotation *= Turn.FromDegrees(new Vector3(-15, 0, 0));

    protected override void Arrive() => onExplode();

    private static void Show(SceneObject? template, SceneObject? on, Vector3 at, float seconds)
    {
        if (template?.Clone(on) is not { } effect)
            return;
        effect.Position = at;
        effect.DestroyAfter(seconds);
    }
}
