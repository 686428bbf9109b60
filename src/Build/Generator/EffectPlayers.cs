using System.Globalization;
using Microsoft.CodeAnalysis;

namespace Generator;

/// <summary>Writes what clips call to play the effects that a unit's model brings along.</summary>
[Generator]
public sealed class EffectPlayers : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        foreach (var verb in new[] { "Show", "Leave" })
        {
            var attribute = verb == "Show" ? "Shown" : "Left";
            var players = context.SyntaxProvider.ForAttributeWithMetadataName(
                $"Game.{attribute}Attribute", static (_, _) => true,
                (found, _) => (Owner: PartialClass.Of(found.TargetSymbol.ContainingType), Text: Write((IFieldSymbol)found.TargetSymbol, verb, found.Attributes)));
            context.RegisterSourceOutput(players.Collect(), (output, all) =>
            {
                foreach (var owner in all.GroupBy(static player => player.Owner))
                    owner.Key.Add(output, attribute, owner.Select(static player => player.Text));
            });
        }
    }

    private static string Write(IFieldSymbol field, string verb, IEnumerable<AttributeData> attributes) => string.Join("\n", attributes.Select(attribute =>
    {
        var name = (string)attribute.ConstructorArguments[0].Value!;
        var seconds = Convert.ToSingle(attribute.ConstructorArguments[1].Value, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture);
        var isList = field.Type is IArrayTypeSymbol;
        var modifier = Replaces(field.ContainingType, name) ? " override" : field.ContainingType.IsSealed ? "" : " virtual";
        return $"    public{modifier} void {name}({(isList ? "int nID" : "")}) => {verb}({field.Name}{(isList ? "[nID]" : "")}, {seconds}f);";
    }));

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
