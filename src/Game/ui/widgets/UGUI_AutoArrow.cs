using Engine;

namespace Game;

/// <summary>Points at something for players of the levels 6 to 10.</summary>
public sealed class UGUI_AutoArrow : Component
{
    private SceneObject arrow = null!;

    protected override void OnCreate() => arrow.SetActive(false);

    protected override void OnFrame()
    {
        if (Global.player is { } player)
            arrow.SetActive(player.Level is >= 6 and <= 10);
    }
}
