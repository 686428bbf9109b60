using System.Numerics;
using Engine;

namespace Game;

// The order of a page's rows: what can be claimed now, then what is still to be reached, then what was claimed.
public partial class UGUI_CommonActivityDetail
{
    public Vector2 commonActivityScrollSmall = new(920, 328);
    public Vector2 commonActivityScrollBig = new(920, 408);

    /// <summary>For rows of the form [id, {"Status": …}].</summary>
    public static int SortByStatus(Json left, Json right) =>
        PlaceOf(left[1]["Status"], left[0]).CompareTo(PlaceOf(right[1]["Status"], right[0]));

    /// <summary>For rows of the form [id, …, status].</summary>
    public static int SortByStatus_1(Json left, Json right) => PlaceOf(left[2], left[0]).CompareTo(PlaceOf(right[2], right[0]));

    /// <summary>For tasks, which have names for both.</summary>
    public static int SortByStatus_2(Json left, Json right) =>
        PlaceOf(left["Status"], left["TaskID"]).CompareTo(PlaceOf(right["Status"], right["TaskID"]));

    /// <summary>For exchanges: what can still be had first, then by the price.</summary>
    public static int SortByStatus_3(Json left, Json right) =>
        (left["exchangeNum"].Int < 1, left["Integral"].Int).CompareTo((right["exchangeNum"].Int < 1, right["Integral"].Int));

    /// <summary>For the rewards of a ranking.</summary>
    public static int SortByRank(Json left, Json right) => FirstOf(left).CompareTo(FirstOf(right));

    private static int FirstOf(Json tier) => (tier.IsArray ? tier[0] : tier)["BeginRank"].Int;

    private static (bool IsClaimed, bool IsToBeReached, int ID) PlaceOf(Json status, Json id) => (status.Int == 0, status.Int == 2, id.Int);
}
