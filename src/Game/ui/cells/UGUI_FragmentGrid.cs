using ClientCore;
using Engine;

namespace Game;

/// <summary>A shard of equipment, with how many of them the player has and needs.</summary>
public sealed class UGUI_FragmentGrid : Component
{
    private const string Enough = "#7DF03E";
    private const string TooFew = "#ff6a50";

    public Image? fragmentIcon;
    public Image? fragmentQuality;
    public Label? fragmentName;
    public Label? fragmentNumber;

    /// <summary>Tells that a whole can be made.</summary>
    public Image? hintIcon;

    /// <summary>Leads to where that is done.</summary>
    public SceneObject? mCombineWay;

    public Item? FragmentInfo { get; private set; }

    public bool needHint { get; private set; }

    public void Attach(Item item)
    {
        FragmentInfo = item;
        fragmentIcon.Show(ItemLook.IconOf(item.Template));
        fragmentQuality.Show(ItemLook.FrameOf(item.Quality));
        fragmentName.Show(item.Name);
        var (owned, needed) = (ClientData.BagData.GetStuffNumInBag(item.ItemType, item.ID), ClientData.BagData.GetEquipFragmentCombineNumber(item.ID));

        // The recipes of a bag that was loaded anew are still on their way.
        if (needed < 0)
            needed = item.CombineNeedNum;
        needHint = needed > 0 && owned >= needed;
        ShowHint();
        fragmentNumber.Show(needed > 0
            ? $"Currently owned: <color={(needHint ? Enough : TooFew)}>{owned}</color><color=#f3eedb>/{needed}</color>"
            : $"Currently owned: {owned}");
    }

    public void Clear()
    {
        (FragmentInfo, needHint) = (null, false);
        ShowHint();
    }

    public void onClickCombine() => UGUI_Utility.GotoDungeonByName("BagUI", BulidNameType.none, true, new UGUI_BagUI.Arguments { mWanted = FragmentInfo });

    private void ShowHint()
    {
        hintIcon.SetActive(needHint);
        mCombineWay?.SetActive(needHint);
    }
}
