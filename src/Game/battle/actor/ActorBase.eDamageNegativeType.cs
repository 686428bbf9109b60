namespace Game;

public partial class ActorBase
{
    /// <summary>When a shield explodes, or that it goes with immunity to states.</summary>
    public enum eDamageNegativeType
    {
        Unkown = 0,
        EndTimeExplode = 1,
        BreakUpExplode = 2,
        EndTimeBreakUpExplode = 3,
        ImmState = 4,
    }
}
