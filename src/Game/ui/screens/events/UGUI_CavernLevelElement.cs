/*
 * Shows one difficulty of an event as open or locked, and leads to its stage. The window calls
 * Clear while it waits for the dungeons, then Attach for each one that arrived. A click comes in
 * through the window and is refused when no attempt is left or the event is cooling down.
 * Otherwise the stage opens with an errand that carries the dungeon and the event, and with the
 * reward the window knows for it.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A difficulty of an event. Its place is the number at the end of its name.</summary>
public sealed class UGUI_CavernLevelElement : Component
{
    private static readonly string[] steps = ["GuideActivityDungeon.TryCompleteStep7", "GuideActivityExp.TryCompleteStep7", "GuideActivityMaterial.TryCompleteStep7"];

    public Image mBackground = null!;
    public Image mOpen = null!;
    public Label mLevelLimitText = null!;

    /// <summary>
    /// An empty object until Attach, never null.
    /// </summary>
    public ActivityDungeon.DungeonInfo DungeonInfo { get; private set; } = new();

    public ActivityDungeon.Info ActivityDngInfo { get; private set; } = new();

    public void Clear() => Show(isOpen: false, "<color=#747474>Not open yet</color>");

    /// <summary>
    /// The number shown is one more than NumberOf gives, so place 0 reads "Difficulty 1".
    /// </summary>
    public void Attach(ActivityDungeon.DungeonInfo info, ActivityDungeon.Info activityDungeonInfo)
    {
        (DungeonInfo, ActivityDngInfo) = (info, activityDungeonInfo);
        if (Global.player?.Level < info.LevelLimitation)
            Show(isOpen: false, $"<color=#747474>Unlock at Lv.{info.LevelLimitation}</color>");
        else
            Show(isOpen: true, $"Difficulty {DungeonManager.NumberOf(Object) + 1}");
    }

    /// <summary>Leads to the stage.</summary>
    public void OnGetClickBtnMsg(SceneObject obj)
    {
        GuideStepBase.TryComplete(steps);
        if (ActivityDngInfo.ChallengeNum < 1)
        {
            Message.Instance.sendNotice("Not enough challenge attempts!");
            return;
        }

        // This is the value that came with the list and is not counted down here. The window asks
        // for a new list when the time is over, and that brings a new value.
        if (ActivityDngInfo.Colddown > 0)
        {
            Message.Instance.sendNotice("Cooling down…");
            return;
        }

        Global.curDungeonGroupID = DungeonInfo.DungeonID;
        UGUI_DungeonInfoUI.Arguments stage = new() { Errand = new CavernsErrand { Stage = DungeonInfo.DungeonID, Event = ActivityDngInfo } };
        if (UIManager.Instance.getUI<UGUI_ActiveDungeonUI>("ActiveDungeonUI") is { } window)
        {
            // Has to come before getActivityType, which returns the state that this call stores.
            stage.mReward = window.getReward(DungeonInfo.DungeonID);
            stage.mActivityRewardType = window.getActivityType();
            window.onCloseSubPanel();
        }

        UIManager.Instance.Open(stage);
    }

    private void Show(bool isOpen, string text)
    {
        Get<Button>()!.IsEnabled = isOpen;
        // Null gives both images back their normal look.
        mOpen.Look = mBackground.Look = isOpen ? null : Looks.Grey;
        mLevelLimitText.Text = text;
    }
}
