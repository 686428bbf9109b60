using Engine;

namespace Game;

/// <summary>Lets its model shine by itself, now a little brighter, now a little darker.</summary>
public sealed class Self_Illumination_Effect : Component
{
    private const string Glow = "glow";
    private const float Strength = 0.5f;
    private const float Darkest = 0.74f;

    /// <summary>A frame of the game changes the light by a hundredth.</summary>
    private const float ChangePerSecond = 0.3f;

    /// <summary>Begins with the next frame.</summary>
    public bool replaceTest;

    /// <summary>Ends with the next frame.</summary>
    public bool recoverTest;

    private bool increase = true;
    private float colorValue = Darkest;

    /// <summary>The model shines.</summary>
    private bool mLoopChangeColor;

    public void LoopIlluminationEffect()
    {
        if (Get<Renderer>() is not { } renderer)
            return;
        renderer.Look.Floats[Glow] = Strength;
        mLoopChangeColor = true;
    }

    public void RecoverShader()
    {
        if (!mLoopChangeColor || Get<Renderer>() is not { } renderer)
            return;
        renderer.Look.Floats.Remove(Glow);
        renderer.Look.Color = Color.White;
        mLoopChangeColor = false;
    }

    public void ChangeColorValue()
    {
        colorValue += (increase ? 1 : -1) * ChangePerSecond * Clock.Delta;
        if (increase ? colorValue > 1 : colorValue < Darkest)
            increase = !increase;
        Get<Renderer>()?.Look.Color = new Color(colorValue, colorValue, colorValue);
    }

    protected override void OnFrame()
    {
        if (replaceTest)
            LoopIlluminationEffect();
        if (recoverTest)
            RecoverShader();
        replaceTest = recoverTest = false;
        if (mLoopChangeColor)
            ChangeColorValue();
    }

    protected override void OnDestroy() => RecoverShader();
}
