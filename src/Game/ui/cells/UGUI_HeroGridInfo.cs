using ClientCore;
using Engine;

namespace Game;

/// <summary>The head of a hero who may have something to grow by.</summary>
public sealed class UGUI_HeroGridInfo : UGUI_BaseHeroTipsGrid
{
    /// <summary>Tells that there is something to do here.</summary>
    public SceneObject? hint;
    public bool needHint;

    public Card? CardInfo { get; set; }

    public override void Attach(Card cardInfo)
    {
        needHint = false;
        if (CardTemplateSet.Instance.getCardTemplate(cardInfo.ID).ID == -1)
            return;
        CardInfo = cardInfo;
        base.Attach(cardInfo);
        SetHeroTypeImage(cardInfo);
        SetHint(cardInfo);
        if (Object.GetInChildren<Button>(withInactive: true).FirstOrDefault() is { } button)
            button.Object.Name = Object.Name;
    }

    public void SetHint(Card card)
    {
        if (hint is null)
            return;
        needHint |= card.CanUpgrade || card.CanWaken;
        hint.SetActive(needHint);
    }
}
