namespace Game.Tests;

/// <summary>Stands where the sign-in screen or another window opens, for tests that end there.</summary>
public sealed class StandIn : UGUI_UIBase
{
    public const string Template = "window Any\n  StandIn";
}
