using ClientCore;
using Engine;

namespace Game;

/// <summary>An event in a window's list, with its page as soon as the player has looked at it.</summary>
public sealed class commonActivityObject(UGUI_CommonActivityBrief brief)
{
    public Activity activity = new();
    public ActivityPage? detailObject;

    /// <summary>What the server told of it last.</summary>
    public Json Detail { get; set; } = Json.None;

    /// <summary>Nothing has happened since the page was drawn that may have changed it.</summary>
    public bool IsUpToDate { get; set; }

    public UGUI_CommonActivityBrief briefObject { get; } = brief;
}
