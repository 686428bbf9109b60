namespace ClientCore;

public static partial class GuildSystem
{
    /// <summary>What each rank may do, in bits of <see cref="GuildPriviType"/>.</summary>
    [Flags]
    public enum GuildPrivilege
    {
        G_Privi_President = 1023,
        G_Privi_VicePresident = 575,
        G_Privi_Officer = 7,
        G_Privi_Member = 3,
    }
}
