using ClientCore;

namespace Game;

/// <summary>Finds sign-in channels by the names that settings give them.</summary>
public static class AuthTypeConvertor
{
    /// <returns><see cref="AuthType.AT_Unknown"/> for a name that no channel has.</returns>
    public static AuthType convertFromName(string name) => Enum.TryParse("AT_" + name, out AuthType type) ? type : AuthType.AT_Unknown;
}
