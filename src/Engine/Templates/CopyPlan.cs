/*
 * Copies parts by expression trees built from the fields of their class. Of caches one plan for
 * each class; Make creates an empty part, Fill then carries the kept fields over, and nested parts
 * go through the same two steps inside CopyOf. References between scene parts are led to the new
 * tree through their Copy, so the whole tree must be made before the first Fill. Renew does the
 * reverse of Fill: it resets fields that are not kept. Keep changes which fields count and drops
 * the plans this makes outdated.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;

namespace Engine;

/// <summary>How the components and nested parts of one class are copied: worked out once, and plain code where it happens often.</summary>
internal sealed class CopyPlan
{
    private const BindingFlags WithoutParameters = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private static readonly ConcurrentDictionary<Type, CopyPlan> known = new();
    private static readonly HashSet<FieldInfo> filledByTemplates = [];
    private static readonly Lock planning = new();

    private readonly Type type;
    private readonly Steps fill;
    private readonly ConcurrentDictionary<Type, Steps> renewals = new();

    private CopyPlan(Type type)
    {
        this.type = type;
        if (type.GetConstructor(WithoutParameters, []) is null)
            throw new InvalidOperationException($"{type.Name} cannot be copied: it has no constructor without parameters.");
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var steps = new List<Expression>();
        foreach (var field in Fields.All(type).Where(IsKept))
        {
            // The parameters are plain objects so that one delegate type serves every class. The
            // cast goes to the declaring class, which also reaches private fields of base classes.
            var value = Expression.Field(Expression.Convert(from, field.DeclaringType!), field);
            var target = Expression.Field(Expression.Convert(to, field.DeclaringType!), field);
            // Without a step, the new part keeps what its constructor put into the field.
            if (Copied(field, value, target) is { } step)
                steps.Add(step);
        }

        fill = new Steps(steps, from, to);
    }

    public static CopyPlan Of(Type type)
    {
        if (known.TryGetValue(type, out var plan))
            return plan;
        // Planning reads the set that Keep changes, so both hold this lock. A second thread that
        // waited here finds the first one's plan.
        lock (planning)
            return known.GetOrAdd(type, static t => new CopyPlan(t));
    }

    /// <summary>Makes copies keep a field because a template filled it.</summary>
    public static void Keep(FieldInfo field)
    {
        lock (planning)
        {
            // A field that was already known needs no more work: plans made since then include it.
            if (!filledByTemplates.Add(field))
                return;
            // A field of a base class is also part of the plans of the classes derived from it, so
            // those go too. Of builds them again when asked.
            foreach (var type in known.Keys.Where(t => t.IsAssignableTo(field.DeclaringType)))
                known.TryRemove(type, out _);
        }
    }

    public object Make()
    {
        try
        {
            return Activator.CreateInstance(type, nonPublic: true)!;
        }
        catch (TargetInvocationException e)
        {
            // Activator wraps what a constructor throws. This throws the inner exception with its
            // own stack trace; the next line is never reached and only satisfies the compiler.
            ExceptionDispatchInfo.Throw(e.InnerException!);
            throw;
        }
    }

    /// <summary>Fills a new part with what it shares with the original, once all parts of the tree were made.</summary>
    public void Fill(object from, object to) => fill.Run(from, to);

    /// <summary>Gives a part the memory of a new one, as far as classes below another one hold it.</summary>
    public void Renew(object part, Type above) => renewals.GetOrAdd(above, MakeRenewal).Run(Make(), part);

    private Steps MakeRenewal(Type above)
    {
        // Here "from" is a freshly made part that is thrown away afterwards, so its values are
        // handed over without copying. Fields of "above" itself and its bases stay, as do
        // delegates, so callbacks survive.
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var steps = Fields.All(type)
            .Where(f => f.DeclaringType!.IsSubclassOf(above) && !f.IsInitOnly && !IsKept(f) && !f.FieldType.IsAssignableTo(typeof(Delegate)))
            .Select(f => (Expression)Expression.Assign(
                Expression.Field(Expression.Convert(to, f.DeclaringType!), f), Expression.Field(Expression.Convert(from, f.DeclaringType!), f)));
        return new Steps(steps, from, to);
    }

    /// <summary>
    /// The order decides: a template or the attribute wins even for a read-only field, then
    /// read-only fields drop out, then public ones are kept. A private field counts only behind a
    /// public property of the same type.
    /// </summary>
    private static bool IsKept(FieldInfo field)
    {
        if (filledByTemplates.Contains(field) || field.IsDefined(typeof(KeptAttribute)))
            return true;
        if (field.IsInitOnly)
            return false;
        if (field.IsPublic)
            return true;
        var property = field.DeclaringType!.GetProperty(
            Fields.NameOf(field),
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly | BindingFlags.IgnoreCase);
        // GetSetMethod finds public setters only. AudioSource.PlayCount has a private one, so a
        // copy starts at 0 unless a template filled the field.
        return property?.GetSetMethod() is not null && property.PropertyType == field.FieldType;
    }

    private static Expression? Copied(FieldInfo field, Expression value, Expression target)
    {
        var type = field.FieldType;
        if (field.IsInitOnly)
        {
            // A list that is made by the constructor gets the same contents.
            return Fields.ElementOf(type) is { } content && !type.IsArray
                ? Expression.Call(typeof(CopyPlan), nameof(Refill), [content], value, target)
                : null;
        }

        if (Fields.ElementOf(type) is { } element)
        {
            // A list of things that can't be copied is left out as a whole, not copied with gaps.
            if (!IsCopyable(element))
                return null;
            var copy = type.IsArray ? nameof(CopyArray) : nameof(CopyList);
            return Expression.Assign(target, Expression.Call(typeof(CopyPlan), copy, [element], value));
        }

        if (!IsCopyable(type))
            return null;
        // Assignment already copies values, and strings can't change. For other classes CopyOf
        // decides at run time whether to redirect, copy or share.
        return type.IsValueType || type == typeof(string)
            ? Expression.Assign(target, value)
            : Expression.Assign(target, Expression.Call(typeof(CopyPlan), nameof(CopyOf), [type], value));
    }

    /// <summary>
    /// Values, texts, parts of the scene and what the engine shares, such as pictures. What else a class holds is
    /// its own affair at run time.
    /// </summary>
    private static bool IsCopyable(Type type) =>
        type.IsValueType ? !IsWithReferences(type)
        : type == typeof(string) || type.IsAssignableTo(typeof(Component)) || NestedPart.Is(type) ||
          type.Assembly == typeof(CopyPlan).Assembly && !type.IsAssignableTo(typeof(IDisposable)) &&
          !type.IsAssignableTo(typeof(Delegate)) && !type.IsAssignableTo(typeof(Wait)) && type != typeof(Repetition);

    /// <summary>
    /// A struct is copied only if no reference hides in it: (int, int) is, (int, string) is not.
    /// The check is generic, so it is called by reflection for a type known only at run time.
    /// </summary>
    private static bool IsWithReferences(Type type) =>
        !type.IsPrimitive && !type.IsEnum && (bool)typeof(RuntimeHelpers)
            .GetMethod(nameof(RuntimeHelpers.IsReferenceOrContainsReferences))!.MakeGenericMethod(type).Invoke(null, null)!;

    /// <summary>
    /// A scene part with a Copy is replaced by it; one without lies outside the copied tree and
    /// stays shared. Nested parts are copied in depth, and other objects are shared.
    /// </summary>
    private static T? CopyOf<T>(T? original) where T : class
    {
        switch (original)
        {
            case null:
                return null;
            case SceneObject { Copy: { } copy }:
                return (T)(object)copy;
            case Component { Copy: { } copy }:
                return (T)(object)copy;
            case SceneObject or Component or string:
                return original;
        }

        if (!NestedPart.Is(original.GetType()))
            return original;
        // Goes by the object's own class, not the field's, so a derived part keeps its class and
        // its additional fields.
        var plan = Of(original.GetType());
        var part = plan.Make();
        plan.Fill(original, part);
        return (T)part;
    }

    private static T[]? CopyArray<T>(T[]? original)
    {
        if (original is null)
            return null;
        // An empty array has nothing to change, so both parts can hold the same one.
        if (original.Length == 0)
            return original;
        // The clone is complete for values; for classes it still holds the original's items, which
        // are then exchanged one by one.
        var copy = (T[])original.Clone();
        if (!typeof(T).IsValueType)
        {
            for (var i = 0; i < copy.Length; i++)
                copy[i] = (T)CopyOf<object>(copy[i])!;
        }

        return copy;
    }

    private static List<T>? CopyList<T>(List<T>? original)
    {
        if (original is null)
            return null;
        var copy = new List<T>(original.Count);
        Refill(original, copy);
        return copy;
    }

    private static void Refill<T>(List<T> from, List<T> to)
    {
        // The constructor may have put items in already: with two from there and three in the
        // original, the copy must end with three, not five.
        to.Clear();
        foreach (var item in from)
            to.Add(typeof(T).IsValueType ? item : (T)CopyOf<object>(item)!);
    }

    /// <summary>What is done to one part after the look of another.</summary>
    private sealed class Steps(IEnumerable<Expression> steps, ParameterExpression from, ParameterExpression to)
    {
        // Most classes are copied a few times only. To translate the steps would take longer than all of that.
        private const int UsesBeforeTranslation = 30;

        /// <summary>
        /// The empty expression at the end lets the block return nothing, whatever the steps are
        /// and even if there are none.
        /// </summary>
        private readonly Expression<Action<object, object>> text =
            Expression.Lambda<Action<object, object>>(Expression.Block([.. steps, Expression.Empty()]), from, to);

        private Action<object, object>? run;
        private int uses;

        public void Run(object original, object part)
        {
            // The first run only prepares interpretation and isn't counted. Run 2 counts as 1, so
            // run 31 reaches 30 and compiles to real code, once, as later counts no longer match.
            if (run is null || Interlocked.Increment(ref uses) == UsesBeforeTranslation)
                run = text.Compile(preferInterpretation: run is null);
            run(original, part);
        }
    }
}
