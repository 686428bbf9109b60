namespace World;

/// <summary>What players read before they sign in.</summary>
public sealed class Notices
{
    private const string Partners = "-2";

    public ServerEntry Server = new();

    /// <summary>Shown at the sign-in screen, and again in the city.</summary>
    public List<Article> Articles = [];

    /// <summary>Where the partner's button leads; none hides it.</summary>
    public string PartnerLink = "";

    public IEnumerable<Article> For(string server) =>
        server != Partners ? Articles : PartnerLink == "" ? [] : [new Article(PartnerLink, "")];
}
