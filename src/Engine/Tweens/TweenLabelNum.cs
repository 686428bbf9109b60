using System.Globalization;

namespace Engine;

/// <summary>Counts the number in the label of its object, behind a text.</summary>
public sealed class TweenLabelNum : ValueTween<float>
{
    public TweenLabelNum() => from = to = 1;

    /// <summary>Stands before the number.</summary>
    public string mCustomString { get; set; } = "";

    /// <summary>The number; read from the label's text, which holds nothing else before the start.</summary>
    public float num
    {
        get => float.TryParse(Get<Label>()?.Text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : 0;
        set
        {
            if (Get<Label>() is { } label)
                label.Text = string.Create(CultureInfo.InvariantCulture, $"{mCustomString} {value:0.0}");
        }
    }

    protected override float Current
    {
        get => num;
        set => num = value;
    }

    public static TweenLabelNum Begin(SceneObject obj, float duration, float Tonum, string customStr)
    {
        var tween = Begin<TweenLabelNum>(obj, duration);
        tween.from = tween.num;
        tween.to = Tonum;
        tween.mCustomString = customStr;
        tween.SkipIfTimeless();
        return tween;
    }

    protected override float Between(float factor) => from + (to - from) * factor;
}
