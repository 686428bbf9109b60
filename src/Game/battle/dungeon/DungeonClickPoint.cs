using Engine;

namespace Game;

/// <summary>The sign of a stage that stands in a map. A short press on it opens the window of the stage.</summary>
public sealed class DungeonClickPoint : Component
{
    /// <summary>Whoever holds it for longer turns the view, or has thought better of it.</summary>
    private const double LongestClick = 0.2;

    /// <summary>-1 for none.</summary>
    public int mDungeonID = -1;

    private double mPressDownTime = double.NegativeInfinity;

    public void OnMouseDown() => mPressDownTime = Clock.Time + LongestClick;

    public void OnMouseUp()
    {
        var windows = UIManager.Instance;
        if (Clock.Time < mPressDownTime && mDungeonID != -1 && windows.getUI("DungeonInfoUI") is null && windows.getUI("FormationFightUI") is null)
            windows.Open(new UGUI_DungeonInfoUI.Arguments { Errand = new StageErrand { Stage = mDungeonID } });
    }

    protected override void OnCreate() => this.GetOrAdd<TouchHandler>();
}
