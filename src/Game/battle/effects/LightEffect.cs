using System.Numerics;
using Engine;

namespace Game;

/// <summary>Lets the pattern of a beam run along it.</summary>
public sealed class LightEffect : Component
{
    /// <summary>How far it runs at once; 1 is the whole pattern.</summary>
    public float mOffset;

    /// <summary>How many frames lie between two moves.</summary>
    public int mSpeed = 1;

    private Renderer? mLine;
    private int mCount;
    private int mNum;

    protected override void OnCreate() => mLine = Get<Renderer>();

    protected override void OnFrame()
    {
        if (mNum++ % Math.Max(1, mSpeed) != 0 || mLine is null)
            return;
        mLine.Look.TextureOffset = new Vector2(0, mOffset * mCount);
        mCount = mOffset * (mCount + 1) >= 1 ? 0 : mCount + 1;
    }
}
