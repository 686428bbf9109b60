/*
 * Lists the outcomes of using an item; the default value 0 means failure.
 */
namespace ClientCore;

public partial class Item
{
    public enum UseItemResult
    {
        UIR_Failed = 0,
        UIR_Ok = 1,
        UIR_NoKey = 2,
    }
}
