using Engine;

namespace Game;

// How the player's friends follow the player's orders.
public partial class AIOnCharacter
{
    private const float CompanyDistance = 1.5f;

    private static readonly int[] skillKeys = [2, 3, 10];

    private PlacedActor lockedTarget;

    /// <summary>Whom the unit fights until the end, whatever its rules say.</summary>
    public ActorBase? LockedAttackTarget { get => lockedTarget.Actor; set => lockedTarget = new PlacedActor(value); }

    /// <summary>Fights the locked target with all that the unit has.</summary>
    /// <returns>False when that target is dead.</returns>
    public bool FocusFireModeLogic()
    {
        if (mActor is not { } actor || LockedAttackTarget is not { mIsAlive: true } locked)
        {
            LockedAttackTarget = null;
            return false;
        }

        SetAIActionCD(Pause);
        Target = locked.Object;
        if (!locked.IsBuilding && CastAnything(actor, Target!))
        {
            MoveStop();
            TurnToFight(actor);
            mDoActionOnThisTime = true;
            return true;
        }

        mDoActionOnThisTime = GoAndStrike(actor, locked);
        return true;
    }

    /// <summary>Stays close to the player's hero, whatever goes on around.</summary>
    public void FollowModeLogic()
    {
        SetAIActionCD(Pause);
        if (mActor is not { } actor || PlayerAIControlInterface.Instance.GetCurPlayerActor() is not { } hero || !IsUpright(actor))
            return;
        if (IsSteered(hero))
            mDoActionOnThisTime = ComeBeside(hero, CompanyDistance);
        else if (GapTo(hero, 0) > CompanyDistance)
            mDoActionOnThisTime = SetOff(hero.Position + Turned(hero.Position - Object.Position, Runtime.Random.Next(360)).Unit(), 0, Pause);
    }

    /// <returns>True when the order leaves nothing to decide.</returns>
    private bool FollowsOrder()
    {
        var orders = PlayerAIControlInterface.Instance;
        if (orders.IsFocusModel)
        {
            LockedAttackTarget = orders.MainTarget;
            if (LockedAttackTarget is not { } locked)
                return false;
            orders.ShowFocus(locked);
            return FocusFireModeLogic();
        }

        if (!orders.IsFollowModel)
            return false;
        FollowModeLogic();
        return true;
    }

    private bool CastAnything(ActorBase actor, SceneObject target)
    {
        foreach (var key in skillKeys)
        {
            if (!actor.SkillDict.TryGetValue(key, out var skill) || !IsInReach(actor, skill, target))
                continue;
            actor.LookAtTarget(target.Position);
            if (!actor.isColddown(key) && actor.IsNoAttackAction() && actor.onSkillAttack(key, target))
                return true;
        }

        return false;
    }
}
