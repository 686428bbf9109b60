using ClientCore;
using Engine;

namespace Game;

/// <summary>How a reward of any kind looks and reads where it is sold.</summary>
/// <param name="Amount">How much of it there is.</param>
/// <param name="Aptitude">The grade of a hero's shards; none for anything else.</param>
internal sealed record RewardLook(string Name, string? Icon, int Quality, int Amount, string Description, bool IsPiece = false, int? Aptitude = null)
{
    /// <summary>Fills the parts of a cell, any of which a template may leave out.</summary>
    public void Show(Image? icon, Image? frame, Image? piece, Image? aptitude)
    {
        icon.Show(Icon);
        frame.Show(ItemLook.FrameOf(Quality));
        piece.SetActive(IsPiece);
        aptitude.SetActive(Aptitude is not null);
        aptitude.Show(Aptitude is { } grade ? HeroLook.AptitudeMarkOf(grade) : null, isNativeSize: true);
    }

    public static RewardLook Of(Reward reward)
    {
        if (reward is IReward goods)
        {
            var item = ItemTemplateSet.Instance.getItemTemplate(goods.ItemType, goods.ItemID);
            return new RewardLook(
                item.Name, ItemLook.IconOf(item), item.Quality, goods.ItemNum, ItemLook.DescriptionOf(item), ItemLook.IsShard(item),
                item.ItemType == Item.Type.T_Fragment ? item.Quality : null);
        }

        var value = (reward as NReward)?.Value ?? 0;
        if (reward.Type == AttributeType.AT_Card)
        {
            var hero = CardTemplateSet.Instance.getCardTemplate(value);
            return new RewardLook(hero.Name, HeroLook.Of(hero).Head, Global.DefaultQualityWithoutItem, 1, HeroLook.RoleOf(hero.SubType));
        }

        return new RewardLook(
            UGUI_BaseRewardTipsGrid.GetRewardNameWithoutItem(reward) ?? "", UGUI_BaseRewardTipsGrid.GetRewardIconPathWithoutItem(reward),
            Global.DefaultQualityWithoutItem, reward.Type == AttributeType.AT_SpecialEquipment ? 1 : value,
            UGUI_BaseRewardTipsGrid.GetRewardDescriptionWithoutItem(reward.Type) ?? "");
    }
}
