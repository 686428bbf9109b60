namespace Game;

/// <summary>Raises the attack of a unit beside its partner.</summary>
public class vaeloDorvelIncreaseState : StateBase
{
    /// <summary>The factor on the attack.</summary>
    public float increasePer => 1;
}
