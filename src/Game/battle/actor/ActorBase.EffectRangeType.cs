namespace Game;

public partial class ActorBase
{
    /// <summary>The shape of a marker on the ground.</summary>
    public enum EffectRangeType
    {
        ERT_Circle = 0,
        ERT_Square = 1,
    }
}
