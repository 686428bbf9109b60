/*
 * Generates one public method for each attribute found on a field, which passes the field and a
 * number of seconds to Show or Leave. Initialize sets up the same pipeline for both attributes:
 * PlayerOf writes the line for one attribute, and the lines of a class go to its PartialClass
 * together.
 */
using System.Globalization;
using Microsoft.CodeAnalysis;

namespace Generator;

/// <summary>
/// Writes what clips call to play the effects that a unit's model brings along, for fields with <c>[Shown]</c> and
/// <c>[Left]</c>.
/// </summary>
[Generator]
public sealed class EffectPlayers : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        Write("Shown", "Show");
        Write("Left", "Leave");

        void Write(string attribute, string verb)
        {
            var players = context.SyntaxProvider
                .ForAttributeWithMetadataName($"Game.{attribute}Attribute", static (_, _) => true, (field, _) => field.Attributes
                    .Select(a => (Owner: PartialClass.Of(field.TargetSymbol.ContainingType), Text: PlayerOf((IFieldSymbol)field.TargetSymbol, a, verb)))
                    .ToArray())
                .SelectMany(static (found, _) => found);
            context.RegisterSourceOutput(players.Collect(), (output, all) =>
            {
                foreach (var owner in all.GroupBy(static player => player.Owner))
                    owner.Key.Add(output, attribute, owner.Select(static player => player.Text));
            });
        }
    }

    private static string PlayerOf(IFieldSymbol field, AttributeData attribute, string verb)
    {
        var name = (string)attribute.ConstructorArguments[0].Value!;
        // The number becomes source code, so a culture that writes 0,5 would break the generated
        // call.
        var seconds = ((float)attribute.ConstructorArguments[1].Value!).ToString(CultureInfo.InvariantCulture);
        // An array field gives a method that picks one element, as in Hit(int nID) =>
        // Show(hits[nID], 0.5f).
        var (parameter, index) = field.Type is IArrayTypeSymbol ? ("int nID", "[nID]") : ("", "");
        // A virtual or overridden member of that name in a base class must be overridden, or the
        // new method would only hide it.
        var isOverride = field.ContainingType.BaseType.AndBases().Any(t => t.GetMembers(name).Any(static m => m.IsVirtual || m.IsOverride));
        var modifier = isOverride ? "override " : field.ContainingType.IsSealed ? "" : "virtual ";
        return $"    public {modifier}void {name}({parameter}) => {verb}({field.Name}{index}, {seconds}f);";
    }
}
