namespace Game;

/// <summary>Leads to the event that is about experience.</summary>
public sealed class GuideActivityExp() : GuideActivity("Act1");
