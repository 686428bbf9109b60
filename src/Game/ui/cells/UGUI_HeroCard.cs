using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero down to the waist, as a card of a list.</summary>
public sealed class UGUI_HeroCard : HeroCardCell
{
    private const float HighAptitude = 17;

    private static readonly string[] types = ["strength", "agility", "intellect"];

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

        var row = CardTemplateSet.Instance.getCardTemplate(cardinfo.ID);
        SetIcon(row.HeadUrl, row.Qualifications);
        SetQuality(cardinfo.Quality);
        SetHeroTypeImage((int)cardinfo.CardSubType);
        SetStar(cardinfo.Star);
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

        var row = CardTemplateSet.Instance.getCardTemplate(cardData.ID);
        SetIcon(row.HeadUrl, row.Qualifications);
        SetQuality(cardData.Quality);
        SetHeroTypeImage((int)row.SubType);
        SetStar(cardData.Star);
        setCamp((int)row.CampType);
    }

    public override void setHandBook(HandBookHero infoData)
    {
        base.setHandBook(infoData);
        SetHeroTypeImage((int)infoData.tmpTemplate.SubType);
    }

    /// <summary>Shows the role; none for an unknown one.</summary>
    public void SetHeroTypeImage(int subType) => mType.Show(types.ElementAtOrDefault(subType) is { } name ? $"Icon/HeroType/{name}" : null);

    public void setQualification(float qualification) =>
        mQualification.Show(qualification <= 0 ? null : $"Icon/qualification_{Card.GetCardAptitudeInt(qualification) + 1}", isNativeSize: true);

    public void setCamp(int campType) => mCamp.Show(campType < 0 ? null : $"Icon/camp{campType}");

    /// <summary>Shows all of an owned hero, with the marks of the window.</summary>
    public void Fill(Card card, Picture[] types, Picture[] camps, Picture[] aptitudes)
    {
        CardInfo = card;
        mName.Show(Card.GetQualityNameLabel(card.Name, card.Quality));
        SetIcon(CardTemplateSet.Instance.getCardTemplate(card.ID).HeadUrl, card.Qualifications);
        SetQuality(card.Quality);
        SetStar(card.Star);
        mLevel.Show($"Lv.{card.Level}");
        mQualification?.OverridePicture = aptitudes.ElementAtOrDefault(Card.GetCardAptitudeInt(card.Qualifications));
        mType?.OverridePicture = types.ElementAtOrDefault((int)card.CardSubType);
        mCamp?.OverridePicture = camps.ElementAtOrDefault((int)card.CardCampType);
        mHightSSREffect?.SetActive(card.Qualifications >= HighAptitude);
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
