using ClientCore;
using Engine;

namespace Game;

/// <summary>What a step takes: spare things of the same kind, and materials. A press on one tells where it is to be had.</summary>
public sealed class NeedList : Component
{
    public GridLayout mMaterialGrid = null!;

    /// <summary>Copied for every material.</summary>
    public SceneObject mMaterialElement = null!;

    /// <summary>Warns that other equipment is used up.</summary>
    public Label mCostSelfNotice = null!;

    /// <returns>Whether all of it is there.</returns>
    public bool Show(Item piece, int copies, IEnumerable<MaterialInfo> materials)
    {
        mMaterialElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mMaterialGrid);
        mCostSelfNotice.SetActive(copies > 0);
        var isEnough = copies == 0 || Add(piece.Template, 0, copies);
        foreach (var material in materials)
            isEnough &= Add(ItemTemplateSet.Instance.getItemTemplate(material.ItemType, material.ItemID), material.ItemNumOwned, material.ItemNum);
        return isEnough;

        bool Add(ItemTemplate item, int owned, int needed)
        {
            if (item.ItemType <= Item.Type.T_Halidom)
            {
                mCostSelfNotice.SetActive(true);
                owned = OwnedItems.SparesOf(item, piece.Index);
            }

            return UIManager.Instance.AddChildElementByTemplete(mMaterialElement, "material").Get<UGUI_ItemGridInfo>()!.ShowNeed(item, owned, needed);
        }
    }
}
