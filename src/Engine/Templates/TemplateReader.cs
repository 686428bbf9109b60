/*
 * Builds a tree of resting scene objects from the lines that TemplateText delivers. Each template
 * gets a Reading of its own, which works in passes: it creates all objects and components and
 * records an Entry per line, then binds fields, sets the gathered lists, connects events and
 * finally checks the result. The passes need this order, because a line may refer to classes that
 * are declared after it. Names are looked up through the chain of Levels, from an object outwards.
 * Mistakes go into one shared collection and reading continues after them, so that one run tells
 * as many as it can.
 */
using System.Reflection;

namespace Engine;

/// <summary>
/// Makes templates from their lines: resting objects whose components never run and that are there to be cloned.
/// The content checker uses it as the game does.
/// </summary>
/// <param name="read">Gives the lines of the file of a path, or none where there is no such file.</param>
public sealed class TemplateReader(Runtime runtime, Func<string, IReadOnlyList<Node>?> read)
{
    /// <summary>
    /// Lives as long as the reader, so the style sheets it has loaded serve all templates read
    /// after them.
    /// </summary>
    private readonly TemplateText text = new(read);
    private readonly Kinds kinds = runtime.Single<Kinds>();

    /// <summary>Reads the template of a path, such as "ui/MailUI".</summary>
    /// <returns>None when there is no such file.</returns>
    /// <exception cref="TemplateException">Tells all mistakes at once.</exception>
    public SceneObject? Read(string path)
    {
        var mistakes = new List<ContentException>();
        var template = Read(path, mistakes);
        // One mistake is enough to withhold the partly built template. A file that holds no tree
        // also gives null without a mistake.
        return mistakes.Count == 0 ? template : throw new TemplateException(mistakes);
    }

    /// <summary>Reads a template as far as it goes and gathers what is wrong with it.</summary>
    public SceneObject? Read(string path, ICollection<ContentException> mistakes) =>
        text.Find(path, mistakes) is { } tree ? new Reading(runtime, kinds, mistakes).Read(tree) : null;

    /// <summary>What the classes on one object and its nested part offer to the lines below it.</summary>
    private sealed class Level(Level? outer)
    {
        public Level? Outer { get; } = outer;

        /// <summary>
        /// Filled only by lines whose kind is a class, in the order of the lines. Lookups take the
        /// first match, so that order decides between two classes with the same member.
        /// </summary>
        public List<Component> Classes { get; } = [];

        /// <summary>
        /// Set while the object's own line is bound to a field of a plain class. The lines below,
        /// which are bound later, can then fill the fields of that part.
        /// </summary>
        public object? Part { get; set; }

        /// <summary>A class here or above isn't there, which was told: nobody knows what it would have offered.</summary>
        public bool LacksClass { get => field || Outer is { LacksClass: true }; set; }
    }

    /// <summary>
    /// Components holds only what this line added, not all that the object has. IsSound is false
    /// when the kind's Read failed, and Components may then be incomplete.
    /// </summary>
    private sealed record Entry(Node Line, Level Level, SceneObject Object, Component[] Components, Kinds.Kind Kind, bool IsSound);

    private sealed class Reading(Runtime runtime, Kinds kinds, ICollection<ContentException> mistakes)
    {
        private static readonly Kinds.Kind unknown = new(false, false, static (_, _) => { }, null);

        /// <summary>
        /// Parents come before their children here, because ReadObject records its own line before
        /// it descends. Bind depends on that: a nested part must exist before the lines below look
        /// for its fields.
        /// </summary>
        private readonly List<Entry> entries = [];

        /// <summary>Lines of unknown kinds: what they would have filled stays empty.</summary>
        private readonly List<Entry> strangers = [];
        /// <summary>
        /// Items wait here until every line is bound, since an array can't grow. They keep the
        /// order in which their lines were bound.
        /// </summary>
        private readonly Dictionary<(object Owner, FieldInfo Field), List<object>> lists = [];

