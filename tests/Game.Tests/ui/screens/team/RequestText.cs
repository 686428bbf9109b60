/*
 * Turns a request into one line for comparison, reading its public instance fields by reflection
 * after the type name without "C2S_".
 */
using System.Collections;
using System.Reflection;
using ClientCore;

namespace Game.Tests;

/// <summary>Requests as short texts, such as "StartDungeon 1001005 10,11,12".</summary>
internal static class RequestText
{
    public static string Of(Request request)
    {
        // Lists are joined with commas; strings are excluded because they are enumerable too.
        var values = request.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public).Select(f => f.GetValue(request))
            .Select(static v => v is IEnumerable list and not string ? string.Join(',', list.Cast<object>()) : $"{v}");
        return string.Join(' ', values.Prepend(request.GetType().Name["C2S_".Length..])).TrimEnd();
    }
}
