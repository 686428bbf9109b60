namespace Game;

/// <summary>Makes critical hits more frequent.</summary>
public class criticalRateState : CriticalBonusState
{
    protected override void Raise(ActorInfo sheet, int amount) => sheet.CriticalRate += amount;
}
