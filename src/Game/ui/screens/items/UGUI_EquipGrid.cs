using ClientCore;
using Engine;

namespace Game;

/// <summary>A piece of equipment in a list, with the head of the hero who wears it.</summary>
public sealed class UGUI_EquipGrid : Component
{
    public Image equipIcon = null!;
    public Image equipQuality = null!;
    public Label equipName = null!;
    public Label equipLevel = null!;
    public SceneObject heroFlag = null!;
    public Image heroIcon = null!;

    /// <summary>The window shows it on the chosen piece.</summary>
    public Image mSelectImg = null!;

    public Item? EquipInfo { get; set; }

    /// <summary>The hero who wears the piece, or -1.</summary>
    public int mCardID { get; private set; } = -1;

    /// <summary>Shows a piece that a hero wears, or nobody for an unknown one.</summary>
    public void Attach(Item equip, int cardID)
    {
        SetEquipInfo(equip);
        mCardID = cardID;
        var head = HeroLook.Of(cardID).Head;
        heroFlag.SetActive(head is not null);
        heroIcon.Show(head);
    }

    public void Attach(Item equip)
    {
        SetEquipInfo(equip);
        heroFlag.SetActive(false);
    }

    private void SetEquipInfo(Item equip)
    {
        EquipInfo = equip;
        equipIcon.Show(ItemLook.IconOf(equip.Template));
        equipQuality.Show(ItemLook.FrameOf(equip.Quality));
        equipLevel.Text = $"Enhancement Level: {equip.EnchantLevel}";
        equipName.Text = Card.GetContentForOneColorWithPropsQuality(equip.Quality, equip.Name);
    }
}
