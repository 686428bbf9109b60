using Engine;

namespace Game;

/// <summary>Raises or lowers the share of damage that the unit resists.</summary>
public class offSetDamageResistState : StackedState
{
    /// <summary>Who resisted more could never be beaten.</summary>
    internal const float Most = 0.75f;

    /// <summary>The factor on the resistance.</summary>
    public float offsetPercent => Modifiers.BoundedFactor;

    /// <param name="fSlowdownPer">What is added, per 10,000; a negative number lowers.</param>
    /// <param name="fPosition">How high the effect hangs.</param>
    public void setState(float fSlowdownPer, float fTime, SceneObject? effect, float fPosition, string szPath)
    {
        if (!Admits(fSlowdownPer < 0 ? StateKind.Debuff : StateKind.Buff))
            return;
        Modifiers.Renew(new ModifierKey(Amount: fSlowdownPer), Now + fTime);
        Modifiers.Set(Now + fTime, 1 + fSlowdownPer / 10000);
        IsDebuffState = offsetPercent < 1;
        Begin(StateKind.Buff, fTime);
        Apply();
        ShowEffect(szPath, effect, fPosition, fTime);
    }

    /// <summary>Whoever suffers more than usual suffers less of that when the state raises.</summary>
    protected override void Apply()
    {
        var own = Actor!.Info.RealDamageResist;
        Actor.Info.DamageResist = MathF.Min(Most, own * (own < 0 ? 2 - offsetPercent : offsetPercent));
    }

    protected override void Undo() => Actor!.Info.DamageResist = Actor.Info.RealDamageResist;
}
