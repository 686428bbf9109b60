/*
 * Tints the unit in every step until the time is up; setting it again replaces colour and end
 * time.
 */
using Engine;

namespace Game;

/// <summary>Tints the unit's outline.</summary>
public class changeColorState : StateBase
{
    private readonly Outline outline = new();
    private Color mColor;

    protected override bool OnlyShows => true;

    public void setState(Color color, float fTime)
    {
        mColor = color;
        outline.Begin(Object);
        Begin(StateKind.Debuff, fTime);
    }

    protected override void OnStateStep()
    {
        // Comes before the base step, which may end the state and with it the outline.
        outline.Show(mColor);
        base.OnStateStep();
    }

    protected override void Undo() => outline.End();
}
