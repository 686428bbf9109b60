/*
 * Turns text into numbers, vectors, calls and package paths. The bracketed forms go through
 * InBrackets, which hands what is inside to toFloat, so all lists are split at commas in the same
 * way. Numbers are read with the invariant culture, so "1.5" means the same on every machine. A
 * malformed number throws to the caller, whereas ParseFunctionToken answers false to a malformed
 * call.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using Engine;

namespace Game;

public static partial class Utils
{
    private const string BuiltResources = "Assets/BuildRes";
    private const string StreamedResources = "Assets/StreamingAssets";
    private const string TemplateExtension = ".txt";

    /// <summary>
    /// Only null gives null: an empty string throws, since Split still yields one empty piece.
    /// </summary>
    [return: NotNullIfNotNull(nameof(str))]
    public static int[]? toInt(string? str) =>
        str is null ? null : [.. str.Split(',').Select(static s => int.Parse(s, CultureInfo.InvariantCulture))];

    [return: NotNullIfNotNull(nameof(str))]
    public static float[]? toFloat(string? str) => str is null ? null : [.. str.Split(',').Select(Float)];

    /// <summary>Reads "(1, 2, 3)".</summary>
    public static Vector3 VectorParse(string str)
    {
        // Fewer than three numbers throw at the missing index; further ones are ignored.
        var parts = InBrackets(str);
        return new Vector3(parts[0], parts[1], parts[2]);
    }

    /// <summary>Reads "(0, 0, 0, 1)", with w at the end.</summary>
    public static Quaternion QuaternionParse(string str)
    {
        var parts = InBrackets(str);
        return new Quaternion(parts[0], parts[1], parts[2], parts[3]);
    }

    /// <summary>Reads a call such as "Move(1,2)".</summary>
    /// <param name="parameters">Stays as it is when there are none.</param>
    public static bool ParseFunctionToken(string token, ref string functionName, ref string[] parameters)
    {
        token = token.Trim(' ');
        var open = token.IndexOf('(');
        if (open <= 0)
            return false;
        functionName = token[..open];
        var close = token.LastIndexOf(')');
        // Without a closing bracket close is -1; functionName has already been overwritten by
        // then.
        if (close < open)
            return false;
        // "Move()" has open 4 and close 5, so nothing is split; "Move(1, 2)" gives "1" and " 2",
        // untrimmed.
        if (close > open + 1)
            parameters = token[(open + 1)..close].Split(',');
        return true;
    }

    /// <summary>The name without the number at its end.</summary>
    public static string Prefex(string name) => name.TrimEnd(['0', '1', '2', '3', '4', '5', '6', '7', '8', '9']);

    /// <summary>Where the packages hold what lies at that place of the project.</summary>
    public static string ConvertAssetPathToStreamPath(string path)
    {
        if (path.StartsWith(BuiltResources, StringComparison.Ordinal))
        {
            // The slash after the prefix stays: "Assets/BuildRes/UI/a.txt" becomes "/UI/a" with
            // the package extension.
            path = path[BuiltResources.Length..];
            return path.EndsWith(TemplateExtension, StringComparison.Ordinal) ? Path.ChangeExtension(path, Packages.Extension) : path;
        }

        return path.StartsWith(StreamedResources, StringComparison.Ordinal) ? path[StreamedResources.Length..] : path;
    }

    public static string getPathOfSkillIcon(string iconName) => $"Texture/Icon/Skill/{iconName}{Packages.Extension}";

    /// <summary>
    /// Cuts the first and last character whatever they are, so the brackets must be there.
    /// </summary>
    private static float[] InBrackets(string str) => toFloat(str[1..^1].Replace(" ", ""));

    private static float Float(string str) => float.Parse(str, CultureInfo.InvariantCulture);
}
