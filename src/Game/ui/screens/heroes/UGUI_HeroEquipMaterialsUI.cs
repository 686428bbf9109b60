using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>What can be made for a place of a hero's gear, of what, and where that is to be had.</summary>
public sealed partial class UGUI_HeroEquipMaterialsUI : UGUI_HeroUIBase
{
    private const int ShardsOfItem = 10;

    /// <summary>Their outlines are seen while nothing is worn.</summary>
    private static readonly string[] places = ["weapon", "jewelry", "clothes", "shoes"];

    public UGUI_EquipTipsGrid equipInfo = null!;

    /// <summary>What can be made for the place.</summary>
    public UGUI_HeroMaterialGridInfo[] equipMaterials = null!;

    /// <summary>The frame around the chosen one.</summary>
    public SceneObject materialSelected = null!;

    /// <summary>What <see cref="currentFragment"/> is needed for. It leads back there.</summary>
    public UGUI_HeroMaterialGridInfo currentMaterial = null!;
    public UGUI_HeroMaterialGridInfo currentFragment = null!;
    public Label currentMaterialName = null!;

    /// <summary>For what can be made.</summary>
    public SceneObject compound = null!;
    public Label fragmentDescribe = null!;
    public UGUI_HeroMaterialGridInfo result = null!;
    public GridLayout fragmentGrid = null!;

    /// <summary>Copied for everything that it takes.</summary>
    public SceneObject fragmentTemeplate = null!;
    public Label mCostText = null!;
    public Label mLevelText = null!;
    public Button mCombineButton = null!;

    /// <summary>For what can only be found.</summary>
    public UGUI_HeroSource materialSource = null!;

    /// <summary>The chosen thing, and behind it what the player looked at on the way into its materials.</summary>
    private readonly List<MaterialInfo> currentSelectedMaterials = [];
    private ItemCombine.Info? recipe;

    /// <summary>The gear for a place that is made of its own shards.</summary>
    public static List<MaterialInfo> PiecesFor(int slot) =>
    [
        .. ItemTemplateSet.Instance.Items.GetValueOrDefault((Item.Type)slot)?.Values
            .Where(static piece => ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_Material, piece.ID * ShardsOfItem).ID != -1)
            .Select(static piece => new MaterialInfo { ItemType = piece.ItemType, ItemID = piece.ID, CanCombine = true }) ?? []
    ];

    public override void OpenWindow()
    {
        var waits = HasEntryWay;
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        if (!waits)
            InitAllData();
    }

    public override void InitAllData()
    {
        equipInfo.mUpdateFlag?.Get<Image>().Show($"team/slot-{places[mSlot]}");
        TeamWindow.ShowSlot(equipInfo, currentCard, mSlot);
        UIManager.Instance.Fill(equipMaterials, PiecesFor(mSlot), static (cell, piece) => cell.Attach(piece));
        SelectMaterial(Array.Find(equipMaterials, static cell => cell.materialInfo?.ItemID == currentSelectMaterialID) ?? equipMaterials[0]);
    }

    public void SelectMaterial(UGUI_HeroMaterialGridInfo material)
    {
        if (material.materialInfo is not { } chosen)
            return;
        currentSelectMaterialID = chosen.ItemID;
        materialSelected.SetParent(material.Object, keepWorldPose: false);
        currentSelectedMaterials.Clear();
        SelectFragment(material);
    }

    /// <summary>Looks at something that the shown thing takes.</summary>
    public void SelectFragment(UGUI_HeroMaterialGridInfo fragment)
    {
        if (fragment.materialInfo is not { } chosen)
            return;
        currentSelectedMaterials.Add(chosen);
        ShowChosen();
    }

    public void BackToMaterial()
    {
        if (currentSelectedMaterials.Count < 2)
            return;
        currentSelectedMaterials.RemoveAt(currentSelectedMaterials.Count - 1);
        ShowChosen();
    }

    public void ClickCombine()
    {
        if (recipe is { } known)
            Client?.itemCombine(known.CombineID);
    }

    public void BackToHeroEquipUI() => LeadTo("HeroEquipsUI");

    private void ShowChosen()
    {
        var chosen = currentSelectedMaterials[^1];
        var isPart = currentSelectedMaterials.Count > 1;
        currentMaterial.SetActive(isPart);
        currentFragment.SetActive(isPart);
        if (isPart)
        {
            currentMaterial.Attach(currentSelectedMaterials[^2]);
            currentFragment.Attach(chosen);
        }

        currentMaterialName.Text = ItemTemplateSet.Instance.getItemTemplate(chosen.ItemType, chosen.ItemID).Name;
        recipe = null;
        mCombineButton.IsInteractable = false;
        compound.SetActive(chosen.CanCombine);
        result.Attach(chosen);
        materialSource.SetActive(!chosen.CanCombine);
        if (chosen.CanCombine)
            Client?.getItemCombineInfoByDstItem((int)chosen.ItemType, chosen.ItemID);
        else
            materialSource.showSource(chosen.ItemType, chosen.ItemID);
    }

    [Hears]
    public void onGetItemCombineInfoByDstItem(ItemCombine.Info info)
    {
        if (currentSelectedMaterials is not [.., var chosen] || (info.DstItemType, info.DstItemID) != (chosen.ItemType, chosen.ItemID))
            return;
        recipe = info;
        fragmentDescribe.Text = ItemTemplateSet.Instance.getItemTemplate(chosen.ItemType, chosen.ItemID).Description;
        mCostText.Text = $"{info.Gold:N0}";
        var isOldEnough = Global.player?.Level >= info.Level;
        mLevelText.Text = isOldEnough ? "" : $"Required Level: {info.Level}";
        mCombineButton.IsInteractable = isOldEnough && info.Materials.TrueForAll(static m => m.ItemNumOwned >= m.ItemNum);
        UIManager.Instance.ShowMaterials(fragmentGrid, fragmentTemeplate, info.Materials);
    }

    [Hears]
    private void onItemCombine(SysError result, Reward? reward)
    {
        if (Refusals.Combining.Tell(result) || reward is null)
            return;
        Message.Instance.SendGetRewardPrompt([reward], type: UGUI_GetRewardPromptBoxUI.mBoxType.GT_Combie);
        ShowChosen();
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The place that something is made for.</summary>
        public int mSlot;

        /// <summary>The thing that is chosen first; -1 for the first one.</summary>
        public int currentSelectMaterialID = -1;
    }
}
