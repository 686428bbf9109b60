using System.Numerics;
using Engine;

namespace Game;

// The player presses something else than the lit button.
public partial class GuideUI : IPress
{
    private const float FlashTime = 0.45f;

    /// <summary>Flashes above the lit button.</summary>
    public Image mFlash = null!;

    /// <summary>Takes Escape while the screen is dark.</summary>
    public SceneObject mStepAside = null!;

    /// <summary>How the tutorial makes way for whoever has something else in mind; none where the player can't do without.</summary>
    private Action? makeWay;

    public void OnPointerDown(Pointer pointer)
    {
        if (pointer.Hit != mMaskPanel.Object || mLightButtonConfig is not { } wanted)
            return;
        if (makeWay is not null && IsButtonBelow(pointer.CanvasPosition))
        {
            makeWay();
            CanvasRoot.Current.Pointers.PressAnew(pointer);
            return;
        }

        if (wanted.FoundButton)
            ShowWaysOn();
    }

    public void StepAside() => makeWay?.Invoke();

    public void OnPointerUp(Pointer pointer)
    {
    }

    public void OnPointerCancel(Pointer pointer)
    {
    }

    private bool IsButtonBelow(Vector2 point)
    {
        mMaskPanel.TakesHits = false;
        var hit = CanvasRoot.Current.HitAt(point);
        mMaskPanel.TakesHits = true;
        while (hit is not null && hit.Get<IPress>() is null)
            hit = hit.Parent;

        // What covers the screen only waits for presses beside a window.
        return hit?.Get<Rect>() is { } rect && (rect.Width < Screen.CanvasWidth || rect.Height < Screen.CanvasHeight)
            && hit.Get<Control>() is not { IsInteractable: false } && GuideManager.LooksLikeButton(hit);
    }

    /// <summary>There are two: the lit button, and doing without.</summary>
    private void ShowWaysOn()
    {
        PlayerAudioOnClickButton();
        foreach (var way in (ReadOnlySpan<SceneObject>)[mArrowParent, SkipGuideButton])
            TweenScale.Begin(way, FlashTime, Vector3.One).from = new Vector3(1.5f);
        mFlash.SetActive(true);
        TweenAlpha.Begin(mFlash.Object, FlashTime, 0).from = 1;
    }
}
