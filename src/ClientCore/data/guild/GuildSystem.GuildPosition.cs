/*
 * Numbers the guild ranks from 1, the president; G_Posi_Count is one past the last.
 */
namespace ClientCore;

public static partial class GuildSystem
{
    public enum GuildPosition
    {
        G_Posi_President = 1,
        G_Posi_VicePresident = 2,
        G_Posi_Officer = 3,
        G_Posi_Member = 4,
        G_Posi_Count = 5,
    }
}
