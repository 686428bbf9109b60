/*
 * Numbers the camps; getCampTypeString uses the value as an index into CampNames.
 */
namespace ClientCore;

public partial class Card
{
    public enum CampType
    {
        CT_Unknown = -1,
        CT_0 = 0,
        CT_1 = 1,
        CT_2 = 2,
        CT_3 = 3,
        CT_4 = 4,
        CT_Count = 5,
    }
}
