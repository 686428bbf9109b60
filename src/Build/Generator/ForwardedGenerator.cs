using Microsoft.CodeAnalysis;

namespace Generator;

/// <summary>Lets a class show the public fields of another, mostly one inside it, marked with <c>[Forwarded]</c>, as properties of its own.</summary>
[Generator]
public sealed class ForwardedGenerator : IIncrementalGenerator
{
    private static readonly SymbolDisplayFormat typeFormat =
        SymbolDisplayFormat.FullyQualifiedFormat.AddMiscellaneousOptions(SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var values = context.SyntaxProvider.ForAttributeWithMetadataName("Game.ForwardedAttribute", static (_, _) => true, static (found, _) => Read(found));
        context.RegisterSourceOutput(values, static (context, v) => v.Owner.Add(context, v.Name, v.Properties.Split('\n')));
    }

    private static (PartialClass Owner, string Name, string Properties) Read(GeneratorAttributeSyntaxContext context)
    {
        var values = (INamedTypeSymbol)context.TargetSymbol;
        var argument = context.Attributes[0].ConstructorArguments[0].Value;
        var owner = argument as INamedTypeSymbol ?? values.ContainingType;
        var named = argument as string;
        var place = named ?? $"global::Game.Visit.Single<{values.Name}>()";
        var isStatic = named is null || owner.GetMembers(named).Any(static m => m.IsStatic);

        // Whoever opens a window says all that it needs to know at once; only the window itself remembers something else.
        var set = !values.AndBases().Any(static t => t.Name == "WindowArguments") ? "set" : owner.IsSealed ? "private set" : "protected set";
        var properties = values.GetMembers().OfType<IFieldSymbol>().Where(static f => f.DeclaredAccessibility == Accessibility.Public)
            .Select(f => $"    /// <inheritdoc cref=\"{values.Name}.{f.Name}\"/>\n    {Write(f, place, isStatic, set)}");
        return (PartialClass.Of(owner), values.Name, string.Join("\n", properties));
    }

    /// <summary>Those of an object are handed out by reference, as a battle reads them all the time, and vectors change in place.</summary>
    private static string Write(IFieldSymbol field, string place, bool isStatic, string set) =>
        (isStatic, field.IsReadOnly, $"{field.Type.ToDisplayString(typeFormat)} {field.Name}") switch
        {
            (true, true, var name) => $"public static {name} => {place}.{field.Name};",
            (true, false, var name) when IsOfScene(field.Type) =>
                $"public static {name} {{ get => {place}.{field.Name} is {{ IsDestroyed: false }} there ? there : null; {set} => {place}.{field.Name} = value; }}",
            (true, false, var name) when IsOwned(field.Type) => $"public static {name} {{ get => global::Game.Owned.Now({place}.{field.Name}); {set} => {place}.{field.Name} = value; }}",
            (true, false, var name) => $"public static {name} {{ get => {place}.{field.Name}; {set} => {place}.{field.Name} = value; }}",
            (false, true, var name) => $"public {name} => {place}.{field.Name};",
            (false, false, var name) => $"public ref {name} => ref {place}.{field.Name};",
        };

    /// <summary>Heroes and things are known anew whenever the server tells of them.</summary>
    private static bool IsOwned(ITypeSymbol type) => type is { Name: "Card" or "Item", ContainingNamespace.Name: "ClientCore", ContainingType: null };

    /// <summary>Whether a value may be destroyed while it stands there.</summary>
    private static bool IsOfScene(ITypeSymbol type) =>
        type.AndBases().Any(static t => t is { Name: "SceneObject" or "Component", ContainingNamespace.Name: "Engine" });
}
