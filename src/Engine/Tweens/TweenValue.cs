namespace Engine;

/// <summary>A number on its way that its owner moves on, once in a frame, by game time.</summary>
public sealed class TweenValue
{
    private float mBeginValue;
    private float mEndValue;
    private float mDruation = 1;
    private float deltaTimeSum;

    /// <summary>The present value.</summary>
    public float Value { get; private set; }

    public bool IsRun { get; private set; }

    /// <summary>Is told of the end.</summary>
    public SceneObject? mSendMessageObject { get; set; }

    /// <summary>The name of the message at the end, which has no argument.</summary>
    public string OnFinishCallBackName { get; set; } = "";

    /// <summary>Starts a way that takes so many seconds; one without a duration ends at the next update.</summary>
    public void StartTween(float beginValue, float endValue, float druation)
    {
        (mBeginValue, mEndValue, mDruation) = (beginValue, endValue, druation);
        deltaTimeSum = 0;
        IsRun = true;
    }

    /// <summary>Stays at the present value.</summary>
    public void Stop() => IsRun = false;

    /// <summary>Moves on by the frame that is running; does nothing once the end was reached.</summary>
    public void Update()
    {
        if (!IsRun)
            return;
        deltaTimeSum += Runtime.Current.Clock.Delta;

        // Added frames may fall short of a whole by a rounding.
        var isOver = deltaTimeSum >= mDruation - 1e-5f;
        Value = isOver ? mEndValue : mBeginValue + (mEndValue - mBeginValue) * (deltaTimeSum / mDruation);
        if (!isOver)
            return;
        IsRun = false;
        if (mSendMessageObject.Exists())
            mSendMessageObject.Send(OnFinishCallBackName);
    }
}
