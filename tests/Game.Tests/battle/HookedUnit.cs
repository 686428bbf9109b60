namespace Game.Tests;

/// <summary>A unit that notes when a hit, a heal or a death reaches the moments at which kits step in.</summary>
public sealed class HookedUnit : ActorBase
{
    /// <summary>Set after the unit was placed; nothing is noted before.</summary>
    public List<string>? Notes { get; set; }

    public override void onDodgedHit(ActorBase caster) => Note("dodges");

    public override void checkSpecialHeroShield(ref int nDamage) => Note($"shields against {nDamage}");

    public override void checkHitStealLife(ActorBase actor, ActorBase target, int nDamage)
    {
        Note($"drinks from {nDamage}");
        base.checkHitStealLife(actor, target, nDamage);
    }

    public override bool checkDeathDamageState()
    {
        Note("looks death in the eye");
        return false;
    }

    public override void onReceiveHeal(int nHeal) => Note($"receives {nHeal}");

    public override void onHealCallBack(int nHeal) => Note($"gained {nHeal}");

    public override void onCastEnd()
    {
        Note("ends its cast");
        base.onCastEnd();
    }

    public override void disableEffect() => Note("puts its effects away");

    public override void uKillMe(ActorBase deadman) => Note($"sees {deadman.Object.Name} die");

    public override void uKillActor(ActorBase deadman) => Note($"killed {deadman.Object.Name}");

    public override void onActorDeath()
    {
        Note("falls");
        base.onActorDeath();
    }

    private void Note(string what) => Notes?.Add($"{Object.Name} {what}");
}
