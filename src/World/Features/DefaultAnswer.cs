using System.Reflection;
using ClientCore;

namespace World;

/// <summary>The answer to requests that no feature knows: an empty refusal that names what was asked for.</summary>
internal static class DefaultAnswer
{
    private static readonly Dictionary<Type, object> Refusals = new()
    {
        [typeof(SysError)] = SysError.E_Unknown,
        [typeof(PayResult)] = PayResult.PT_DatabaseFailed,
        [typeof(WorldBossSystem.Result)] = WorldBossSystem.Result.R_ActivityInactive
    };

    // Texts that the client reads without a guard.
    private static readonly Dictionary<Type, string> Texts = new()
    {
        [typeof(S2C_GetActivityInfo)] = "{}",
        [typeof(S2C_DoActivityAction)] = """{"Error":1,"ErrorMsg":"Not built","Rewards":[]}"""
    };

    /// <summary>Null for requests that get no reply.</summary>
    /// <param name="request">What was asked.</param>
    /// <param name="code">The result to give, in place of the usual one.</param>
    public static Reply? To(Request request, int? code = null)
    {
        if (Messages.ReplyTo(request) is not { } reply)
            return null;
        foreach (var field in reply.GetType().GetFields())
        {
            if (code is { } result && field.FieldType.IsEnum && field.Name.EndsWith("Result"))
                field.SetValue(reply, Enum.ToObject(field.FieldType, result));
            else if (Refusals.TryGetValue(field.FieldType, out var refusal))
                field.SetValue(reply, refusal);
            else if (field.FieldType == typeof(string) && Texts.TryGetValue(reply.GetType(), out var text))
                field.SetValue(reply, text);
            else if (request.GetType().GetField(field.Name) is { } asked && asked.FieldType == field.FieldType)
                field.SetValue(reply, asked.GetValue(request));
        }
        return reply;
    }
}
