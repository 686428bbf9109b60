namespace Game;

public sealed partial class UGUI_ProgressBar
{
    /// <summary>A gain that waits for its turn.</summary>
    /// <param name="mCuBegin">The share of the bar that was full before it.</param>
    /// <param name="mCuEnd">The share that is full after it.</param>
    /// <param name="mCylevel">How often the bar gets full on the way.</param>
    public readonly record struct ExpAddInfo(float mCuBegin, float mCuEnd, int mCylevel);
}
