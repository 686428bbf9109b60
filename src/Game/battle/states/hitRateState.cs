namespace Game;

/// <summary>Makes the unit's blows land more often.</summary>
public class hitRateState : AimState
{
    protected override int GainOf(int effect) => effect;
}
