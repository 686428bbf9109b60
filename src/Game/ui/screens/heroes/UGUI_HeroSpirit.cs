/*
 * Shows a hero's spirit and sends the player's wishes to raise it, spend its points or take them
 * back. SetCardSpiritInfo stores the information and redraws attributes and materials from it; the
 * click handlers read the stored information and send requests without changing the page. The
 * preview and the graph are opened from here and closed together with the page.
 */
using ClientCore;
using Engine;
using static ClientCore.Card;

namespace Game;

/// <summary>The page of a hero's spirit: its level, what the next one takes, and the points that levels bring.</summary>
public sealed class UGUI_HeroSpirit : Component
{
    public Label spiritLevel = null!;

    /// <summary>The points that are still to be given.</summary>
    public Label spiritPoint = null!;

    /// <summary>By <see cref="SpiritAttrType"/>, like the next two.</summary>
    public Label[] mValues = null!;
    public Label[] mLevels = null!;
    public Button[] addButtons = null!;
    public Button mResetBtn = null!;
    public GridLayout materialGrid = null!;

    /// <summary>Copied for every material.</summary>
    public SceneObject materialTemplete = null!;
    public Button mUpgradeBtn = null!;
    public Label mCostLabel = null!;

    /// <summary>Tells that all is there for the next level.</summary>
    public SceneObject upgradeEffect = null!;
    public SceneObject maxLevel = null!;
    public Button mPreviewBtn = null!;
    public BonusList mPreview = null!;
    public UGUI_HeroSpiritGraph mGraph = null!;

    /// <summary>
    /// Null until SetCardSpiritInfo is first called; until then the click handlers return without a
    /// request.
    /// </summary>
    public SpiritInfo? spiritInfo { get; private set; }

    private static Client? Client => GameUpdate.Instance.Client;

    public void SetCardSpiritInfo(SpiritInfo info)
    {
        spiritInfo = info;
        SetAttributes(info);
        SetMaterials(info);
    }

    public void ClickUpgrade()
    {
        if (spiritInfo is { } info)
            Client?.cardSpiritUpgrade(info.CardID);
    }

    /// <summary>
    /// The number is cast to SpiritAttrType unchecked, so each button has to pass the value of its
    /// own attribute.
    /// </summary>
    public void ClickAddPoint(int attribute)
    {
        if (spiritInfo is { } info)
            Client?.cardSpiritAttrLevelUpgrade(info.CardID, (SpiritAttrType)attribute);
    }

    public void ClickReset()
    {
        if (spiritInfo is not { } info)
            return;
        // Too few gems lead to the offer to buy more; otherwise the request is sent only after the
        // player agrees to the price.
        if (Global.player?.Gems < info.ResetPrice)
        {
            BuyResourcesMessage.Instance.NoEnoughGems(null);
            return;
        }

        Message.Instance.Ask($"Spend <color=#ffd65a>{info.ResetPrice:N0}</color> Diamonds to take all spirit points back?", () => Client?.resetCardSpiritAttrLevel(info.CardID));
    }

    public void onClickPreview()
    {
        if (spiritInfo is { } info)
            mPreview.Show(info.ExtraInfo, info.SpiritLevel);
    }

    public void onClickGraph() => mGraph.SetActive(true);

    /// <summary>Announces what the level after the shown one brings.</summary>
    public void onUpgradeSendNotice() => Gains.Tell(Gains.Activated(spiritInfo?.ExtraInfo.Where(extra => extra.Level == spiritInfo.SpiritLevel + 1)));

    /// <summary>
    /// Switches both off, so that they aren't still open when the page is shown again.
    /// </summary>
    protected override void OnDisable()
    {
        mPreview.SetActive(false);
        mGraph.SetActive(false);
    }

    private void SetAttributes(SpiritInfo info)
    {
        mPreviewBtn.SetActive(info.ExtraInfo.Count > 0);
        spiritLevel.Text = $"{info.SpiritLevel}";
        // Spent points are the sum of the attribute levels: 10 points with levels 3, 4 and 0 leave
        // 3. It is needed before the loop, which shows the add buttons by it.
        var left = info.SpiritPoint - info.AttrInfo.Sum(static own => own.CurLevel);
        spiritPoint.Text = $"{left}";
        mResetBtn.IsInteractable = info.AttrInfo.Exists(static own => own.CurLevel > 0);
        // Types beyond the buttons are skipped. The bound is taken from addButtons alone, so
        // mValues and mLevels must be at least as long.
        foreach (var own in info.AttrInfo.Where(own => (int)own.Type < addButtons.Length))
        {
            mValues[(int)own.Type].Text = $"+{Math.Max(0, own.Value)}";
            mLevels[(int)own.Type].Text = $"{own.CurLevel}";
            // Needs both a free point and a next value; -1 as the next value hides the button even
            // while points are left.
            addButtons[(int)own.Type].SetActive(left > 0 && own.NextValue != -1);
        }
    }

    private void SetMaterials(SpiritInfo info)
    {
        // The list mixes two kinds: NReward entries add up to the price, IReward entries become
        // cells of the grid.
        var gold = info.UpgradeMaterials.OfType<NReward>().Sum(static price => price.Value);
        // Without a player the comparison is false, so the effect stays off.
        var isEnough = Global.player?.Gold >= gold;
        materialTemplete.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(materialGrid);
        foreach (var material in info.UpgradeMaterials.OfType<IReward>())
        {
            // The number owned is written into the material before Attach gets it. One material
            // that falls short makes isEnough false for good.
            material.ItemNumOwned = ClientData.BagData.GetStuffNumInBag(material.ItemType, material.ItemID);
            isEnough &= material.ItemNumOwned >= material.ItemNum;
            UIManager.Instance.AddChildElementByTemplete(materialTemplete, "material").Get<UGUI_HeroMaterialGridInfo>()!.Attach(material);
        }

        // An empty list stands for the highest level. The price is then 0 and isEnough may well be
        // true, which is why the effect also asks for !isMax.
        var isMax = info.UpgradeMaterials.Count == 0;
        mCostLabel.Text = $"{gold:N0}";
        mUpgradeBtn.SetActive(!isMax);
        upgradeEffect.SetActive(isEnough && !isMax);
        maxLevel.SetActive(isMax);
    }
}
