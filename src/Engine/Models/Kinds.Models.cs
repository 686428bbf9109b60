/*
 * Lets scene lines show models: "model" and "piece" share AddModel, which looks the name up in the
 * ModelLibrary and adds a renderer, toon and white unless the line says otherwise.
 */
namespace Engine;

public sealed partial class Kinds
{
    partial void AddModels()
    {
        AddPart("model", AddModel);
        AddObject("piece", AddModel);
        // An unknown name gives null here, where AddModel throws.
        AddValue(static (name, runtime) => runtime.Single<ModelLibrary>().Find(name));
    }

    private static void AddModel(SceneObject obj, Node line) => obj.Add(new ModelRenderer
    {
        Model = obj.Runtime.Single<ModelLibrary>().Find(line.Name) ?? throw line.Error($"there is no model \"{line.Name}\""),
        SharedLook = new Look(line.Text("look", "toon")) { Color = ReadColor(line, "color", Color.White) },
        SortingOrder = line.Int("order"),
    });
}
