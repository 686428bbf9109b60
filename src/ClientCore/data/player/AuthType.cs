namespace ClientCore;

/// <summary>The channel that a player signs in through. The values between are further channels of the host.</summary>
public enum AuthType
{
    AT_Unknown = 0,
    AT_Internal = 1,
    AT_Ossmere = 2,
    AT_Kestlin = 46,
    AT_KestlinCN = 47,
    AT_AppStore = 48,
    AT_Quorrel = 50
}