        /// <summary>Fields that stay empty for a reason that was told.</summary>
        private readonly HashSet<(object Owner, FieldInfo Field)> excused = [];

        public SceneObject? Read(Node tree)
        {
            if (kinds.Find(tree.Kind) is not { MakesObject: true } kind)
            {
                mistakes.Add(tree.Error($"a template begins with an object, not \"{tree.Kind}\""));
                return null;
            }

            var root = ReadObject(tree, kind, null, null);
            // Strangers are bound too, though they have no components to give: the component
            // fields that they name land in excused, and Check doesn't report them a second time.
            foreach (var entry in entries.Concat(strangers))
                Bind(entry);
            // Must come before Check, which would otherwise find required lists still null.
            foreach (var ((owner, field), items) in lists)
                field.SetValue(owner, ListOf(field.FieldType, items));
            foreach (var entry in entries)
                Connect(entry);
            foreach (var entry in entries)
                Check(entry);
            return root;
        }

        private SceneObject ReadObject(Node line, Kinds.Kind kind, SceneObject? parent, Level? outer)
        {
            // The parent's layer is the default for the "layer" attribute below: under a parent on
            // layer 3, a child without one is on 3 as well. A root starts from 0.
            var obj = new SceneObject(runtime, line.Name, parent, true) { Layer = parent?.Layer ?? 0 };
            var level = new Level(outer);
            Try(line, () =>
            {
                obj.Layer = line.Int("layer", obj.Layer);
                obj.Tag = line.Text("tag");
                obj.SetActive(line.Bool("active", true));
                obj.LocalPose = ReadPose(line);
            });
            // Runs even if the settings above failed, so that mistakes in the kind's own
            // attributes are told in the same run.
            ReadPart(line, kind, obj, level);
            foreach (var child in line.Children)
            {
                switch (kinds.Find(child.Kind))
                {
                    case null:
                        mistakes.Add(child.Error($"there is no kind \"{child.Kind}\""));
                        // The entry carries the level of the surrounding object, as a part's
                        // would, so its "bind" names are searched from there outwards.
                        strangers.Add(new Entry(child, level, obj, [], unknown, false));

                        // Classes alone begin with a capital letter.
                        level.LacksClass |= char.IsUpper(child.Kind[0]);
                        break;
                    case { MakesObject: true } objectKind:
                        ReadObject(child, objectKind, obj, level);
                        break;
                    case var partKind:
                        ReadPart(child, partKind, obj, level);
                        break;
                }
            }

            return obj;
        }

        /// <summary>
        /// Two numbers are enough for flat things: "at" with 4 and 5 gives (4, 5, 0), and "scale"
        /// with 2 and 3 gives (2, 3, 1), which leaves depth unscaled.
        /// </summary>
        private static Pose ReadPose(Node line)
        {
            var place = line.Floats("at");
            var scale = line.Floats("scale");
            return new Pose(
                place.Length == 2 ? new(place[0], place[1], 0) : line.Vector3("at"),
                Turn.FromDegrees(line.Vector3("turn")),
                scale.Length == 2 ? new(scale[0], scale[1], 1) : line.Vector3("scale", System.Numerics.Vector3.One));
        }

        private void ReadPart(Node line, Kinds.Kind kind, SceneObject obj, Level level)
        {
            // New components are told apart by position: with 2 before and 3 after, the third
            // belongs to this line. This relies on GetAll listing them in the order they were
            // added. Those added before a failure are counted too.
            var before = obj.GetAll<Component>().Count();
            var isSound = Try(line, () => kind.Read(obj, line));
            Component[] added = [.. obj.GetAll<Component>().Skip(before)];
            if (kind.IsClass)
                level.Classes.AddRange(added);
            entries.Add(new Entry(line, level, obj, added, kind, isSound));
        }

