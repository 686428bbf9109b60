namespace World;

/// <summary>What players read on their way in.</summary>
public sealed class Notices
{
    private const string SignIn = "-1";
    private const string Partners = "-2";

    public ServerEntry Server = new();

    /// <summary>Shown over the sign-in screen; the last one counts.</summary>
    public List<Article> Announcements = [];

    /// <summary>Shown in the city, once after every sign-in.</summary>
    public List<Article> Articles = [];

    /// <summary>What players agree to before they set out, and how their data is treated.</summary>
    public string Terms = "";
    public string Privacy = "";

    /// <summary>Where the partner's button leads; none hides it.</summary>
    public string PartnerLink = "";

    public IEnumerable<Article> For(string server) => server switch
    {
        SignIn => Announcements,
        Partners => PartnerLink == "" ? [] : [new Article(PartnerLink, "")],
        _ => Articles
    };
}
