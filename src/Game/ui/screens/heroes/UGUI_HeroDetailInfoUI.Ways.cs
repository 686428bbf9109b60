using ClientCore;
using Engine;

namespace Game;

// The windows that lead on from the hero.
public partial class UGUI_HeroDetailInfoUI
{
    private static readonly FeatureGate fates = new(SystemOnOffManager.ESystemOnOffType.SOFT_HeroCombination, "Fates unlock at Lv.{0}.");

    public SceneObject mEquipWay = null!;

    /// <summary>Tells that the bag holds something for the hero.</summary>
    public SceneObject mEquipHint = null!;
    public Image mFatesWay = null!;

    /// <summary>Leads to what the hero wears.</summary>
    public void OpenEquipment() => LeadTo("HeroEquipsUI");

    /// <summary>Leads to those whom the hero belongs with.</summary>
    public void OpenFates()
    {
        if (fates.LetPass())
            LeadTo("HeroCombinationUI");
    }

    /// <param name="card">None for a hero whom the player doesn't have.</param>
    private void ShowWays(Card? card)
    {
        mEquipWay.SetActive(card is not null);
        mEquipHint.SetActive(UGUI_CheckCardRedPoint.CheckHeroEquipCanEquip(card) || UGUI_CheckCardRedPoint.CheckHeroAllEquipCanChangeBetter(card));
        mFatesWay.Look = fates.IsOpen ? null : Looks.Grey;
        mSpiritWay.SetActive(card is not null);
        mSpiritWay.Look = card?.Star >= SpiritStars ? null : Looks.Grey;
    }
}
