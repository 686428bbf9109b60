namespace Engine;

/// <summary>A board that is as high as what scrolls on it, up to the height that it was given: little leaves no empty half.</summary>
public sealed class SnugBoard : Layout
{
    /// <summary>An empty list says why.</summary>
    private const float RoomForWords = 90;

    private ScrollView[]? views;

    /// <summary>The height for much.</summary>
    public float Most { get; set; }

    /// <inheritdoc/>
    /// <remarks>Of several views, the one that is seen counts. Without any, such as before an answer, the board stays as it is.</remarks>
    public override bool Arrange()
    {
        views ??= [.. Object.GetInChildren<ScrollView>(withInactive: true)];
        foreach (var view in views)
        {
            if (view is not { Object.IsActive: true, IsVertical: true, Content: { } content })
                continue;
            var before = Rect.Height;
            Rect.Height = MathF.Min(Most, before - view.Object.Rect!.Height + MathF.Max(content.Height, RoomForWords));
            return Rect.Height != before;
        }

        return false;
    }
}