        private void Bind(Entry entry)
        {
            if (entry.Line["bind"] is not { } names)
                return;
            foreach (var name in names.Split(','))
            {
                // The pattern also tests for null, so a name that wasn't found goes to the else
                // branch. It is passed over in silence when a missing class might have had the
                // field.
                if (FindField(entry, name) is var (owner, field))
                    Fill(entry, owner, field);
                else if (!entry.Level.LacksClass)
                    mistakes.Add(entry.Line.Error($"no class above has a field {name}"));
            }
        }

        /// <summary>An object's own classes come last for its own line: a cell is bound by the window around it.</summary>
        private static (object Owner, FieldInfo Field)? FindField(Entry entry, string name)
        {
            // The nearest level wins over those further out. For the root object there is no outer
            // level, so only the fallback below applies.
            for (var level = entry.Kind.MakesObject ? entry.Level.Outer : entry.Level; level is not null; level = level.Outer)
            {
                if (FindField(level, name) is { } found)
                    return found;
            }

            return FindField(entry.Level, name);
        }

        private static (object Owner, FieldInfo Field)? FindField(Level level, string name)
        {
            // The nested part goes before the classes: below a slot bound as a part, "icon" means
            // the slot's icon even if a class on the same object has one.
            if (level.Part is { } part && Fields.Find(part.GetType(), name) is { } inner)
                return (part, inner);
            foreach (var component in level.Classes)
            {
                if (Fields.Find(component.GetType(), name) is { } field)
                    return (component, field);
            }

            return null;
        }

        private void Fill(Entry entry, object owner, FieldInfo field)
        {
            if (field.IsInitOnly)
            {
                mistakes.Add(entry.Line.Error($"{Fields.NameOf(field)} of {owner.GetType().Name} is read-only"));
                return;
            }

            // For an array or list, each line supplies one element, so the value is matched
            // against the element type.
            var element = Fields.ElementOf(field.FieldType);
            var wanted = element ?? field.FieldType;
            if (ValueFor(entry, wanted) is not { } value)
            {
                // Excused in any case, but told only for a sound line; a failed one has already
                // reported its own mistake.
                excused.Add((owner, field));
                if (entry.IsSound)
                    mistakes.Add(entry.Line.Error($"{Fields.NameOf(field)} of {owner.GetType().Name} takes a {wanted.Name}, which this is not"));
                return;
            }

            CopyPlan.Keep(field);
            if (element is null)
            {
                field.SetValue(owner, value);
                return;
            }

            // Three lines that bind the same array field give three items. A single field, set
            // above, keeps the value of the last line instead.
            if (!lists.TryGetValue((owner, field), out var items))
                lists.Add((owner, field), items = []);
            items.Add(value);
        }

        private static object? ValueFor(Entry entry, Type wanted)
        {
            if (wanted == typeof(SceneObject))
                return entry.Object;
            // A line offers its own components first. Only an object's line may fall back on
            // others of the object, such as those added by part lines below it.
            if (wanted.IsAssignableTo(typeof(Component)) || wanted.IsInterface)
                return Array.Find(entry.Components, wanted.IsInstanceOfType) ??
                    (entry.Kind.MakesObject ? entry.Object.GetAll<Component>().FirstOrDefault(wanted.IsInstanceOfType) : null);
            // A plain class can be filled only from an object's line, and storing the part in the
            // level is what opens its fields to the lines below.
            return entry.Kind.MakesObject ? entry.Level.Part = NestedPart.Make(wanted) : null;
        }

        private static object ListOf(Type type, List<object> items)
        {
            // The element type can't be null, as Fill puts only fields that have one into lists.
            var array = Array.CreateInstance(Fields.ElementOf(type)!, items.Count);
            for (var i = 0; i < items.Count; i++)
                array.SetValue(items[i], i);
            return type.IsArray ? array : Activator.CreateInstance(type, array)!;
        }

