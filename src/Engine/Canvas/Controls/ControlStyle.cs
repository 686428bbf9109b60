namespace Engine;

/// <summary>How the graphic of a control answers the pointer: by tints and, where given, by pictures of their own.</summary>
public sealed record ControlStyle
{
    public static readonly ControlStyle Default = new();

    /// <summary>Answers with nothing, for controls that show their state themselves.</summary>
    public static readonly ControlStyle Still = new()
    {
        Normal = Color.White,
        Pressed = Color.White,
        Disabled = Color.White,
        DisabledLook = null,
    };

    public Color Normal { get; init; } = new(0.95f, 0.95f, 0.95f);

    public Color Hover { get; init; } = Color.White;

    public Color Pressed { get; init; } = new(0.74f, 0.74f, 0.78f);

    public Color Disabled { get; init; } = new(0.7f, 0.7f, 0.7f);

    /// <summary>The material of a disabled control.</summary>
    public string? DisabledLook { get; init; } = Looks.Grey;

    public Picture? HoverPicture { get; init; }

    public Picture? PressedPicture { get; init; }

    public Picture? DisabledPicture { get; init; }
}
