using Engine;

namespace Game;

/// <summary>A value before and after a step of growth, with an arrow where it rises.</summary>
internal static class ValueRise
{
    /// <param name="name">Stands before the numbers, with all that parts them.</param>
    /// <param name="color">Marks a number that is higher than before.</param>
    public static void Show(string name, string color, int before, int after, Label now, Label next, Image arrow)
    {
        now.Text = $"{name}{before}";
        next.Text = after > before ? $"{name}<color={color}>{after}</color>" : $"{name}{after}";
        arrow.SetActive(after > before);
    }
}
