using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A bomb that tumbles through the air to a unit and sets everybody there on fire.</summary>
public sealed class ignite : SkillBase
{
    /// <summary>Where it bursts; its target takes it along.</summary>
    public Vector3 endPoint;

    /// <summary>Units a second at the start.</summary>
    public float speed = 10;

    /// <summary>Units a second at the end.</summary>
    public float endSpeed = 10;

    /// <summary>How high the arc is.</summary>
    public float maxY = 2;

    /// <summary>How far the arc bends to the side.</summary>
    public float maxXZ;

    private PlacedActor mCaster;
    private PlacedActor mTarget;
    private Skill mSkill = new();
    private SceneObject? mExplodeEffect;
    private SceneObject? mBurnEffect;
    private Arc? arc;

    /// <param name="target">None leaves it to <see cref="endPoint"/>.</param>
    /// <param name="explodeEffect">Shown for everybody whom it reaches.</param>
    /// <param name="burnEffect">Shown on them while they burn.</param>
    public void setEffect(ActorBase caster, SceneObject? target, Skill skill, SceneObject? explodeEffect, SceneObject? burnEffect)
    {
        (mCaster, mTarget) = (new PlacedActor(caster), new PlacedActor(target.OrNone()?.Get<ActorBase>()));
        (mSkill, mExplodeEffect, mBurnEffect) = (skill, explodeEffect, burnEffect);
        endPoint = target.OrNone()?.Position ?? endPoint;
        arc = new Arc(Object.Position, endPoint, speed, endSpeed, maxY, maxXZ);
        mbStart = true;
    }

    public void onExplode()
    {
        mbStart = false;
        Object.Destroy();
        if (mCaster.Actor is not { } caster)
            return;
        if (caster.mType == ActorType.AT_Self)
            CameraManager.Instance.ShakeCamera(0.2f, 0.2f, 1, false);
        foreach (var enemy in EnemiesAround(Object, caster.mType, mSkill.EffectRange, withTowers: true))
        {
            caster.playSound(4);
            Show(mExplodeEffect, Battle.Root, Object.Position + Vector3.UnitY * enemy.Stature / 2, 1);
            Show(mBurnEffect, enemy.Object, enemy.Object.Position, mSkill.EffectTime);
            enemy.GetOrAdd<dotState>().setEffect(caster, mSkill, false);
        }
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        endPoint = mTarget.Actor?.Object.Position ?? endPoint;
        if (arc?.Next(endPoint, Clock.Delta) is not { } place)
        {
            onExplode();
            return;
        }

        Object.LocalRotation *= Turn.FromDegrees(new Vector3(-15, 0, 0));
        Object.Position = place;
    }

    private static void Show(SceneObject? template, SceneObject? on, Vector3 at, float seconds)
    {
        if (template?.Clone(on) is not { } effect)
            return;
        effect.Position = at;
        effect.DestroyAfter(seconds);
    }
}
