using Engine;

namespace Game;

/// <summary>A bar that grows from one value to another, and once from empty to full for every level in between.</summary>
public sealed class UGUI_ExpProgressBar : Component
{
    private const float Rounding = 0.00002f;

    public Image progressBar = null!;

    private int totalLoopTime;
    private float endPercent;
    private float currentPercent;
    private float changePerSecond;

    /// <summary>How many seconds the whole way takes.</summary>
    public float Duration { get; set; } = 0.3f;

    public bool IsAnimationPlaying { get; private set; }

    /// <summary>Starts the way or, while one is under way, lengthens it.</summary>
    /// <param name="loopTime">How often the bar becomes full on the way.</param>
    public void StartAnimation(float startPercent, float endPercent, int loopTime)
    {
        if (!IsAnimationPlaying)
            currentPercent = startPercent;
        this.endPercent = endPercent;
        totalLoopTime += loopTime;
        var way = totalLoopTime == 0 ? endPercent - currentPercent : 1 - currentPercent + endPercent + totalLoopTime;
        changePerSecond = MathF.Max(0, way) / MathF.Max(Duration, 0.01f);
        IsAnimationPlaying = true;
    }

    /// <summary>Stops where it is.</summary>
    public void StopAnimation()
    {
        totalLoopTime = 0;
        IsAnimationPlaying = false;
    }

    protected override void OnStep()
    {
        if (!IsAnimationPlaying)
            return;
        currentPercent += changePerSecond * Clock.Delta;
        if (totalLoopTime > 0 && (int)(currentPercent + Rounding) is > 0 and var full)
        {
            totalLoopTime = Math.Max(0, totalLoopTime - full);
            currentPercent -= full;
        }

        if (totalLoopTime == 0 && currentPercent >= endPercent - Rounding)
        {
            IsAnimationPlaying = false;
            currentPercent = endPercent;
        }

        progressBar.FillAmount = currentPercent;
    }

    protected override void OnDisable() => StopAnimation();
}
