namespace Game;

/// <summary>Leads to the events that are about one role each.</summary>
public sealed class GuideActivityMaterial() : GuideActivity("Act2");
