using System.Globalization;
using System.Text.RegularExpressions;

namespace ClientCore;

/// <summary>Tells the numbers of a skill's row in its texts, and what the next level adds to them.</summary>
/// <remarks>
/// A text names the column, <c>{effectTime}</c>. A <c>%</c> at the end makes a share of the number, and steps before it are
/// taken from left to right: <c>{effectNumber-10000%}</c>.
/// </remarks>
public static partial class SkillNumbers
{
    /// <summary>Stands between a number and what it is on the next level.</summary>
    public const char Becomes = '→';

    /// <summary>The columns that a text names, in their order.</summary>
    public static IEnumerable<string> Named(string text) => Number().Matches(text).Select(static m => m.Groups["column"].Value);

    /// <summary>The skill with its numbers in its texts. Where the table says nothing else, they end with the next level.</summary>
    internal static SkillTemplate Tell(SkillTemplate skill)
    {
        var told = skill with
        {
            Description = Fill(skill.Description, skill),
            HurtDesc0 = Fill(skill.HurtDesc0, skill),
            CurrentHurtValue = Fill(skill.CurrentHurtValue, skill),
            HurtDesc1 = Fill(skill.HurtDesc1, skill),
            GrowingText = Grow(skill),
        };
        return skill.NextHurtValue.Length == 0 && GainsOf(skill) is { Length: > 0 } gains
            ? told with { HurtDesc2 = gains[0] == '-' || gains.Contains(Becomes) ? " Next level: " : " Next level: +", NextHurtValue = gains, HurtDesc3 = "." }
            : told;
    }

    /// <summary>What the next level adds. Numbers that grow differently are told with what they become, so that one sees which is which.</summary>
    private static string GainsOf(SkillTemplate skill)
    {
        var next = skill with { Level = skill.Level + 1 };
        var growing = Number().Matches(skill.Text).Where(m => Grows(m, skill)).DistinctBy(static m => m.Value).ToList();
        var gains = growing.Select(m => Write(ValueOf(m, next) - ValueOf(m, skill), m, "0.##")).ToList();
        return gains.Distinct().Count() > 1
            ? string.Join(", ", growing.Select(m => WriteBoth(m, skill, next)))
            : gains.Count > 1 ? $"{gains[0]} each" : string.Concat(gains);
    }

    /// <summary>Those sentences of its texts that the next level changes, with what their numbers become. What is there by now needs no "From level 5 on".</summary>
    private static string Grow(SkillTemplate skill)
    {
        var next = skill with { Level = skill.Level + 1 };
        var text = string.Join(' ', SentenceEnd().Split(skill.Text).Where(sentence => Number().Matches(sentence).Any(m => Grows(m, skill))));
        if (skill.Level >= skill.GrownAt)
            text = Later().Replace(text, static m => m.Groups["first"].Value.ToUpperInvariant());
        return Fill(Number().Replace(text, m => Grows(m, skill) ? WriteBoth(m, skill, next) : m.Value), skill).Trim();
    }

    private static bool Grows(Match number, SkillTemplate skill) => skill.Growth.ContainsKey(number.Groups["column"].Value);

    private static string WriteBoth(Match number, SkillTemplate now, SkillTemplate next) =>
        $"{Write(ValueOf(number, now), number, "0.##")}\u00a0{Becomes}\u00a0{Write(ValueOf(number, next), number, "0.##")}";

    private static string Fill(string text, SkillTemplate skill) => Number().Replace(text, m => Write(ValueOf(m, skill), m, "0.##"))
        .Replace(" 1 seconds", " a second", StringComparison.Ordinal);

    private static string Write(double value, Match number, string format) =>
        value.ToString(format, CultureInfo.InvariantCulture) + number.Groups["share"].Value;

    private static double ValueOf(Match number, SkillTemplate skill)
    {
        var column = number.Groups["column"].Value;
        var value = skill.NumberOf(column);
        foreach (Capture step in number.Groups["step"].Captures)
        {
            var by = double.Parse(step.ValueSpan[1..], CultureInfo.InvariantCulture);
            value = step.ValueSpan[0] switch { '*' => value * by, '-' => value - by, _ => value + by };
        }

        // The parameter is a factor, all other shares count ten thousandths.
        return number.Groups["share"].Length == 0 ? value : column == "param" ? value * 100 : value / 100;
    }

    [GeneratedRegex(@"(?<=\.)\s+")]
    private static partial Regex SentenceEnd();

    [GeneratedRegex(@"From level \{grownAt\} on, (?<first>.)")]
    private static partial Regex Later();

    [GeneratedRegex(@"\{(?<column>\w+)(?<step>[-+*][\d.]+)*(?<share>%?)\}")]
    private static partial Regex Number();
}
