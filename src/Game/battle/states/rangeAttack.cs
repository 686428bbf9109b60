using Engine;

namespace Game;

/// <summary>Raises the attack of friends for as long as they stay near.</summary>
public class rangeAttack : StateBase
{
    private PlacedActor mCaster;
    private ActorType side;
    private int mAddAttckNum;
    private SphereCollider? sp;

    /// <summary>Who is inside, and what each of them got.</summary>
    public Dictionary<SceneObject, (ActorInfo Sheet, int Gain)> AddDic { get; } = [];

    /// <param name="actorType">The side that it helps.</param>
    /// <param name="durationTime">Without any the whole object goes at once.</param>
    /// <param name="effect">Without effect, as is <paramref name="szPath"/>.</param>
    public void setState(
        ActorBase caster, ActorType actorType, int addAttack, float fRange, float durationTime, SceneObject? effect,
        string szPath)
    {
        if (!IsDecidedHere())
            return;
        if (durationTime <= 0)
        {
            Object.Destroy();
            return;
        }

        (mCaster, side, mAddAttckNum) = (new PlacedActor(caster), actorType, addAttack);
        sp ??= Object.Add(new SphereCollider { IsTrigger = true });
        sp.Radius = fRange;
        Begin(StateKind.Buff, durationTime);
        foreach (var friend in ActorBase.onSelectFriendByType(Object, actorType, fRange, -1, true, 360, true, false))
            Raise(friend);
    }

    /// <summary>Changes what those gain who come from now on.</summary>
    public void ResetAttackNum(int value) => mAddAttckNum = value;

    protected override void OnContactEnter(SceneObject other)
    {
        if (IsKept)
            Raise(other);
    }

    protected override void OnContactLeave(SceneObject other)
    {
        if (IsKept)
            Lower(other);
    }

    protected override void Undo()
    {
        foreach (var unit in AddDic.Keys)
            Lower(unit);
        sp?.Destroy();
    }

    /// <summary>Without its caster the area changes for nobody.</summary>
    private bool IsKept => mbStart && mCaster.Actor is { mIsAlive: true };

    private void Raise(SceneObject unit)
    {
        if (unit.Get<ActorBase>() is not { mActorInfo: { } sheet } actor || ActorBase.isEnemy(side, actor.mType) ||
            !AddDic.TryAdd(unit, (sheet, mAddAttckNum)))
            return;
        sheet.Damage += mAddAttckNum;
    }

    private void Lower(SceneObject unit)
    {
        if (AddDic.Remove(unit, out var inside))
            inside.Sheet.Damage -= inside.Gain;
    }
}
