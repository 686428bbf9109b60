using ClientCore;
using Engine;
using static ClientCore.AttributeType;

namespace Game;

/// <summary>Tells all of an article before it is bought. It rests in the window of a shop until then.</summary>
public sealed class UGUI_Arena_ExchangeShopArticleBuyPromptPage : Component
{
    public Image? mBorderTextureImage;
    public Image mArticleIconImage = null!;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image mFrag = null!;

    /// <summary>The grade of a hero's shards.</summary>
    public Image? mQua;
    public Label mArticleNameLabel = null!;
    public Label mOwnAmountLabel = null!;
    public Label mArticleInfoLabel = null!;
    public Label mArticleAmountLabel = null!;

    /// <summary>The price, whatever it is paid in.</summary>
    public Label mArticleConsumeArenaCoinValueLabel = null!;

    private pOnButtonClickCallBack? mOnOKButtonClick;

    public delegate void pOnButtonClickCallBack();

    /// <summary>Shows an article of a shop where each is there once.</summary>
    public void ShowArticleWhenBuyDisableShop(DisposableShop.Commodity commodity, pOnButtonClickCallBack? theOnOKButtonClickCallBack)
    {
        var look = RewardLook.Of(commodity.Reward);
        look.Show(mArticleIconImage, mBorderTextureImage, mFrag, mQua);
        mArticleNameLabel.Text = look.Name;
        mArticleInfoLabel.Text = look.Description;
        mArticleAmountLabel.Text = commodity.Reward is IReward ? $"Purchase {look.Amount} " : $"Purchase: {look.Amount}";
        mOwnAmountLabel.Text = OwnedOf(commodity.Reward) is { } owned ? $"Owned {UIManager.Instance.getNumLagerLakh(owned)} " : "";
        mArticleConsumeArenaCoinValueLabel.Text = $"{(commodity.Price as NReward)?.Value}";
        mOnOKButtonClick += theOnOKButtonClickCallBack;

        // Over the resource bar, which came last so far.
        Object.SiblingIndex = int.MaxValue;
    }

    /// <summary>Ends the question.</summary>
    public void ClearCallBack()
    {
        mOnOKButtonClick = null;
        Object.SetActive(false);
    }

    /// <summary>The shop hides the page once the article is bought.</summary>
    public void onOKButtonClick() => mOnOKButtonClick?.Invoke();

    public void onClickExit() => ClearCallBack();

    /// <summary>None for what the player doesn't have a number of.</summary>
    private static int? OwnedOf(Reward reward) => reward is IReward item
        ? ClientData.BagData.GetStuffNumInBag(item.ItemType, item.ItemID)
        : reward.Type switch
        {
            AT_Gold => Global.player?.Gold,
            AT_Gems => Global.player?.Gems,
            AT_GemsPurchased => Global.player?.GemsPurchased,
            AT_Vitality => Global.player?.Vitality,
            AT_Experience => Global.player?.Experience,
            AT_Honours => Global.player?.Honours,
            AT_SkillPoint => Global.player?.SkillPoint,
            AT_ArenaPoint => Global.player?.ArenaPoint,
            AT_GuildContribution => Global.player?.GuildContribution,
            _ => null,
        };
}
