/*
 * Numbers the hero roles; getSubTypeString turns them into short labels.
 */
namespace ClientCore;

public partial class Card
{
    public enum SubType
    {
        ST_Unknown = -1,
        ST_Defense = 0,
        ST_Attack = 1,
        ST_Support = 2,
        ST_Count = 3,
    }
}
