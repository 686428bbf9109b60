using Engine;

namespace Game;

/// <summary>Knows a single trick: his kisses leave marks, the third one bursts, and nobody who bears one can strike him hard.</summary>
public sealed class Osvar : HeroKit
{
    public SceneObject mSkill2SelfEffect = null!;

    /// <summary>A kiss on its way.</summary>
    public SceneObject mSkill2Effect = null!;

    /// <summary>Shown while he readies his lips.</summary>
    public SceneObject mSkill2Warning = null!;

    public Osvar()
    {
        mActorHeight = 1.7f;
        HitPool = "Osvar";
        CommonEffectTime = 0.5f;
        Skills = [new(2, onSkill2) { Warning = () => mSkill2Warning, Aims = Choose, Reads = "effectNumber effectDamage effectTime effectRange (percent)" }];
    }

    /// <summary>The kiss flies straight on and through everyone.</summary>
    public void onSkill2()
    {
        Show(mSkill2SelfEffect, 1);
        // The table keeps the speed in the chance.
        var kiss = new Shot(mSkill2Effect, mSkill2SelfEffect, null) { Pool = $"{Object.Name}_2", Speed = One.Percent };
        if (Ready(kiss) is not { } flying)
            return;
        flying.Get<osvarKiss>()!.Begin(this);
        flying.GetOrAdd<bulletMoveForward>().setTarget(this, PointAhead(kiss.From, One.Range), kiss.Speed, 0, null, kiss.Pool);
    }

    protected override void OnStruck(in HitInfo hit)
    {
        var kisses = hit.Attacker.OrNone()?.Get<osvarKissState>()?.mIncreaseDict.Count ?? 0;
        base.OnStruck(kisses > 0 && mSkillDict.TryGetValue(KitSkill.One, out var skill)
            ? hit with { Damage = (int)((1 - skill.EffectRange * kisses) * hit.Damage) }
            : hit);
    }

    /// <summary>The player's own hero, however many others are nearer.</summary>
    private void Choose() => Face(Enemies(FacingRange, withInvisible: false).Find(static enemy => enemy.mType == ActorType.AT_Self));
}
