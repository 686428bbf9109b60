/*
 * Generates methods that add handlers to events and give a scope the action that removes them
 * again. Read runs for each attribute, finds the event through the semantic model, checks the
 * method's parameters and returns a Handler, which carries either what Write needs or a Mistake.
 * Initialize then reports the mistakes and groups the rest by class and header, so that a class
 * gets one Listen for the scope it is passed and a further method for each scope named by While.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Generator;

/// <summary>Writes <c>Listen</c>, which subscribes all methods of a class that are marked with <c>[Hears]</c> until a scope ends.</summary>
[Generator]
public sealed class HearsGenerator : IIncrementalGenerator
{
    private const string Attribute = "Game.HearsAttribute";
    private const string Client = "ClientCore.Client";
    private const string Session = "global::Game.GameUpdate.Instance.Client";
    private const string Listen = "Listen";

    private static readonly DiagnosticDescriptor mistake = new("HEARS", "[Hears]", "{0}", "Game", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var handlers = context.SyntaxProvider
            .ForAttributeWithMetadataName(Attribute, static (_, _) => true, static (method, _) => method.Attributes.Select(a => Read(method, a)).ToArray())
            .SelectMany(static (found, _) => found);
        context.RegisterSourceOutput(handlers.Collect(), static (context, all) =>
        {
            foreach (var handler in all.Where(static h => h.Mistake is not null))
                context.ReportDiagnostic(handler.Mistake!);
            foreach (var owner in all.Where(static h => h.Mistake is null).GroupBy(static h => h.Owner))
                owner.Key.Add(context, "Hears", owner.GroupBy(static h => h.Header).SelectMany(Write));
        });
    }

    private static IEnumerable<string> Write(IGrouping<string, Handler> handlers)
    {
        yield return $"    {handlers.Key}\n    {{";
        // A method for a While scope takes no parameter, so it reads the scope into a local of the
        // same name, and the lines below fit both kinds.
        if (handlers.First().Scope is { } own)
            yield return $"        var scope = {own};";
        if (handlers.Key.Contains("override"))
            yield return $"        base.{Listen}(scope);";
        // Handlers of one source share a block, so its expression is evaluated once for all of
        // them.
        foreach (var (source, number) in handlers.GroupBy(static h => (h.Source, h.IsStatic)).Select(static (s, i) => (s, i)))
        {
            var name = source.Key.IsStatic ? source.Key.Source : $"source{number}";
            // An instance is kept in a local, so that the handlers are later removed from the very
            // object they were added to, even if the expression yields another by then. A source
            // that is null is passed over. A static source is a type and needs only a bare block.
            yield return source.Key.IsStatic ? "        {" : $"        if ({source.Key.Source} is {{ }} {name})\n        {{";
            foreach (var handler in source)
                yield return $"            {name}.{handler.Event} += {handler.Method};";
            yield return "            scope.Add(() =>\n            {";
            foreach (var handler in source)
                yield return $"                {name}.{handler.Event} -= {handler.Method};";
            yield return "            });\n        }";
        }

        yield return "    }";
    }

    private static Handler Read(GeneratorAttributeSyntaxContext context, AttributeData attribute)
    {
        var method = (IMethodSymbol)context.TargetSymbol;
        var owner = method.ContainingType;
        // The generator does not see the Listen it writes for a base class, so a [Hears] on a
        // method there counts as much as a virtual Listen.
        var modifier = IsListening(owner) ? "override " : owner.IsSealed ? "" : "virtual ";
        var scope = attribute.NamedArguments.FirstOrDefault(static a => a.Key == "While").Value.Value as string;
        // While = "fight" gives the header "private void ListenFight()". Handlers with equal
        // headers end up in one method.
        var handler = new Handler(
            PartialClass.Of(owner),
            scope is null ? $"internal {modifier}void {Listen}(global::Engine.Scope scope)" : $"private void {Listen}{Capital(scope)}()",
            method.Name,
            scope);
        // The value of a nameof is only its last name, so the path to the event has to be read
        // from the syntax.
        var syntax = (AttributeSyntax)attribute.ApplicationSyntaxReference!.GetSyntax();
        IEventSymbol? heard;
        // Arguments such as While = … have a NameEquals and do not name the event. Without any
        // other argument the method's own name decides: onGetCards hears OnGetCards of the client.
        if (syntax.ArgumentList?.Arguments.FirstOrDefault(static a => a.NameEquals is null) is not { } named)
        {
            var name = Capital(method.Name);
            heard = context.SemanticModel.Compilation.GetTypeByMetadataName(Client)?.GetMembers(name).OfType<IEventSymbol>().FirstOrDefault();
            if (heard is null)
                return Wrong($"The client has no event {name}. Name the one that {method.Name} hears: [Hears(nameof(Client.OnSomething))].");
            handler = handler with { Source = Session };
        }
        else
        {
            // The event must be a member access within a call, as in nameof(A.B); a bare name
            // leaves this null and is reported.
            var place = (named.Expression as InvocationExpressionSyntax)?.ArgumentList.Arguments.FirstOrDefault()?.Expression as MemberAccessExpressionSyntax;
            heard = place is null ? null : SymbolOf(place) as IEventSymbol;
            if (heard is null)
                return Wrong("Name an event as one reaches it from here: [Hears(nameof(ClientData.CardsData.OnGetCards))].");
            if (heard.ContainingType.ToDisplayString() == Client)
                handler = handler with { Source = Session };
            else if (heard.IsStatic || SymbolOf(place!.Expression) is not ITypeSymbol)
                handler = handler with { Source = Write(place!.Expression), IsStatic = heard.IsStatic };
            else
                return Wrong($"Say whose {heard.Name} is meant, as in [Hears(nameof(ClientData.CardsData.OnGetCards))]; {place.Expression} is only a type.");
        }

        var told = ((INamedTypeSymbol)heard.Type).DelegateInvokeMethod!.Parameters;
        // The counts are compared first because Zip stops at the shorter list and would let a
        // missing parameter pass.
        return method.Parameters.Length == told.Length && method.Parameters.Zip(told, Fits).All(static f => f)
            ? handler with { Event = heard.Name }
            : Wrong($"{heard.Name} tells ({string.Join(", ", told.Select(static p => p.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat)))}): {method.Name} must take just that.");

        Handler Wrong(string text) => handler with { Mistake = Diagnostic.Create(mistake, syntax.GetLocation(), text) };

        // Follows what C# allows when a method becomes a delegate: a string may be taken as
        // object, but an int may not, as that would box it.
        bool Fits(IParameterSymbol taken, IParameterSymbol given) =>
            taken.RefKind == given.RefKind && context.SemanticModel.Compilation.ClassifyConversion(given.Type, taken.Type) is { IsIdentity: true } or { IsReference: true, IsImplicit: true };

        // An expression that does not bind to just one symbol still offers candidates, of which
        // the first is taken.
        ISymbol? SymbolOf(ExpressionSyntax expression) =>
            context.SemanticModel.GetSymbolInfo(expression) is var info && info.Symbol is { } symbol ? symbol : info.CandidateSymbols.FirstOrDefault();

        // Names are written in full because the generated code can't count on the usings of this
        // source. Instance members are followed back to the static member or type they start from;
        // a bare instance name stays as it is.
        string Write(ExpressionSyntax expression) => SymbolOf(expression) switch
        {
            ITypeSymbol type => type.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat),
            { IsStatic: true } member => $"{member.ContainingType.ToDisplayString(SymbolDisplayFormat.FullyQualifiedFormat)}.{member.Name}",
            { } member when expression is MemberAccessExpressionSyntax access => $"{Write(access.Expression)}.{member.Name}",
            _ => expression.ToString(),
        };
    }

    private static string Capital(string name) => char.ToUpperInvariant(name[0]) + name.Substring(1);

    /// <summary>Whether a base class subscribes something already.</summary>
    private static bool IsListening(INamedTypeSymbol type) => type.BaseType.AndBases().SelectMany(static t => t.GetMembers())
        .Any(static m => m is { Name: Listen, IsVirtual: true } || m.GetAttributes().Any(static a => a.AttributeClass?.ToDisplayString() == Attribute));

    /// <summary>
    /// When Mistake is set, Source and Event may still be empty, so such a handler must not reach
    /// Write.
    /// </summary>
    private sealed record Handler(PartialClass Owner, string Header, string Method, string? Scope)
    {
        public string Source { get; init; } = "";
        public bool IsStatic { get; init; }
        public string Event { get; init; } = "";
        public Diagnostic? Mistake { get; init; }
    }
}