        private void Connect(Entry entry)
        {
            foreach (var (key, text) in entry.Line.Attributes)
            {
                // "on.Clicked" names the event Clicked itself, while a plain "on" takes the kind's
                // default, which may be null.
                var raised = key == "on" ? entry.Kind.On : key.StartsWith("on.", StringComparison.Ordinal) ? key[3..] : null;
                if (raised is not null)
                    Connect(entry, raised, text);
                else if (key == "on")
                    mistakes.Add(entry.Line.Error($"a {entry.Line.Kind} has no event for a plain \"on\""));
            }
        }

        private void Connect(Entry entry, string raised, string text)
        {
            var source = Array.Find(entry.Components, c => c.GetType().GetEvent(raised) is not null);
            var info = source?.GetType().GetEvent(raised);
            // Past this check, source and info are known to exist for a sound line. A failed line
            // goes on without them, only so that an unknown operation is still told.
            if (entry.IsSound && (info is null || !WirePlan.CanAnswer(info)))
            {
                mistakes.Add(entry.Line.Error($"a {entry.Line.Kind} has no event {raised}"));
                return;
            }

            // "Open(3)" splits into the operation Open and the constant "3". A bare "Open" has no
            // constant and takes what the event gives.
            var open = text.IndexOf('(');
            var operation = open < 0 ? text : text[..open];
            var constant = open >= 0 && text.EndsWith(')') ? text[(open + 1)..^1] : null;
            if (FindAnswering(entry.Level, operation) is not { } target)
            {
                if (!entry.Level.LacksClass)
                    mistakes.Add(entry.Line.Error($"no class above has an operation {operation}"));
            }
            else if (!entry.IsSound)
                return;
            else if (WirePlan.Find(kinds, source!, info!, target.GetType(), operation, constant) is { } plan)
                entry.Object.Connect(new Wire(plan, source!, target));
            else
                mistakes.Add(entry.Line.Error($"{operation} of {target.GetType().Name} doesn't take {(constant is null ? "what this event gives" : $"\"{constant}\"")}"));
        }

        private static Component? FindAnswering(Level? level, string operation)
        {
            // Unlike the search for fields, this begins at the object's own level even for an
            // object's line, so a button can call a class that sits on it.
            for (; level is not null; level = level.Outer)
            {
                if (level.Classes.Find(c => Operations.Has(c.GetType(), operation)) is { } found)
                    return found;
            }

            return null;
        }

        private void Check(Entry entry)
        {
            // A component's complaints are held back where a class is missing, since that may be
            // their cause.
            foreach (var mistake in entry.Level.LacksClass ? [] : entry.Components.OfType<IChecked>().SelectMany(static c => c.Mistakes))
                mistakes.Add(entry.Line.Error(mistake));
            if (!entry.Kind.IsClass)
            {
                // What follows a mistake in its line was never read.
                if (!entry.IsSound)
                    return;
                // Event keys are left out because Connect has already dealt with them.
                foreach (var key in entry.Line.Unread.Where(static k => k != "on" && !k.StartsWith("on.", StringComparison.Ordinal)))
                    mistakes.Add(entry.Line.Error($"a {entry.Line.Kind} has no \"{key}\""));
                return;
            }

            foreach (var component in entry.Components)
            {
                foreach (var field in Fields.RequiredOf(component.GetType()))
                {
                    // Only null counts as not bound; an empty array or list passes.
                    if (field.GetValue(component) is null && !excused.Contains((component, field)))
                        mistakes.Add(entry.Line.Error($"{Fields.NameOf(field)} of {component.GetType().Name} is not bound"));
                }
            }
        }

        private bool Try(Node line, Action step)
        {
            try
            {
                step();
                return true;
            }
            catch (ContentException mistake)
            {
                mistakes.Add(mistake);
            }
            catch (Exception e) when (e is not (OutOfMemoryException or NullReferenceException))
            {
                // Other exceptions become mistakes of this line, so that reading can go on.
                // Running out of memory and null references pass through to the caller.
                mistakes.Add(line.Error(e.Message));
            }

            return false;
        }
    }
}
