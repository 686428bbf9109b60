using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

public sealed partial class Message
{
    /// <summary>Waits for the window of the tips.</summary>
    private Component? askingCell;
    private bool isLetGo;

    /// <summary>Names a reward of any kind beside its cell, and tells more of it, until that is let go.</summary>
    public void SendItemTipsBox(Component? owner, Reward? reward, Vector3 position)
    {
        if (reward is not null && RewardLook.Of(reward).Name.Length > 0)
            OpenTips(owner, (window, cell) => window.ShowTipsBox(cell, reward, position));
    }

    /// <inheritdoc cref="SendItemTipsBox(Component?, Reward?, Vector3)"/>
    public void SendItemTipsBox(Component? owner, ItemTemplate? item, Vector3 position)
    {
        if (item is not null)
            OpenTips(owner, (window, cell) => window.ShowTipsBox(cell, item, position));
    }

    /// <summary>Closes the tips of a cell. Those that are still to open are seen for a moment, as after any click.</summary>
    public void CloseITemTipsBox(Component? owner)
    {
        if (owner is null)
            return;
        isLetGo |= askingCell == owner;
        UIManager.Instance.getUI<UGUI_TipsBoxUI>("TipsBoxUI")?.CloseTipsBox(owner);
    }

    private void OpenTips(Component? owner, Action<UGUI_TipsBoxUI, Component> show)
    {
        if (owner is null)
            return;
        (askingCell, isLetGo) = (owner, false);
        UIManager.Instance.OpenUIAsync("TipsBoxUI", (_, window) =>
        {
            if (askingCell != owner || window is not UGUI_TipsBoxUI tips)
                return;
            askingCell = null;
            if (!owner.IsRunning)
                return;
            show(tips, owner);
            if (isLetGo)
                tips.CloseTipsBox(owner);
        });
    }
}
