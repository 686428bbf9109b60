/*
 * Converts attribute text to a boxed value of the type that a field or parameter asks for. Parse
 * tries the type's shapes in turn; nullable types, arrays and lists lead back into it with their
 * inner type. What the cases before it don't cover goes to the readers registered in Kinds, then
 * to the primitive types. A text that doesn't fit ends in a FormatException whose message is
 * worded as the tail of a sentence.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>Turns the text of an attribute into what a field or parameter takes.</summary>
internal static class FieldText
{
    /// <exception cref="FormatException">The text doesn't fit; the message goes on after "… is "x", ".</exception>
    public static object? Parse(Kinds kinds, Runtime runtime, Type type, string text)
    {
        // Reflection accepts a boxed inner value for a nullable field, so "5" for an int? simply
        // gives a boxed 5.
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return text == "none" ? null : Parse(kinds, runtime, inner, text);
        if (type.IsArray && type.GetElementType() is { } element)
            return ParseList(kinds, runtime, element, text);
        // ParseList returns the static type Array, so the array is passed as the one constructor
        // argument and isn't spread over several.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return Activator.CreateInstance(type, ParseList(kinds, runtime, type.GetGenericArguments()[0], text));
        if (type.IsEnum)
            return Enum.TryParse(type, text, out var value) ? value : throw new FormatException($"not one of {string.Join(", ", Enum.GetNames(type))}");
        if (type == typeof(string))
            return text;
        if (type == typeof(bool))
            return text is "yes" or "no" ? text == "yes" : throw new FormatException("not yes or no");
        if (type == typeof(Vector2) && ParseFloats(text) is [var x2, var y2])
            return new Vector2(x2, y2);
        if (type == typeof(Vector3) && ParseFloats(text) is [var x3, var y3, var z3])
            return new Vector3(x3, y3, z3);
        if (type == typeof(Color))
            return Color.TryParse(text, out var color) ? color : throw new FormatException("not a colour");
        if (kinds.ValueOf(type) is { } read)
            return read(text, runtime) ?? throw new FormatException($"which names no {type.Name}");
        if (type.IsPrimitive)
        {
            try
            {
                return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
            }
            catch (OverflowException)
            {
                // A byte given "300" ends here; an int given "1.5" ends in the case below.
                throw new FormatException("too large or too small");
            }
            catch (FormatException)
            {
                throw new FormatException(type == typeof(float) || type == typeof(double) ? "not a number" : "not a whole number");
            }
        }

        throw new FormatException($"but {type.Name} is not written as text");
    }

    private static Array ParseList(Kinds kinds, Runtime runtime, Type element, string text)
    {
        // Splitting an empty text would give one empty item, so it is caught here and makes an
        // empty list.
        var parts = text.Length == 0 ? [] : text.Split(',');
        var list = Array.CreateInstance(element, parts.Length);
        for (var i = 0; i < parts.Length; i++)
            ((IList)list)[i] = Parse(kinds, runtime, element, parts[i]);
        return list;
    }

    private static float[] ParseFloats(string text) =>
        [.. text.Split(',').Select(static p => float.Parse(p, NumberStyles.Float, CultureInfo.InvariantCulture))];
}
