using System.Numerics;

namespace Game.Tests;

/// <summary>What a player can order with the keys of the battle screen, for the hands that play fights by themselves.</summary>
/// <param name="Hero">Who is steered.</param>
internal readonly record struct Steering(ActorBase Hero, AIOnCharacter AI)
{
    /// <summary>Seconds that a choice lasts.</summary>
    private const float Moment = 0.25f;

    /// <summary>None while nobody who lives is steered.</summary>
    public static Steering? Current =>
        PlayerAIControlInterface.Instance.GetCurPlayerActor()?.Get<ActorBase>() is { mIsAlive: true } hero && hero.Get<AIOnCharacter>() is { } ai ? new(hero, ai) : null;

    public static bool CanHeal(ActorBase hero) => hero.mIsAlive && hero.mRelifeSkill.CurColdDown < hero.Clock.Time;

    /// <summary>Takes a hero and heals him.</summary>
    public static void Heal(ActorBase hero)
    {
        if (!CanHeal(hero) || UIManager.Instance.getUI<UGUI_FightUI>("FightUI") is not { } screen)
            return;
        screen.changeHero(hero.Object.Name);
        hero.relifeSkill();
    }

    /// <summary>Goes somewhere at once, and calls the others along.</summary>
    public void Go(Vector3 place)
    {
        if (!Hero.IsNoAttackAction())
            Hero.onCastEnd();
        AI.AIMove(place);
        AI.SetAIActionCD(Moment);
        PlayerAIControlInterface.Instance.StartFollowMode(2 * Moment);
    }

    /// <summary>Sends everybody at one enemy.</summary>
    public void Strike(ActorBase target)
    {
        var orders = PlayerAIControlInterface.Instance;
        orders.MainTarget = AI.LockedAttackTarget = target;
        if (!orders.IsFocusModel)
            orders.StartFocusFireMode(8 * Moment);
    }
}
