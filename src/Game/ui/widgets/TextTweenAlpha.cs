using Engine;

namespace Game;

/// <summary>Fades a text each time it is shown: once, again and again, or in and out again.</summary>
public sealed class TextTweenAlpha : Component
{
    /// <summary>Of one fade, in seconds.</summary>
    public float duration;

    /// <summary>The opacity at the start.</summary>
    public float from = 1;

    /// <summary>The opacity at the end.</summary>
    public float to = 0.5f;

    /// <summary>Seconds before each fade.</summary>
    public float delay;

    public bool loop;

    /// <summary>Fades in at once and, after the delay, out again. Whoever sets it calls <see cref="InitData"/>.</summary>
    public bool IsRuneText;

    /// <summary>Begins anew.</summary>
    public void InitData()
    {
        var tween = TweenAlpha.Begin(Object, MathF.Max(duration, Clock.Delta), to);
        (tween.from, tween.IsRealTime, tween.Delay) = (from, false, IsRuneText ? 0 : delay);
        tween.ResetToBeginning();
        tween.Finished += OnFaded;
    }

    protected override void OnEnable()
    {
        if (!IsRuneText)
            InitData();
    }

    private void OnFaded()
    {
        if (IsRuneText && !loop)
            (IsRuneText, from, to) = (false, 1, 0);
        else if (!loop)
            return;
        InitData();
    }
}
