namespace Engine;

/// <summary>Of all toggles below its object at most one is on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Lets the player turn off the one that is on.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>The toggle that is on, if any.</summary>
    public Toggle? Chosen => Object.GetInChildren<Toggle>(withInactive: true).FirstOrDefault(static t => t.IsOn);
}
