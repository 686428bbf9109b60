using Engine;

namespace Game;

/// <summary>Counts down in a label and tells another object at the end.</summary>
public sealed partial class UITimeMeterComponent : Component
{
    private const int Hour = 3600;

    public Label mLabel = null!;
    public ETimeFormatType mTimeFormatType;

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

    protected override void OnStep()
    {
        if (!mIsRun)
            return;
        var left = (int)(mEndTime - Clock.Time);
        if (left >= 0)
        {
            mLabel.Text = mFormatStr + Format(left);
            return;
        }

        mIsRun = false;
        mLabel.Text = mStrWhenOverTime;
        if (mCallBackTarget.Exists())
            mCallBackTarget.Send(mCallBackFunctionName, Object);
    }

    private string Format(int left) =>
        mTimeFormatType == ETimeFormatType.ETF_HH_MM_SS ? $"{left / Hour:00}:{left % Hour / 60:00}:{left % 60:00}"
        : left > Hour ? $"{left / Hour:00}:{left % Hour / 60:00}"
        : $"{left / 60:00}:{left % 60:00}";
}
