using Engine;

namespace Game;

/// <summary>A place of a map that asks for the stages of the first chapter when it is pressed.</summary>
public sealed class DungeonPoint : Component
{
    private const int FirstChapter = 1;

    public void OnNGUIClick() => OnNGUIMouseUp();

    public void OnMouseUp() => OnNGUIMouseUp();

    public void OnNGUIMouseUp() => GameUpdate.Instance.Client?.getDungeonsByGroupID(FirstChapter);

    protected override void OnCreate() => this.GetOrAdd<TouchHandler>();
}
