/*
 * Teaches templates the lines of a film: objects for the film, its scenes, shots, moments, eyes
 * and figures, and the act part that directs a figure. Each reader turns the words of its line
 * into components, and throws an error tied to that line where a needed name or number is bad.
 * Layers below the root start switched off, and Film, Shot and Instant switch them on as time
 * passes.
 */
using System.Globalization;
using System.Numerics;

namespace Engine;

public sealed partial class Kinds
{
    partial void AddFilms()
    {
        AddObject("film", static (obj, line) =>
        {
            AddLayer(obj);
            obj.Add<Canvas>();
            obj.Add<Film>();
            if (line["music"] is { } music)
                obj.Add(new AudioSource { Clip = obj.Runtime.Single<Packages>().Resource<AudioClip>($"music/{music}/{music}"), Loops = true, PlaysAtOnce = true });
        });
        AddObject("scene", static (obj, line) =>
        {
            AddLayer(obj);
            var sky = line["sky"];
            // No sky named means null, while a named one that isn't found is an error.
            obj.Add(new FilmScene
            {
                Sky = sky is null ? null : obj.Runtime.Single<Packages>().Resource<Sky>($"skybox/{sky}") ?? throw line.Error($"there is no sky \"{sky}\""),
            });
        });
        AddObject("shot", static (obj, line) =>
        {
            AddLayer(obj);
            obj.Add(new Shot { Length = ReadSeconds(line) });
            // Film switches a shot's direct parent on and off as its scene, so a shot must hang
            // right below one.
            if (obj.Parent?.Get<FilmScene>() is null)
                throw line.Error("a shot belongs below a scene");
        });
        AddObject("at", static (obj, line) =>
        {
            AddLayer(obj);
            // Without "time" the length stays null and lasts to the cut; a length of 0 would never
            // show.
            obj.Add(new Instant
            {
                Start = ReadSeconds(line),
                Length = line.Has("time") ? line.Float("time") : null,
                Fading = line.Float("fade"),
                With = line.Text("with"),
            });
        });
        AddObject("eye", ReadEye);
        AddObject("figure", static (obj, line) =>
        {
            // An error still reaches the caller, but the object is a Figure by then, so acts that
            // name it find it.
            try
            {
                ReadFigure(obj, line);
            }
            finally
            {
                // Whoever has a mistake in his model is there all the same: what tells him something is right.
                obj.Add<Figure>();
            }
        });
        // Absent "to" and "turn" stay null, which leaves place and direction alone, while 0 is a
        // real goal.
        AddPart("act", static (obj, line) => obj.Add(new Act
        {
            Who = line.Name,
            Clip = line.Values.ElementAtOrDefault(1),
            Stays = line.Bool("stays"),
            To = line.Has("to") ? line.Vector3("to") : null,
            Turn = line.Has("turn") ? line.Float("turn") : null,
            Time = line.Float("time", 0.3f),
            Easing = ReadWord<Easing>(line, "easing"),
        }));
    }

    /// <summary>What stands in the scene and what lies on the canvas may be below one line, in its time.</summary>
    private static void AddLayer(SceneObject obj)
    {
        Rect.Of(obj).Fill();

        // The film switches on what is seen.
        if (obj.Parent is not null)
            obj.SetActive(false);
    }

    private static void ReadEye(SceneObject obj, Node line)
    {
        // An end that isn't given equals its start, so an eye with only "from" and "look" stands
        // still.
        var (place, aim, opening) = (line.Vector3("from"), line.Vector3("look"), line.Float("opening", 40));
        obj.Tag = Camera.MainTag;
        obj.Add(new Camera { Depth = 1 });
        obj.Add(new Eye
        {
            Place = (place, line.Vector3("to", place)),
            Aim = (aim, line.Vector3("lookto", aim)),
            Opening = (opening, line.Float("openingto", opening)),
            Easing = ReadWord(line, "easing", Easing.InOut),
        });
    }

    private static void ReadFigure(SceneObject obj, Node line)
    {
        var name = line.Values.ElementAtOrDefault(1) ?? "";
        var model = obj.Runtime.Single<ModelLibrary>().Find(name) ?? throw line.Error($"there is no model \"{name}\"");
        var clip = line.Text("clip", Figure.Rest);
        if (!model.Clips.ContainsKey(clip))
            throw line.Error($"{name} has no clip \"{clip}\"");
        // Only exactly one number turns the figure; 90 looks along x.
        if (line.Floats("turn") is [var way])
            obj.LocalDegrees = new Vector3(0, way, 0);
        obj.Add(new ModelRenderer { Model = model, SharedLook = new Look("toon") });
        obj.Add(new Animator { Graph = AnimatorGraph.Of(model, clip) });
    }

    /// <summary>
    /// The culture doesn't matter: "2.5" is read with its point, while "1,5", "-1" and "NaN" are
    /// errors.
    /// </summary>
    private static double ReadSeconds(Node line) =>
        double.TryParse(line.Name, NumberStyles.Float, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0 ? seconds
        : throw line.Error($"a line \"{line.Kind}\" says its seconds first, not \"{line.Name}\"");
}
