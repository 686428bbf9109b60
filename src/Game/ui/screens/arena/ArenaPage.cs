using System.Numerics;
using Engine;

namespace Game;

/// <summary>A page over the arena's main page. It lies over the purses too, as long as it is seen.</summary>
public abstract class ArenaPage : FadingPage
{
    private const float PopTime = 0.2f;

    private static readonly Vector3 small = new(0.6f, 0.6f, 1);

    /// <summary>The frame that pops in; none where the page only fades in.</summary>
    public SceneObject? mWindowsObj;

    public virtual void onClickExit()
    {
        if (mWindowsObj?.Get<TweenScale>() is not { } tween)
        {
            Object.SetActive(false);
            return;
        }

        (tween.Receiver, tween.FinishMessage) = (Object, nameof(OnOpenWindowAnimationOver));
        tween.PlayReverse();
    }

    /// <summary>The frame has gone again.</summary>
    public void OnOpenWindowAnimationOver(object obj) => Object.SetActive(false);

    protected void Appear()
    {
        Object.SetActive(true);
        Object.SiblingIndex = int.MaxValue;
        Run(HandleCrossFadeColor());
        if (mWindowsObj is null)
            return;
        var tween = TweenScale.Begin(mWindowsObj, PopTime, Vector3.One);
        (tween.from, tween.Receiver) = (small, null);
        tween.ResetToBeginning();
    }
}
