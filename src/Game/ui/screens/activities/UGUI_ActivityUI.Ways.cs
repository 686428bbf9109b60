/*
 * Looks up the event on show by its number and takes its way, handing over this window's object
 * name; without an entry nothing happens.
 */
namespace Game;

// Where the goals of events are reached.
public sealed partial class UGUI_ActivityUI
{
    private static readonly Dictionary<int, GoalWay> ways = new()
    {
        [25] = new("ItemDrawUI") { IsAlone = true, Gates = [FeatureGate.EquipmentDraw] },
        [26] = GoalWay.Draws,
        [51] = new("DungeonSceneUI"),
        [53] = GoalWay.Plunder,
        [54] = GoalWay.Expulsion,
    };

    protected override void GoTo(UGUI_GiftItemElement item) => ways.GetValueOrDefault(ShownID)?.Take(Object.Name);
}
