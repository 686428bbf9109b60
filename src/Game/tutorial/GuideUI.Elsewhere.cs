using System.Numerics;
using Engine;

namespace Game;

// The player presses something else than the lit button.
public partial class GuideUI : IPress
{
    private const float FlashTime = 0.45f;

    /// <summary>Flashes above the lit button.</summary>
    public Image mFlash = null!;

    /// <summary>Lessons end for whoever has something else in mind; what brings the player to a team of their own doesn't.</summary>
    private bool endsByItself;

    public void OnPointerDown(Pointer pointer)
    {
        if (pointer.Hit != mMaskPanel.Object || mLightButtonConfig is not { FoundButton: true })
            return;
        if (endsByItself && IsButtonBelow(pointer.CanvasPosition))
        {
            DoWithout();
            CanvasRoot.Current.Pointers.PressAnew(pointer);
            return;
        }

        ShowWaysOn();
    }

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
