namespace Game;

/// <summary>Makes critical hits harder.</summary>
public class criticalState : CriticalBonusState
{
    protected override void Raise(ActorInfo sheet, int amount) => sheet.CriticalMulti += amount;
}
