using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Lets a meteor fall on each of some points, one after the other, on everybody but the enemy's own.</summary>
public sealed class MeteorStorm : SkillBase
{
    /// <summary>When the first meteors fall; all further ones fall after half a second.</summary>
    private static readonly float[] mTimeArray = [1.5f, 1.3f, 1.2f, 1.1f, 0.9f, 0.8f, 0.6f, 0.5f, 0.4f, 0.3f];

    private Skill mSkill = new();
    private SceneObject? mEffect;
    private string mPath = "";
    private ActorBase? mCaster;
    private Quaternion mEffectInitRotation = Quaternion.Identity;

    /// <param name="effect">The meteor.</param>
    /// <param name="preAttackRangeEffect">Without effect, as is <paramref name="hitEffect"/>.</param>
    /// <param name="szPath">The pool of the meteors.</param>
    public void setSkill(
        ActorBase caster, Skill skill, SceneObject? effect, SceneObject? preAttackRangeEffect, SceneObject? hitEffect, string szPath) =>
        (mCaster, mSkill, mEffect, mPath) = (caster, skill, effect, szPath);

    public void SetEffect(List<SceneObject> listPoint)
    {
        if (listPoint.Count > 0)
            mEffectInitRotation = listPoint[0].Rotation;
        for (var i = 0; i < listPoint.Count; i++)
            Run(CreatEffectByTime(listPoint[i], i));
    }

    public IEnumerator<Wait?> CreatEffectByTime(SceneObject point, int i)
    {
        yield return Wait.Seconds(Global.isPvPBattle || i >= mTimeArray.Length ? 0.5f : mTimeArray[i]);
        var game = GameManager.Instance;
        if (!point.Exists() || game.getActorEffect(mPath, mEffect, true) is not { } meteor)
            yield break;
        meteor.SetParent(Battle.Root);
        meteor.WorldPose = new Pose(point.Position, mEffectInitRotation, Vector3.One);
        game.recycleActorEffectDelay(mPath, meteor, 6);
        yield return Wait.Seconds(0.2);
        CameraManager.Instance.ShakeCamera(0.2f, 0.4f, 3, false);
        if (mCaster.OrNone() is not { } caster)
            yield break;
        foreach (var near in ActorBase.onSelectAll(meteor, mSkill.EffectRange, -1, true, 360))
        {
            var unit = near.Get<ActorBase>()!;
            if (unit.mType != ActorType.AT_Enemy && !unit.IsBuilding)
                unit.onHit(caster, mSkill.ID, true, SkillManager.Instance.getSkillDamage(caster, mSkill, unit.Info), false, true, 0.6f, true);
        }
    }
}
