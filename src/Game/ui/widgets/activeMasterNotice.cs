using System.Numerics;
using Engine;

namespace Game;

/// <summary>Lets its object pop in: it grows a little beyond its size, settles, and then its text fades.</summary>
public sealed class activeMasterNotice : Component
{
    private const int Whole = 10;
    private const double Rest = 0.5;
    private const float FadeTime = 0.7f;

    /// <summary>The largest scale on the way.</summary>
    public float mUIObjLargeToScale = 1.3f;

    /// <summary>What each frame adds to the scale, in tenths.</summary>
    public int mDurationSpeed = 1;

    /// <summary>Hears <see cref="mCallBack"/> when the object has its size.</summary>
    public SceneObject? mEventReciver;
    public string mCallBack = "";

    /// <summary>Starts the movement of the object then.</summary>
    public bool needMove;

    public IEnumerator<Wait?> controlScale()
    {
        var tenths = 0;
        for (; tenths < mUIObjLargeToScale * Whole; tenths += mDurationSpeed)
        {
            Show(tenths);
            yield return null;
        }

        for (; tenths > Whole; tenths -= mDurationSpeed)
        {
            Show(tenths);
            yield return null;
        }

        Show(Whole);
        if (mCallBack.Length > 0)
            mEventReciver?.Send(mCallBack);
        if (needMove)
            Get<TweenRectPosition>()?.PlayForward();
        yield return Wait.Seconds(Rest);
        if (Get<Label>() is not null)
            TweenAlpha.Begin(Object, FadeTime, 0);
    }

    protected override void OnStart() => Run(controlScale());

    private void Show(int tenths) => Object.LocalScale = new Vector3((float)tenths / Whole, (float)tenths / Whole, 1);
}
