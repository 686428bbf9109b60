using Lua;

namespace Game;

/// <summary>An object of the game in the hands of a script. A <see cref="Type"/> is there for the class itself.</summary>
internal sealed class ScriptObject(object target, LuaTable? metatable) : ILuaUserData
{
    public object Target => target;

    public LuaTable? Metatable { get; set; } = metatable;

    public Span<LuaValue> UserValues => [];

    public override string? ToString() => target.ToString();
}
