using Engine;

namespace Game;

/// <summary>Colours the outline of a unit's models for a while.</summary>
public sealed class Outline
{
    private readonly List<ModelRenderer> models = [];

    public bool HasBegun => models.Count > 0;

    /// <summary>Takes the models that the unit has now.</summary>
    public void Begin(SceneObject unit)
    {
        models.Clear();
        unit.GetInChildren(models);
    }

    /// <param name="width">In widths of an ordinary outline.</param>
    public void Show(Color color, float width = 1)
    {
        foreach (var model in models)
        {
            model.Look.OutlineColor = color;
            model.Look.OutlineWidth = model.SharedLook.OutlineWidth * width;
        }
    }

    public void End()
    {
        foreach (var model in models)
        {
            model.Look.OutlineColor = model.SharedLook.OutlineColor;
            model.Look.OutlineWidth = model.SharedLook.OutlineWidth;
        }

        models.Clear();
    }
}
