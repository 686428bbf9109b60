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

    /// <summary>Nothing is left that could run out.</summary>
    protected virtual bool IsSpent => Modifiers.IsEmpty;

    /// <summary>Shows the icon of a skill that has just added to the state.</summary>
    public void setBuff(bool isBuff, float fTime, int nSkillID, bool bOverLap)
    {
        if (mbStart)
            ShowIcon(isBuff ? StateKind.Buff : StateKind.Debuff, fTime, nSkillID, bOverLap);
    }

    public override void subBuffByPercent(float percent)
    {
        Modifiers.ShortenBuffs(percent, Now);
        if (mbStart)
            Apply();
    }

    /// <summary>Brings the unit in line with the entries, in every physics step and after every change.</summary>
    protected virtual void Apply()
    {
    }

    /// <summary>A refused raise leaves alone what runs.</summary>
    protected override void OnRefused(StateKind kind)
    {
        if (kind != StateKind.Buff)
            base.OnRefused(kind);
    }

    protected override void OnStateStep()
    {
        Modifiers.Expire(Now);
        if (IsSpent)
            onStateEnd();
        else
            Apply();
    }
}
