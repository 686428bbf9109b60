/*
 * Reports an error for each readonly instance field of a collection type in classes that derive
 * from Game.HeroKit, directly or not. The action runs once for each named type and looks only at
 * the members that type declares itself, so inherited fields are reported at their own class.
 */
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generator;

/// <summary>
/// Refuses read-only collections in kits: a fight begins with new private fields, but what can't be written stays as the
/// last one left it.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class KitMemory : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor mistake = new("KITMEMORY", "What a kit remembers",
        "{0} outlives the fight. Let it be written, {1}, or make it static when it never changes.", "Game", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [mistake];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSymbolAction(static kit =>
        {
            var type = (INamedTypeSymbol)kit.Symbol;
            if (!type.BaseType.AndBases().Any(static t => t.ToDisplayString() == "Game.HeroKit"))
                return;
            foreach (var field in type.GetMembers().OfType<IFieldSymbol>().Where(static f => f is { IsReadOnly: true, IsStatic: false } && IsCollection(f.Type)))
            {
                // A property with only a getter has a hidden readonly field. Its AssociatedSymbol
                // is the property, which gives the name and place that stand in the source.
                var written = field.AssociatedSymbol ?? field;
                kit.ReportDiagnostic(Diagnostic.Create(mistake, written.Locations[0], written.Name,
                    written is IPropertySymbol ? "with a private set" : "without readonly"));
            }
        }, SymbolKind.NamedType);
    }

    /// <summary>
    /// Both interfaces are needed: HashSet has only the generic one, Queue only the other.
    /// </summary>
    private static bool IsCollection(ITypeSymbol type) => type.AllInterfaces.Any(static i =>
        i.OriginalDefinition.SpecialType == SpecialType.System_Collections_Generic_ICollection_T || i.ToDisplayString() == "System.Collections.ICollection");
}
