using ClientCore;
using Engine;

namespace Game;

/// <summary>The head of a hero with what he has left. A template may leave out any part.</summary>
public sealed class UGUI_EndlessTowerHeroTipsGrid : UGUI_BaseHeroTipsGrid
{
    public Image? mDeathImg;

    /// <summary>Filled as far as the hero has life.</summary>
    public Image? mLifeMaskImg;

    /// <summary>Coloured by how much that is.</summary>
    public Image? mLifeImg;

    public void SelfAttach(Card cardInfo)
    {
        Attach(cardInfo);
        mDeathImg.SetActive(false);
        UIManager.Instance.ReductionImageColor(mIconImage);
        if (cardInfo.CurLife < 1)
            ShowDeathImg();
        var life = (float)cardInfo.CurLife / Math.Max(cardInfo.Life, 1);
        mLifeMaskImg?.FillAmount = life;
        mLifeImg?.Color = life switch
        {
            >= 0.5f => new Color(0, 1, 0),
            > 0.25f => new Color(1, 1, 0),
            _ => new Color(1, 0, 0),
        };
    }

    public void ShowDeathImg()
    {
        UIManager.Instance.FadeImageColor(mIconImage);
        mDeathImg.SetActive(true);
    }

    protected override void OnCreate() => mDeathImg.SetActive(false);
}
