namespace Game;

public sealed partial class UIManager
{
    /// <summary>Seconds between two clicks that both count.</summary>
    private const double intervalTimeBetweenButtonClick = 0.3;

    private double lastTimeButtonClick = double.NegativeInfinity;

    /// <summary>False right after another click: for what must not happen twice by a double click.</summary>
    public bool CanClickButton()
    {
        if (runtime.Clock.RealTime - lastTimeButtonClick <= intervalTimeBetweenButtonClick)
            return false;
        lastTimeButtonClick = runtime.Clock.RealTime;
        return true;
    }
}
