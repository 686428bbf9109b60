using Engine;

namespace Game;

/// <summary>A spring on a map: it heals its own side and is deadly to the other one. Nothing can harm it.</summary>
public sealed class Spring : ActorBase
{
    private const float HealTime = 4;

    /// <summary>Whose spring it is.</summary>
    public ActorType mSide = ActorType.AT_Friend;

    /// <summary>Seconds between two waves.</summary>
    public float mAttackPerCount = 0.4f;

    /// <summary>Goes on as long as the spring is there. The battle server has springs of its own.</summary>
    public IEnumerator<Wait?> onAttack()
    {
        while (!Global.isPvPBattle)
        {
            yield return Wait.Seconds(mAttackPerCount);
            foreach (var friend in onSelectFriend(Object, Info.AttackRange, -1, true, 360, false, false))
                friend.GetOrAdd<SpringHealState>().setState(this, HealTime);
            foreach (var enemy in onSelectTarget(Object, Info.AttackRange, -1, true, 360, false, false))
                Strike(enemy.Get<ActorBase>()!);
        }
    }

    public override void onHit(in HitInfo hit)
    {
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        mActorHeight = 10;
        mIsAllStateImmune = mIsPhysicalImmune = mIsSkillImmune = mIsStateImmune = true;
    }

    /// <summary>It belongs to the map and isn't one of the <see cref="LiveUnits"/>: nobody helps it, fights it or makes room for it.</summary>
    protected override void OnEnable()
    {
    }

    protected override void OnStart()
    {
        mType = mSide;
        mActorInfo = new ActorInfo { AttackRange = 6, Damage = AttackOfTowers() ?? 1000 };
        Run(onAttack());
    }

    private void Strike(ActorBase enemy)
    {
        enemy.onHit(this, -1, false, Runtime.Random.Next(18_000, 22_000), false, false, 1, true);
        enemy.SetAttackedByTowerState();
    }

    /// <summary>A spring is as strong as the towers of its battle.</summary>
    private static int? AttackOfTowers() =>
        Global.battleData?.Actions.OfType<ClientCore.Dungeon.DATower>().FirstOrDefault() is { Towers: [{ Card: not null } tower, ..] }
            ? new ActorInfo(tower, MapType.MT_Dungeon).Damage
            : null;
}
