using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero down to the waist, as a card of a list.</summary>
public sealed class UGUI_HeroCard : HeroCardCell
{
    public SceneObject? mNotice;

    public Card.MetaData? CardData { get; private set; }

    /// <summary>Shows an owned hero, or nothing. Camp and aptitude are the window's to show.</summary>
    public void Attach(Card? cardinfo)
    {
        CardInfo = cardinfo;
        if (cardinfo is null)
        {
            Clear();
            return;
        }

        ShowBody(HeroLook.Of(cardinfo.ID) with { Quality = cardinfo.Quality, Star = cardinfo.Star });
        SetHeroTypeImage((int)cardinfo.CardSubType);
    }

    /// <summary>Shows a hero who is known in short, or nothing. The aptitude is the window's to show.</summary>
    public void AttachMetaData(Card.MetaData? cardData)
    {
        CardData = cardData;
        if (cardData is null)
        {
            Clear();
            setCamp(-1);
            return;
        }

        var look = HeroLook.Of(cardData.ID) with { Quality = cardData.Quality, Star = cardData.Star };
        ShowBody(look);
        SetHeroTypeImage((int)look.Role);
        setCamp((int)look.Camp);
    }

    /// <summary>Shows a hero who defends with name, level and marks; the card rests while there is none.</summary>
    public void ShowDefender(Card? hero)
    {
        this.SetActive(hero is not null);
        Attach(hero);
        if (hero is null)
            return;
        setCamp((int)hero.CardCampType);
        setQualification(hero.Qualifications);
        mName.Show(HeroLook.Of(hero).ColouredName);
        mLevel.Show($"Lv.{hero.Level}");
    }

    public override void setHandBook(HandBookHero infoData)
    {
        base.setHandBook(infoData);
        SetHeroTypeImage((int)infoData.tmpTemplate.SubType);
    }

    /// <summary>Shows the role; none for an unknown one.</summary>
    public void SetHeroTypeImage(int subType) => mType.Show(HeroLook.RoleMarkOf(subType));

    public void setQualification(float qualification) =>
        mQualification.Show(qualification <= 0 ? null : HeroLook.AptitudeMarkOf(Card.GetCardAptitudeInt(qualification) + 1), isNativeSize: true);

    public void setCamp(int campType) => mCamp.Show(HeroLook.CampMarkOf(campType));

    /// <summary>Shows all of an owned hero, with the marks of the window.</summary>
    /// <param name="aptitude">None for the hero's own.</param>
    public void Fill(Card card, Picture[] types, Picture[] camps, Picture[] aptitudes, float? aptitude = null)
    {
        CardInfo = card;
        var look = HeroLook.Of(card) with { Aptitude = aptitude ?? card.Qualifications };
        ShowBody(look);
        ShowMarks(look, types, camps, aptitudes);
        mName.Show(look.ColouredName);
        mLevel.Show($"Lv.{card.Level}");
    }

    private void Clear()
    {
        SetIcon("", 0);
        SetQuality(0);
        SetHeroTypeImage((int)Card.SubType.ST_Count);
        SetStar(0);
        setQualification(-1);
    }
}
