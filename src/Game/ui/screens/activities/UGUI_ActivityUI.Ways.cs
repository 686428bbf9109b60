using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

// Where the goals of events are reached.
public sealed partial class UGUI_ActivityUI
{
    private static readonly Dictionary<int, GoalWay> ways = new()
    {
        [25] = new("ItemDrawUI") { IsAlone = true, Gates = [FeatureGate.EquipmentDraw] },
        [26] = new("CardDrawUI") { IsAlone = true },
        [51] = new("DungeonSceneUI"),
        [53] = new("HuntingUI") { Gates = [FeatureGate.Hunting] },
        [54] = new("HolloksExpulsionUI") { Gates = [FeatureGate.Expulsion] },
    };

    protected override void GoTo(UGUI_GiftItemElement item) => ways.GetValueOrDefault(Chosen)?.Take(Object.Name);
}
