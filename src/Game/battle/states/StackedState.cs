namespace Game;

/// <summary>
/// A state that holds many timed entries at once. A derived class adds to <see cref="Modifiers"/> and writes what they
/// come to in <see cref="Apply"/>, always worked out from the unit's own value.
/// </summary>
public abstract class StackedState : StateBase
{
    public ModifierList mBuffDict => Modifiers.Buffs;

    public ModifierList mDebuffDict => Modifiers.Debuffs;

    protected ModifierTable Modifiers { get; } = new();

    public override void subBuffByPercent(float percent)
    {
        Modifiers.ShortenBuffs(percent, Now);
        Apply();
    }

    /// <summary>Brings the unit in line with the entries, in every physics step and after every change.</summary>
    protected virtual void Apply()
    {
    }

    protected override void OnStateStep()
    {
        Modifiers.Expire(Now);
        if (Modifiers.IsEmpty)
            onStateEnd();
        else
            Apply();
    }
}
