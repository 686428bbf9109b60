using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

public sealed partial class Message
{
    private Component? heldCell;

    /// <summary>Tells more of a reward beside its cell until that is let go.</summary>
    public void SendItemTipsBox(Component? owner, Reward? reward, Vector3 position)
    {
        if (reward is not (null or { Type: AttributeType.AT_Card }))
            OpenTips(owner, (window, cell) => window.ShowTipsBox(cell, reward, position));
    }

    /// <inheritdoc cref="SendItemTipsBox(Component?, Reward?, Vector3)"/>
    public void SendItemTipsBox(Component? owner, ItemTemplate? item, Vector3 position)
    {
        if (item is not null)
            OpenTips(owner, (window, cell) => window.ShowTipsBox(cell, item, position));
    }

    /// <summary>Closes the tips of a cell, also those that are still to open.</summary>
    public void CloseITemTipsBox(Component? owner)
    {
        if (owner is null)
            return;
        if (heldCell == owner)
            heldCell = null;
        UIManager.Instance.getUI<UGUI_TipsBoxUI>("TipsBoxUI")?.CloseTipsBox(owner);
    }

    private void OpenTips(Component? owner, Action<UGUI_TipsBoxUI, Component> show)
    {
        if (owner is null)
            return;
        heldCell = owner;
        UIManager.Instance.OpenUIAsync("TipsBoxUI", (_, window) =>
        {
            if (heldCell == owner && window is UGUI_TipsBoxUI tips)
                show(tips, owner);
        });
    }
}
