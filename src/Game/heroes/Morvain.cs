using ClientCore;
using Engine;

namespace Game;

/// <summary>Rings for silence. Whoever hears the bell may forget to move, above all under the spell of an aura.</summary>
public sealed class Morvain : HeroKit
{
    /// <summary>Until when each enemy is left alone after he stood still.</summary>
    private Dictionary<PlacedActor, float> PassiveTargetDict = [];

    /// <summary>Shown on those whom no skill reaches.</summary>
    public SceneObject mImmEffect = null!;

    public Morvain()
    {
        CommonEffectTime = 0.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 7, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onSkill3) { Range = 2.5f, Mark = AimMark.Circle, Reads = "param" },
            new(10, onSkill10) { Range = 7.5f, Mark = AimMark.Half, Reads = "param effectTime (percent)" },
            new(4) { Reads = "damage effectTime castTime percent" },
        ];
    }

    public void onSkill2() => Strike(One, 120, then: [SlowBlows, Stare]);

    public void onSkill3() => Strike(Two, 360, then: [Stare]);

    /// <summary>No skill reaches him for a while and, once his has grown, none of his friends.</summary>
    public void onSkill10()
    {
        var skill = Ultimate;
        Strike(skill, 120, then: [Stare]);
        foreach (var friend in skill.IsUpgraded ? Friends(20) : [this])
        {
            if (friend.Get<skiImmuneState>() is null)
                friend.GetOrAdd<skiImmuneState>().setState(skill.EffectTime, mImmEffect);
        }
    }

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow) => checkPassiveSkill(target);

    private void Stare(ActorBase enemy, Skill skill) => checkPassiveSkill(enemy);

    /// <summary>May stun whom he hits, more likely under an aura, and only once in a while.</summary>
    private void checkPassiveSkill(ActorBase target)
    {
        var stunned = new PlacedActor(target);
        if (Passive is not { } skill || Now < PassiveTargetDict.GetValueOrDefault(stunned))
            return;
        var isUnderAura = target.Object.GetAll<StateBase>().Any(static state => state.bHalo);
        if (!Rolls(skill, isUnderAura ? skill.Damage : 0))
            return;
        Stun(target, skill);
        PassiveTargetDict[stunned] = Now + skill.CastTime;
    }
}
