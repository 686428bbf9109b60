using System.Numerics;
using Engine;

namespace Game;

/// <summary>A page that pops up when it is shown, and shrinks before it is gone.</summary>
public abstract class UGUI_OpenAndCloseAnimationWindow : FadingPage
{
    private const float PopTime = 0.2f;

    private static readonly Vector3 small = new(0.6f, 0.6f, 1);

    /// <summary>The part that pops up, on the page's ground.</summary>
    public SceneObject? mWindowsObj;

    /// <summary>For the page itself, when it shows itself.</summary>
    public void BeginOpenAnimation()
    {
        if (mWindowsObj is null)
            return;
        var tween = TweenScale.Begin(mWindowsObj, PopTime, Vector3.One);
        tween.from = small;
        tween.ResetToBeginning();
    }

    /// <summary>For the close button, and for the page when it is done.</summary>
    public void OnClosePanelButtonClick()
    {
        if (mWindowsObj?.Get<TweenScale>() is not { } tween)
        {
            OnCloseWindowAnimationOver(this);
            return;
        }

        (tween.Receiver, tween.FinishMessage) = (Object, nameof(OnCloseWindowAnimationOver));
        tween.PlayReverse();
    }

    public void OnCloseWindowAnimationOver(object obj)
    {
        Object.SetActive(false);
        HanldeFinishClosePanel();
    }

    /// <summary>Shows the page: its ground appears and the part on it pops up.</summary>
    protected virtual void Appear()
    {
        FadeIn();
        BeginOpenAnimation();
    }

    /// <summary>Once the page is gone: undoes what it did around it.</summary>
    protected virtual void HanldeFinishClosePanel()
    {
    }
}
