using Engine;

namespace Game;

/// <summary>Shows some lines, one fading in after the other.</summary>
public sealed class ScreenTextEffect : Component
{
    private const float Seconds = 1;

    /// <summary>Holds the lines; the grid of this object when nobody says otherwise.</summary>
    public GridLayout? mGrid;

    /// <summary>The resting line, a child of the grid.</summary>
    public Label mTempelte = null!;

    /// <summary>What it shows by itself.</summary>
    public string[] lines = [];

    public void SetTexts(IReadOnlyList<string> texts)
    {
        var ui = UIManager.Instance;
        ui.ClearNoActiveChildElment(mGrid);
        for (var i = 0; i < texts.Count; i++)
        {
            var line = ui.AddChildElementByTemplete(mTempelte.Object, $"Text_{i}").Get<Label>()!;
            (line.Text, line.Color) = (texts[i], Color.Clear);
            TweenAlpha.Begin(line.Object, Seconds, 1).Delay = i * Seconds;
        }

        if (mGrid is not null)
            ui.ReCalculateGridRect(mGrid);
    }

    protected override void OnCreate()
    {
        mGrid ??= Get<GridLayout>();
        mTempelte.Object.SetActive(false);
        SetTexts(lines);
    }
}
