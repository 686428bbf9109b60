using Engine;

namespace Game;

public sealed partial class GameManager
{
    /// <summary>Gives a figure another outline.</summary>
    /// <param name="width">In metres.</param>
    public void changeColor(SceneObject obj, Color color, float width)
    {
        foreach (var renderer in obj.GetInChildren<ModelRenderer>())
            (renderer.Look.OutlineColor, renderer.Look.OutlineWidth) = (color, width);
    }
}
