using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells more of an item while its cell is held. The cell is named by the item, as in "5_30012".</summary>
public sealed class UGUI_HeroQualificationClick : Component, IPress
{
    public bool needShowTips;

    public void OnPointerDown(Pointer pointer)
    {
        if (!needShowTips || Object.Name.Split('_') is not [var type, var id] || !int.TryParse(type, out var kind) || !int.TryParse(id, out var item))
            return;
        if (ItemTemplateSet.Instance.getItemTemplate((Item.Type)kind, item) is { ID: not -1 } row)
            Message.Instance.SendItemTipsBox(this, row, Object.Position);
    }

    public void OnPointerUp(Pointer pointer)
    {
        if (needShowTips)
            Message.Instance.CloseITemTipsBox(this);
    }

    public void OnPointerCancel(Pointer pointer) => OnPointerUp(pointer);
}
