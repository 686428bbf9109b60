namespace Game;

/// <summary>Raises the attack for a number of blows.</summary>
public class damageIncreaseNumCountState : StateBase
{
    /// <summary>What is added to the attack, without using up a blow.</summary>
    public int Number => 0;

    /// <summary>What is added to the attack; one blow of each bonus is then used up.</summary>
    public int getNumberAndReduceCount => 0;
}
