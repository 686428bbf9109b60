using Engine;

namespace Game;

/// <summary>Counts down in a label and tells another object at the end.</summary>
public abstract class TimeMeter : Component
{
    public Label mLabel = null!;

    private string mFormatStr = "";
    private string mStrWhenOverTime = "";
    private double mEndTime;
    private SceneObject? mCallBackTarget;
    private string mCallBackFunctionName = "";

    public bool mIsRun { get; private set; }

    /// <param name="format">Stands before the time.</param>
    /// <param name="strWhenOverTime">Takes the place of all when the time is up.</param>
    /// <param name="callBackFunName">The message to the target at the end, with this object.</param>
    public void SetMeter(string format, string strWhenOverTime, int timeSecond, SceneObject? callBackTarget, string callBackFunName)
    {
        (mFormatStr, mStrWhenOverTime) = (format, strWhenOverTime);
        (mCallBackTarget, mCallBackFunctionName) = (callBackTarget, callBackFunName);
        mEndTime = Clock.Time + timeSecond;
        mIsRun = true;
    }

    /// <summary>Stops without telling anybody, and shows a text instead.</summary>
    public void Rest(string text = "")
    {
        mIsRun = false;
        mLabel.Text = text;
    }

    /// <summary>The time as it is shown; none leaves the label as it is.</summary>
    protected abstract string? Format(int left);

    protected override void OnStep()
    {
        if (!mIsRun)
            return;
        var left = (int)(mEndTime - Clock.Time);
        if (left >= 0)
        {
            if (Format(left) is { } time)
                mLabel.Text = mFormatStr + time;
            return;
        }

        Rest(mStrWhenOverTime);
        if (mCallBackTarget.Exists())
            mCallBackTarget.Send(mCallBackFunctionName, Object);
    }
}
