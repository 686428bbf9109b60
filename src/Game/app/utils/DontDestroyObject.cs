using Engine;

namespace Game;

/// <summary>Keeps its object when another scene is loaded.</summary>
public sealed class DontDestroyObject : Component
{
    protected override void OnCreate() => Object.SurvivesScenes = true;
}
