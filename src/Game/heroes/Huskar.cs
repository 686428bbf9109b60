namespace Game;

/// <summary>Provokes everyone and drags them along. Stuns pass him by, except after his last stand.</summary>
public sealed class Huskar : HeroKit
{
    /// <summary>Until when his ultimate lets stuns reach him.</summary>
    private float castSkill10Time;

    /// <summary>What his latest blow dealt before it turned critical.</summary>
    private int plainDamage;

    public Huskar()
    {
        CommonEffectTime = 0.5f;
        SkillEffectTime = 4;
        EffectsOnUnit = [0];
        Skills =
        [
            new(2, onSkill2) { Range = 6, Mark = AimMark.Line, Reads = "param effectTime" },
            new(3, onSkill3) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber" },
            new(10, onSkill10) { Range = 3, Mark = AimMark.Circle, Reads = "param damage effectNumber effectTime (percent)" },
            new(4) { Reads = "effectNumber" },
        ];
    }

    public override void Init()
    {
        base.Init();
        RefuseStuns();
    }

    public void onSkill2() => Each(Enemies(One.Range), One, Taunt);

    public void startRush() =>
        Begin(new Rush { Meets = RunInto, Drags = true, EndsWithCast = true }, ahead: One.Range);

    /// <summary>The more life he can have, the harder he strikes those whom he provoked.</summary>
    public void onSkill3()
    {
        Shake(Light);
        var skill = Two;
        foreach (var enemy in Enemies(skill.Range, 120))
        {
            if (enemy.Get<forceAttackState>() is not null)
                Hurt(enemy, skill, DamageOf(skill, enemy) + ShareOf(Info.MaxLife, skill));
            else
                Hit(enemy, skill);
        }
    }

    /// <summary>Strikes all around, shakes off his ills and hardens.</summary>
    public void onSkill10()
    {
        Strike(Ultimate, 360, shake: Brief);
        var skill = Ultimate;
        mCanAddStunState = true;
        castSkill10Time = Now + skill.EffectTime;
        removeAllDebuffState();
        ChangeResistance(this, skill.EffectNumber, skill.EffectTime);
        if (skill.IsUpgraded)
            ChangeCriticals(this, skill, skill.Damage, skill.EffectTime);
    }

    protected override void OnStep()
    {
        if (Now > castSkill10Time)
            RefuseStuns();
        base.OnStep();
    }

    protected override int CommonDamage(ActorBase target) => plainDamage = base.CommonDamage(target);

    /// <summary>A share of each critical blow hurts the others in front.</summary>
    protected override void OnBlow(ActorBase target, ref HitInfo blow)
    {
        if (!blow.IsCritical || Passive is not { } skill)
            return;
        var share = ShareOf((int)(CriticalFactor * plainDamage), skill);
        foreach (var enemy in Enemies(Info.AttackRange, 120))
        {
            if (enemy == target)
                continue;
            var factor = 1f;
            var isCritical = getCritical(ref factor, enemy.Object);
            enemy.onDotHitEx(this, false, skill.ID, (int)(factor * share), false, isCritical, false, 1, true);
        }
    }

    private void RefuseStuns()
    {
        // The battle server knows by itself whom it stuns.
        if (Battle.IsDecidedHere && mSkillDict.ContainsKey(KitSkill.Ultimate))
            mCanAddStunState = false;
    }

    private void RunInto(ActorBase enemy)
    {
        Shake(Heavy);
        Hit(enemy, One);
    }
}
