using Engine;

namespace Game;

/// <summary>Outlines a unit in red for a moment when it is hit.</summary>
public sealed class hitAnim : Component, IPassing
{
    private const float Seconds = 0.1f;

    private static readonly Color Red = new(1, 0, 0);

    private readonly List<ModelRenderer> models = [];
    private float mTime;

    /// <summary>Begins anew when the outline still shows.</summary>
    public void Flash()
    {
        mTime = (float)Clock.Time;
        IsEnabled = true;
    }

    protected override void OnFrame()
    {
        if (Clock.Time - mTime > Seconds)
            IsEnabled = false;
        else if (models.Count == 0 && Clock.Time > mTime)
            Redden();
    }

    protected override void OnDisable()
    {
        foreach (var model in models)
        {
            model.Look.OutlineColor = model.SharedLook.OutlineColor;
            model.Look.OutlineWidth = model.SharedLook.OutlineWidth;
        }

        models.Clear();
    }

    /// <summary>Comes a frame after the hit: poses are drawn that much later, and the blade must have arrived.</summary>
    private void Redden()
    {
        Object.GetInChildren(models);
        foreach (var model in models)
        {
            model.Look.OutlineColor = Red;
            model.Look.OutlineWidth = model.SharedLook.OutlineWidth * 2;
        }
    }
}
