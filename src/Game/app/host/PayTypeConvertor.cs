using ClientCore;

namespace Game;

/// <summary>Finds the channel that players of a sign-in channel pay through.</summary>
public static class PayTypeConvertor
{
    public static PayType convertFromAuthType(AuthType type) => type switch
    {
        AuthType.AT_Internal => PayType.PT_Internal,
        AuthType.AT_AppStore => PayType.PT_AppStore,
        AuthType.AT_Quorrel => PayType.PT_Quorrel,
        (AuthType)49 => (PayType)48,
        >= AuthType.AT_Ossmere and <= AuthType.AT_KestlinCN => (PayType)type,
        _ => PayType.PT_Unknown,
    };
}
