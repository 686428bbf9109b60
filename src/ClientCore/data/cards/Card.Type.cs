/*
 * Tells physics heroes from magic ones; Card sends the number in both its forms.
 */
namespace ClientCore;

public partial class Card
{
    public enum Type
    {
        T_Unknown = -1,
        T_Physics = 0,
        T_Magic = 1,
        T_Count = 2,
    }
}
