using System.Collections.Immutable;
using System.Globalization;
using Microsoft.CodeAnalysis;

namespace Generator;

/// <summary>Writes what clips call to play the effects that a unit's model brings along.</summary>
[Generator]
public sealed class EffectPlayers : MemberGenerator
{
    protected override ImmutableArray<string> Attributes { get; } = ["Game.ShownAttribute", "Game.LeftAttribute"];

    protected override string Write(GeneratorAttributeSyntaxContext found)
    {
        var verb = found.Attributes[0].AttributeClass!.Name == "ShownAttribute" ? "Show" : "Leave";
        return string.Join("\n    ", found.Attributes.Select(attribute =>
        {
            var name = (string)attribute.ConstructorArguments[0].Value!;
            var seconds = Convert.ToSingle(attribute.ConstructorArguments[1].Value, CultureInfo.InvariantCulture)
                .ToString(CultureInfo.InvariantCulture);
            var isList = ((IFieldSymbol)found.TargetSymbol).Type is IArrayTypeSymbol;
            var type = found.TargetSymbol.ContainingType;
            var modifier = Replaces(type, name) ? " override" : type.IsSealed ? "" : " virtual";
            return $"public{modifier} void {name}({(isList ? "int nID" : "")}) => {verb}({found.TargetSymbol.Name}{(isList ? "[nID]" : "")}, {seconds}f);";
        }));
    }

    private static bool Replaces(INamedTypeSymbol type, string method)
    {
        for (var above = type.BaseType; above is not null; above = above.BaseType)
        {
            if (above.GetMembers(method).Any(static member => member.IsVirtual || member.IsOverride))
                return true;
        }

        return false;
    }
}
