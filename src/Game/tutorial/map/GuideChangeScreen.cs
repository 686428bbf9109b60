/*
 * Darkens the screen and clears it again with one tween that runs twice, from 0 to 1 and back.
 * PlayEffect starts it, OnFrame copies its value to both images, and Turn decides what follows
 * when a run is over.
 */
using Engine;

namespace Game;

/// <summary>Covers the screen for a moment, and tells somebody while nothing can be seen.</summary>
public sealed class GuideChangeScreen : Component
{
    private const float Time = 0.3f;

    public Image mDarkImg = null!;
    public Image mCircleImg = null!;

    private readonly TweenValue mTweenValue = new();
    private SceneObject? sendMessageObj;
    private string sendFun = "";
    private bool isPlay;

    /// <param name="obj">Who is told.</param>
    /// <param name="fun">The name of the message.</param>
    public void PlayEffect(SceneObject? obj, string fun)
    {
        (sendMessageObj, sendFun, isPlay) = (obj, fun, true);
        mTweenValue.StartTween(0, 1, Time);
        Object.SetActive(true);
    }

    protected override void OnFrame()
    {
        if (!isPlay)
            return;
        mTweenValue.Update();
        if (!mTweenValue.IsRun)
            Turn();
        mCircleImg.Color = Color.White.WithAlpha(mTweenValue.Value);
        mDarkImg.Color = Color.Black.WithAlpha(mTweenValue.Value);
    }

    private void Turn()
    {
        // The value tells which run is over: at 1 the screen is covered, at 0 it is clear again.
        if (mTweenValue.Value > 0.5f)
        {
            // Started before the message goes out, so that a receiver who calls PlayEffect at once
            // keeps the new run.
            mTweenValue.StartTween(1, 0, Time);
            sendMessageObj.OrNone()?.Send(sendFun);
        }
        else
        {
            isPlay = false;
            Object.SetActive(false);
        }
    }
}
