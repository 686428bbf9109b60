namespace Game;

/// <summary>Makes the unit's blows miss more often.</summary>
public class missState : AimState
{
    protected override int GainOf(int effect) => -effect;
}
