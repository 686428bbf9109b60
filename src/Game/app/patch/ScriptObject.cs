using Lua;

namespace Game;

/// <summary>An object of the game in the hands of a script. A <see cref="Type"/> is there for the class itself.</summary>
internal sealed class ScriptObject(object target, LuaTable? metatable) : ILuaUserData
{
    public object Target => target;

    public LuaTable? Metatable { get; set; } = metatable;

    public Span<LuaValue> UserValues => [];

    /// <summary>A value as people read it.</summary>
    public static string Describe(LuaValue value) =>
        value.TryRead<ScriptObject>(out var held) ? $"{held.Target}" : value.ToString();
}
