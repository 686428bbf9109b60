namespace ClientCore;

/// <summary>The channel that a purchase is paid through. Values without a name belong to further channels.</summary>
public enum PayType
{
    PT_Unknown = -1,
    PT_Internal = 0,
    PT_AppStore = 1,
    PT_Ossmere = 2,
    PT_Kestlin = 46,
    PT_KestlinCN = 47,
    PT_Quorrel = 49,
    PT_Count = 50,
}
