using ClientCore;
using Engine;

namespace Game;

/// <summary>A page of a larger window whose ground appears little by little. The page itself says when.</summary>
public abstract class FadingPage : Component
{
    private const double FadeTime = 0.5;

    private float? opacity;

    protected static Client? Client => GameUpdate.Instance.Client;

    /// <summary>Lets the page's own ground appear; without one there is nothing to do.</summary>
    public IEnumerator<Wait?> HandleCrossFadeColor()
    {
        if (Get<Image>() is not { } ground)
            yield break;

        // A page that was hidden on the way still comes back as it was made.
        var target = opacity ??= ground.Color.A;
        var start = Clock.RealTime;
        double passed;
        do
        {
            passed = Math.Min((Clock.RealTime - start) / FadeTime, 1);
            ground.Color = ground.Color.WithAlpha(target * (float)passed);
            yield return null;
        }
        while (passed < 1);
    }

    /// <summary>Switches the page on and lets its ground appear.</summary>
    protected void FadeIn()
    {
        Object.SetActive(true);
        Run(HandleCrossFadeColor());
    }
}
