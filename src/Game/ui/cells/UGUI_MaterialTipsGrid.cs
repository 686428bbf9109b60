using ClientCore;

namespace Game;

/// <summary>A material that something takes.</summary>
public sealed class UGUI_MaterialTipsGrid : UGUI_ItemTipsGrid
{
    public MaterialInfo? MyMaterialInfo { get; private set; }

    /// <summary>The player could put it together.</summary>
    public bool CanCombine => MyMaterialInfo?.CanCombine == true;

    public void Attach(MaterialInfo info)
    {
        MyMaterialInfo = info;
        Attach(info.ItemType, info.ItemID, itemIndex: -1);
    }
}
