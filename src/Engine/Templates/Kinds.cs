namespace Engine;

/// <summary>
/// What the kind words of templates mean. Each folder of the engine adds its own words in the partial method that is
/// declared for it here; the game adds its component classes, which are written by their class names.
/// </summary>
public sealed partial class Kinds
{
    private readonly Dictionary<string, Kind> known = [];
    private readonly List<Type> neighbours = [];
    private readonly Dictionary<Type, Func<string, Runtime, object?>> values = [];

    public Kinds()
    {
        AddObject("node", static (_, _) => { });
        AddValue(static (path, runtime) =>
            runtime.Single<Packages>().Resource<SceneObject>(path) ?? runtime.Single<EffectTemplates>().Find(path));
        AddDrawing();
        AddCanvas();
        AddTweens();
        AddModels();
        AddAnimation();
        AddPhysics();
        AddNavigation();
        AddEffects();
        AddSound();
        AddFilms();
    }

    /// <summary>Adds a word whose lines make an object of their own below the one that they are indented under.</summary>
    /// <param name="read">Adds the components and takes their settings from the line.</param>
    /// <param name="on">The event that a plain "on=" of the line answers to, as in nameof(Button.Clicked).</param>
    public void AddObject(string word, Action<SceneObject, Node> read, string? on = null) =>
        known.Add(word, new Kind(true, false, read, on));

    /// <summary>Adds a word whose lines add to the object that they are indented under.</summary>
    /// <inheritdoc cref="AddObject"/>
    public void AddPart(string word, Action<SceneObject, Node> read, string? on = null) =>
        known.Add(word, new Kind(false, false, read, on));

    /// <summary>
    /// Lets lines name the component classes of a namespace, "Outer.Inner" where one is declared inside another; their attributes fill fields
    /// by name.
    /// </summary>
    /// <param name="neighbour">Any class there.</param>
    public void AddClasses(Type neighbour) => neighbours.Add(neighbour);

    /// <inheritdoc cref="AddClasses"/>
    public void AddClass(Type type) => AddClass(type, type.Name);

    /// <summary>Says how a field of that type is filled from the text of an attribute, such as a picture from its path.</summary>
    /// <param name="read">Gives none where there is no such thing.</param>
    public void AddValue<T>(Func<string, Runtime, T?> read) where T : class => values.Add(typeof(T), read);

    private void AddClass(Type type, string word) =>
        known.Add(word, new Kind(false, true, (obj, line) => ClassReader.Read(this, type, obj, line), null));

    internal Kind? Find(string word)
    {
        if (known.TryGetValue(word, out var kind))
            return kind;
        foreach (var neighbour in neighbours)
        {
            if (neighbour.Assembly.GetType($"{neighbour.Namespace}.{word.Replace('.', '+')}") is { IsAbstract: false, ContainsGenericParameters: false } type
                && type.IsSubclassOf(typeof(Component)))
                AddClass(type, word);
        }

        return known.GetValueOrDefault(word);
    }

    internal Func<string, Runtime, object?>? ValueOf(Type type) => values.GetValueOrDefault(type);

    partial void AddDrawing();

    partial void AddCanvas();

    partial void AddTweens();

    partial void AddModels();

    partial void AddAnimation();

    partial void AddPhysics();

    partial void AddNavigation();

    partial void AddEffects();

    partial void AddSound();

    partial void AddFilms();

    /// <param name="MakesObject">Its lines are objects of the tree; otherwise parts of the object above.</param>
    /// <param name="IsClass">The lines below can fill its fields and call its operations.</param>
    internal sealed record Kind(bool MakesObject, bool IsClass, Action<SceneObject, Node> Read, string? On);
}
