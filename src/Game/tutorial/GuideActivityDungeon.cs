namespace Game;

/// <summary>Leads to the event that is about gold.</summary>
public sealed class GuideActivityDungeon() : GuideActivity("Act0");
