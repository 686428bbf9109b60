using System.Numerics;
using Engine;

namespace Game;

/// <summary>The player's orders to the friends of the player's hero, and whom that hero fights. They end with the battle.</summary>
public sealed class PlayerAIControlInterface
{
    private const string MarkPool = "actorFocus";

    private double FocusFireMode_EndTime;
    private double FollowMode_EndTime;
    private PlacedActor CurMainTarget;

    public static PlayerAIControlInterface Instance => Battle.Single<PlayerAIControlInterface>();

    /// <summary>The friends attack the main target.</summary>
    public bool IsFocusModel => Now < FocusFireMode_EndTime;

    /// <summary>The friends stay close to the player's hero.</summary>
    public bool IsFollowModel => Now < FollowMode_EndTime;

    /// <summary>Whom the player's hero fights; none when it is dead or gone.</summary>
    public ActorBase? MainTarget
    {
        get => CurMainTarget.Actor is { mActorInfo.Life: > 0 } target ? target : null;
        set => CurMainTarget = new PlacedActor(value);
    }

    /// <summary>Somebody is there who obeys.</summary>
    public bool HasFriends
    {
        get
        {
            foreach (var unit in LiveUnits.Current)
            {
                if (unit is { mType: ActorType.AT_Friend, mIsAlive: true })
                    return true;
            }

            return false;
        }
    }

    /// <summary>Hangs over the target of the friends.</summary>
    private SceneObject? mFocusEffect { get => field.OrNone(); set; }

    private static double Now => Runtime.Current.Clock.Time;

    public void StartFocusFireMode(float duration)
    {
        ClearState();
        FocusFireMode_EndTime = Now + duration;
    }

    public void StartFollowMode(float duration)
    {
        ClearState();
        FollowMode_EndTime = Now + duration;
    }

    public void ClearState() => FocusFireMode_EndTime = FollowMode_EndTime = 0;

    /// <summary>Ends the order together with what it leaves behind: otherwise friends fight their target until it is dead.</summary>
    public void Release()
    {
        ClearState();
        foreach (var unit in LiveUnits.Current)
        {
            if (unit.mType == ActorType.AT_Friend)
                unit.Get<AIOnCharacter>()?.LockedAttackTarget = null;
        }
    }

    /// <summary>The main target; when the player's hero fights nobody, the nearest enemy in its view becomes it. Friends break no wrecks.</summary>
    public ActorBase? FindTarget() => MainTarget ??= GetCurPlayerActor()?.Get<ActorBase>() is { } hero
        ? new TargetSearch(hero.Object, hero.Info.ViewRange)
        {
            Side = hero.mType, Wanted = TargetKind.Enemies, OnlyTargets = true, WithInvisible = false,
            Ignored = ActorBase.onSelectWreckObject(hero.Object, hero.Info.ViewRange, -1),
        }.Nearest()
        : null;

    /// <summary>The hero that the player steers.</summary>
    public SceneObject? GetCurPlayerActor() => Battle.Current?.mainCharacter.OrNone();

    /// <summary>Marks the target of the friends for as long as they are told to attack it.</summary>
    internal void ShowFocus(ActorBase target)
    {
        if (mFocusEffect is null)
        {
            var game = GameManager.Instance;
            mFocusEffect = game.getActorEffect(MarkPool, game.getEffect("GuaiWu_JiHuo"), true);
            Battle.Current?.Run(HideFocusInTime());
        }

        mFocusEffect?.HangBelow(target.Object, Vector3.UnitY * (target.ActorHeight + 1));
    }

    private IEnumerator<Wait?> HideFocusInTime()
    {
        yield return Wait.Until(() => !IsFocusModel || !HasFriends);
        if (mFocusEffect is { } mark)
            GameManager.Instance.recycleActorEffect(MarkPool, mark);
        mFocusEffect = null;
    }
}
