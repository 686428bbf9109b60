using ClientCore;
using Engine;

namespace Game;

/// <summary>A light that flies in an arc from the caster to a friend, on to the next and back, and heals everyone it comes to.</summary>
public sealed class EbbrinCrandelHeal : BouncingShot
{
    private const float FriendRange = 12;

    protected override float Speed => 10;

    protected override float EndSpeed => 8;

    protected override float Height => 0.5f;

    /// <summary>Begins with the caster.</summary>
    public void setSkill(ActorBase caster, Skill skill) => Begin(caster, skill, caster);

    /// <inheritdoc cref="BouncingShot.Follow"/>
    public void pvpAddNextTarget(ActorBase? nextTarget) => Follow(nextTarget);

    /// <summary>Lets it fly on in a moment.</summary>
    public IEnumerator<Wait?> DoNextOneDelay()
    {
        yield return Wait.Seconds(0.1);
        mbStart = true;
    }

    protected override void Reach(ActorBase caster, ActorBase target) =>
        target.onHeal(caster, ActorBase.ShareOf(caster.Info.Damage, Skill), false, false, true);

    protected override ActorBase? NextAfter(ActorBase caster, ActorBase target) =>
        ActorBase.onSelectFriendByType(caster.Object, caster.mType, FriendRange, -1, true, 360, false, false)
            .Find(friend => friend != target.Object)?.Get<ActorBase>() ?? caster;
}
