/*
 * Grows the jewel held in mCurSelectGem, by levels or, when the level info says so, by a star.
 * OpenGrowth remembers the jewel and asks for its level info; the answer either fills the page or
 * leads to a second request, for star info, whose answer fills it instead. A click then sends the
 * matching request, and a success updates the held jewel and asks for the info again. That loop
 * keeps price, button and attributes in step with the jewel.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

// A jewel that is worn: levels for essence, and stars for gold between them.
public partial class UGUI_JewelUI
{
    private const float EffectTime = 1;

    private static readonly Refusals<SysError> growing = new("System error")
    {
        [E_NoEnoughJewelFragment] = "Not enough Gem Essences. Smelt jewels that nobody needs.",
    };

    public SceneObject mGemTipPage = null!;
    public SceneObject mGemUpgradeEffect = null!;
    public Image mGemTipBoard = null!;
    public Image mGemTipIcon = null!;
    public Label mGemTipName = null!;
    public Label mGemTipAttriText = null!;
    public Label mGemTipCurLevel = null!;
    public Label mGemTipNextLevel = null!;

    /// <summary>Seen while there is something to win.</summary>
    public SceneObject mGemTipArrow = null!;
    public Label[] mGemAttriBefore = null!;
    public Label[] mGemAttriAfter = null!;
    public SceneObject mGoldCountObject = null!;
    public Label mGoldCount = null!;
    public SceneObject mEssenceCountObject = null!;
    public Label mEssenceCount = null!;
    public Label mGemTipBtnText = null!;
    public SceneObject mEnhanceObj = null!;
    public SceneObject mOneClickEnhanceObj = null!;
    public SceneObject mAllMaxLabel = null!;
    public UGUI_JewelUpgrade mUpgradePage = null!;

    private Item? mCurSelectGem;
    /// <summary>
    /// Both info handlers set this before ShowGrowth, which picks the price and the button text by
    /// it; onClickEnhanceGem picks the request by it.
    /// </summary>
    private bool isStarNeeded;

    public void closeGemTips() => mGemTipPage.SetActive(false);

    public void onClickEnhanceGem(bool oneClick)
    {
        if (mCurSelectGem is not { } jewel)
            return;
        // A star is gained one at a time, so oneClick plays no part in this branch.
        if (isStarNeeded)
            Client?.jewelUpgradeStar(jewel.Index);
        else
            Client?.jewelEnchant(jewel.Index, oneClick);
    }

    private void OpenGrowth(Item jewel)
    {
        // Must be set before the answer comes, because the info handlers drop whatever is not
        // about this jewel. The page itself opens only with the answer.
        mCurSelectGem = jewel;
        Client?.getJewelEnchantInfo(jewel.Index);
    }

    [Hears]
    public void onGetJewelEnchantInfo(JewelSystem.EnchantInfo info)
    {
        // Without a chosen jewel the index is compared with null and differs, so below this check
        // mCurSelectGem is set.
        if (info.ItemIndex != mCurSelectGem?.Index || !UIManager.Instance.MayOpen(mGemTipPage))
            return;
        if (info.NeedUpgradeStar)
        {
            // Nothing is drawn yet; onGetJewelUpgradeStarInfo fills the page once the star price
            // is known.
            Client?.getJewelUpgradeStarInfo(info.ItemIndex);
            return;
        }

        var level = mCurSelectGem.EnchantLevel;
        isStarNeeded = false;
        ShowGrowth(mCurSelectGem, info.Max, $"level {level}", $"level {level + 1}", info.OldAttributes, info.NewAttributes);
        // The first colour marks too little essence: 50 against a price of 80 gets it, 80 against
        // 80 does not.
        mEssenceCount.Text = $"<color=#{(Global.player?.JewelFragment < info.Price ? "FF6A50" : "F6DB34")}>{Global.player?.JewelFragment:N0}</color>/{info.Price:N0}";
    }

    [Hears]
    public void onGetJewelUpgradeStarInfo(JewelSystem.UpgradeStarInfo info)
    {
        if (info.ItemIndex != mCurSelectGem?.Index || !UIManager.Instance.MayOpen(mGemTipPage))
            return;
        isStarNeeded = true;
        ShowGrowth(mCurSelectGem, info.Max, NameOf(mCurSelectGem, mCurSelectGem.Star), NameOf(mCurSelectGem, mCurSelectGem.Star + 1), info.OldAttributes, info.NewAttributes);
        mGoldCount.Text = $"{info.Price:N0}";
    }

    private void ShowGrowth(
        Item jewel, bool isMax, string now, string next, IReadOnlyDictionary<MagicAttribute, int> before, IReadOnlyDictionary<MagicAttribute, int> after)
    {
        mGemTipPage.SetActive(true);
        mGemTipBoard.Show(ItemLook.FrameOf(jewel.Quality));
        mGemTipIcon.Show(ItemLook.IconOf(jewel.Template));
        mGemTipName.Text = NameOf(jewel, jewel.Star);
        setAttriText(mGemTipAttriText, before);
        (mGemTipCurLevel.Text, mGemTipNextLevel.Text) = (now, next);
        mGemAttriBefore.ShowLines(LinesOf(before));
        mGemAttriAfter.ShowLines(LinesOf(after));
        // At the maximum the arrow, both buttons and both prices go, and only the label for it
        // appears.
        mGemTipArrow.SetActive(!isMax);
        mEnhanceObj.SetActive(!isMax);
        mOneClickEnhanceObj.SetActive(!isMax && !isStarNeeded);
        mGoldCountObject.SetActive(!isMax && isStarNeeded);
        mEssenceCountObject.SetActive(!isMax && !isStarNeeded);
        mAllMaxLabel.SetActive(isMax);
        mGemTipBtnText.Text = isStarNeeded ? "Upgrade" : "Enhance";
    }

    [Hears]
    private void onJewelEnchant(
        int itemIndex, SysError result, int enchantCount, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        if (growing.Tell(result))
            return;
        // One request may win several levels: level 4 with a count of 3 becomes 7. A refresh of
        // the slots does not replace mCurSelectGem, so its level is raised here.
        if (itemIndex == mCurSelectGem?.Index)
            mCurSelectGem.EnchantLevel += enchantCount;
        Celebrate(itemIndex);
    }

    [Hears]
    private void onJewelUpgradeStar(int itemIndex, SysError result, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        if (growing.Tell(result))
            return;
        // The increment runs before the value is passed, so a jewel with 2 stars is stored and
        // shown with 3.
        if (itemIndex == mCurSelectGem?.Index)
            mUpgradePage.showPage(mCurSelectGem, ++mCurSelectGem.Star, oldAttributes, newAttributes);
        Celebrate(itemIndex);
    }

    private void Celebrate(int itemIndex)
    {
        Client?.getCardJewelSlotInfo(curSelectCardID);
        if (itemIndex != mCurSelectGem?.Index)
            return;
        // Switching off first lets the effect start anew if it is still on from the last success.
        mGemUpgradeEffect.SetActive(false);
        mGemUpgradeEffect.SetActive(true);
        GameManager.Instance.disableGameObject(mGemUpgradeEffect, EffectTime, mGemUpgradeEffect.Parent);
        // The next step may be of the other sort, so its price and attributes are asked for again.
        Client?.getJewelEnchantInfo(itemIndex);
    }
}
