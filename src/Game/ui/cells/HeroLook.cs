using ClientCore;
using Engine;

namespace Game;

/// <summary>How a hero looks wherever one is shown. Unless it says otherwise, a hero is shown as the tables know them.</summary>
/// <param name="Aptitude">The best heroes have finer pictures.</param>
internal readonly record struct HeroLook(
    CardTemplate Row, string Name, Card.SubType Role, Card.CampType Camp, int Quality, int Star, float Aptitude)
{
    private const float FineBody = 15;
    private const float FineHead = 16;
    private const float Radiant = 17;

    private static readonly string[] roles = ["strength", "agility", "intellect"];

    /// <summary>The head; none for somebody without a picture.</summary>
    public string? Head => HeadOf(Row.HeadUrl);

    /// <summary>The hero down to the waist.</summary>
    public Picture? Body => BodyOf(Row.HeadUrl, Aptitude);

    /// <summary>The name of the painting that stands in for the figure.</summary>
    public string Painting => $"SSRDetail{Row.HeadUrl}";

    public string? RoleMark => RoleMarkOf((int)Role);

    public string? CampMark => CampMarkOf((int)Camp);

    /// <summary>The colour of the quality, from 0 (white) to 5 (red).</summary>
    public int Colour => Card.GetRoundHeroQualityBorderNamePrefix(Quality);

    /// <summary>The grade of the aptitude, from 0 to 5.</summary>
    public int Grade => Card.GetCardAptitudeInt(Aptitude);

    /// <summary>The frame around a head in the colour of its grade.</summary>
    public string GradeFrame => $"{Global.QualityBorderResourceDirectoryPrefix}/box_Quality_RoundBorder0{Grade + 1}";

    /// <summary>The name in the colour of the quality, with its steps.</summary>
    public string ColouredName => Card.GetQualityNameLabel(Name, Quality);

    /// <summary>The colour of the quality, for names that fade into it.</summary>
    public Color Tint
    {
        get
        {
            var (r, g, b) = Card.GetQualityColor(Quality);
            return new Color(r, g, b);
        }
    }

    /// <summary>True for those whose cards shine.</summary>
    public bool IsRadiant => Aptitude >= Radiant;

    /// <summary>Shows a hero of the player.</summary>
    public static HeroLook Of(Card card) => new(
        CardTemplateSet.Instance.getCardTemplate(card.ID), card.Name, card.CardSubType, card.CardCampType, card.Quality, card.Star, card.Qualifications);

    /// <summary>Shows a hero whom the player need not have.</summary>
    public static HeroLook Of(CardTemplate row) => new(row, row.Name, row.SubType, row.CampType, row.Quality, row.Star, row.Qualifications);

    /// <inheritdoc cref="Of(CardTemplate)"/>
    public static HeroLook Of(int id) => Of(CardTemplateSet.Instance.getCardTemplate(id));

    /// <summary>Shows an entry of the collection.</summary>
    public static HeroLook Of(HandBookHero hero) => Of(hero.tmpTemplate);

    public static string? HeadOf(string head, float aptitude = 0, string folder = Global.HeroIconResourceDirectoryPrefix) =>
        head.Length == 0 ? null : $"{folder}/{(aptitude < FineHead ? "" : "vip")}{head}";

    public static Picture? BodyOf(string head, float aptitude) =>
        head.Length == 0 ? null : Global.loadHalfBodySprite(aptitude > FineBody ? $"vip{head}" : head);

    /// <summary>The frame around a hero down to the waist, or around a head.</summary>
    public static string FrameOf(int quality, bool isSmall = false) =>
        $"{Global.QualityBorderResourceDirectoryPrefix}/{(isSmall ? "box_Quality_RoundBorder0" : "Common_")}{Card.GetRoundHeroQualityBorderNamePrefix(quality)}";

    /// <summary>The mark of a way of fighting; none for an unknown one.</summary>
    public static string? KindMarkOf(Card.Type kind) => kind switch
    {
        Card.Type.T_Physics => RoleMarkOf((int)Card.SubType.ST_Defense),
        Card.Type.T_Magic => RoleMarkOf((int)Card.SubType.ST_Support),
        _ => null,
    };

    public static string? RoleMarkOf(int role) => roles.ElementAtOrDefault(role) is { } name ? $"Icon/HeroType/{name}" : null;

    /// <summary>What somebody of a role does in a fight, in a few words.</summary>
    public static string DutyOf(Card.SubType role) => role switch
    {
        Card.SubType.ST_Defense => "hard to bring down",
        Card.SubType.ST_Attack => "deals the damage",
        Card.SubType.ST_Support => "helps the others",
        _ => "",
    };

    /// <summary>A role by its name, and what it does.</summary>
    public static string RoleOf(Card.SubType role) => $"{Card.getSubTypeString(role)}, {DutyOf(role)}";

    public static string? CampMarkOf(int camp) => camp < 0 ? null : $"Icon/camp{camp}";

    /// <param name="quality">The quality of a hero's shards, from 1 to 6, which is one more than the hero's grade.</param>
    public static string AptitudeMarkOf(int quality) => $"Icon/qualification_{quality}";
}
