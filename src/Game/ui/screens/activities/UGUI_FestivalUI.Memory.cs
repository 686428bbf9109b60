using ClientCore;
using Engine;

namespace Game;

// What is known of the festival's goals, also before the window opens.
public partial class UGUI_FestivalUI
{
    /// <summary>Sorts the goals by their groups, which the list shows as events of their own.</summary>
    public static void setFestivalTargetData(string jsonString)
    {
        var detail = Json.Parse(jsonString);
        festivalTargetDict = [];
        festivalTargetDesc = detail["Desc"].Text;
        foreach (var goal in detail["Rewards"])
        {
            var group = GetActivityIDByType(goal[0].Int);
            if (!festivalTargetDict.TryGetValue(group, out var goals))
                festivalTargetDict.Add(group, goals = []);
            goals.Add(goal);
        }
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The event that is shown first; −1 for whichever comes first.</summary>
        public int expectSelectActivityID = -1;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The goals of each group, in the order in which the server tells them.</summary>
        public OrderedDictionary<int, List<Json>> festivalTargetDict = [];

        /// <summary>What the server says of all of them.</summary>
        public string festivalTargetDesc = "";
    }
}
