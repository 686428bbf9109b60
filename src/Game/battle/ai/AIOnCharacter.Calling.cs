using Engine;

namespace Game;

// Who begins to fight calls those around.
public partial class AIOnCharacter
{
    /// <summary>Set once and for all: who has fought goes on looking for enemies beyond its view.</summary>
    protected ActorBase? mPreAttackTarget { get; set; }

    /// <summary>When the unit was last called because somebody of its side was hit.</summary>
    internal double mBeNoticeJoinFight { get; set; } = double.NegativeInfinity;

    public bool IsFighting() => mPreAttackTarget is not null || mActor?.IsJoinFight() == true;

    public float HowLongBeNoticeJoinFight() => (float)(Clock.Time - mBeNoticeJoinFight);

    /// <summary>Tells the unit's friends of the first enemy that it fights. They do not pass it on.</summary>
    public void NoticeAroundJoinFight(ActorBase AttackTarget, float distance)
    {
        if (mActor is not { } actor || mPreAttackTarget is not null || AttackTarget.IsSameTeam(actor))
            return;
        mPreAttackTarget = AttackTarget;
        foreach (var friend in FriendsAround(actor, distance))
            friend.mPreAttackTarget ??= AttackTarget;
    }

    /// <inheritdoc cref="NoticeAroundJoinFight"/>
    public void NoticeAround(ActorBase AttackTarget, float distance) => NoticeAroundJoinFight(AttackTarget, distance);

    /// <summary>The unit was hit by somebody of the player's side.</summary>
    public virtual void NoticeAroundBeAttacked(ActorBase AttackTarget, float distance)
    {
    }

    /// <summary>The AIs of those of the unit's side that are near.</summary>
    protected IEnumerable<AIOnCharacter> FriendsAround(ActorBase actor, float distance)
    {
        foreach (var unit in ActorBase.onSelectAll(Object, distance, -1, true, 360))
        {
            if (unit.Get<AIOnCharacter>() is { mActor: { } other } ai && other.IsSameTeam(actor))
                yield return ai;
        }
    }
}
