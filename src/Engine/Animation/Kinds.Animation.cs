/*
 * Turns "animator" and "hold" lines of content into components on the object being built.
 */
namespace Engine;

public sealed partial class Kinds
{
    partial void AddAnimation()
    {
        AddPart("animator", static (obj, line) =>
        {
            var library = obj.Runtime.Single<AnimatorLibrary>();
            var timeline = Named(line, "timeline", library.FindTimeline);
            // Rows under the line make a timeline for this animator alone, laid over the named one
            // if any; without rows the library's instance is shared.
            obj.Add(new Animator
            {
                Graph = Named(line, "graph", library.FindGraph),
                Timeline = line.Children.Count == 0 ? timeline : Timeline.Read(line, timeline),
            });
        });
        AddPart("hold", static (obj, line) => obj.Add(new BoneAnchor { Bone = line.Name }));

        // An absent attribute gives null, but a name that finds nothing throws.
        static T? Named<T>(Node line, string key, Func<string, T?> find) where T : class => line[key] is { } name
            ? find(name) ?? throw line.Error($"there is no {key} \"{name}\"")
            : null;
    }
}
