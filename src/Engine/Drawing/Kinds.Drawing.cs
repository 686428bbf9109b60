/*
 * Registers how a "camera" line becomes a Camera on its object; missing keys take the defaults
 * given here, and mask -1 sees every layer.
 */
namespace Engine;

public sealed partial class Kinds
{
    partial void AddDrawing() => AddPart("camera", static (obj, line) => obj.Add(new Camera
    {
        FieldOfView = line.Float("opening", 60),
        Near = line.Float("near", 0.1f),
        Far = line.Float("far", 300),
        LayerMask = line.Int("layers", -1),
        Depth = line.Int("depth"),
        Covers = line.Bool("covers"),
        Background = ReadColor(line, "background", new Color(0.35f, 0.55f, 0.75f)),
    }));
}
