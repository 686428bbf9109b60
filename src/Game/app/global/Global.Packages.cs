using Engine;

namespace Game;

/// <summary>Where assets come from: downloaded copies go before those that the game brought along.</summary>
public static partial class Global
{
    private static string DownloadedFiles => Utils.GetDocumentPath() + "Raw/";

    /// <summary>The address of a file of the content.</summary>
    public static string getResUrl(string filename) => File.Exists(DownloadedFiles + filename)
        ? new Uri(DownloadedFiles + filename).AbsoluteUri
        : Runtime.Current.Single<LaunchSettings>().ContentAddress + filename;

    /// <summary>The path of a hero's model as windows show it.</summary>
    public static string getHeroUrlInUI(string path) => path.Replace("heroes", "heroesInUI");

    public static Wait loadEffectBundle() => Load("effects", static package => effectBundle = package);

    public static Wait loadHalfBodyBundle() => Load("images/halfbody", static package => halfBodyBundle = package);

    /// <summary>The template of an effect, or none.</summary>
    public static SceneObject? loadEffect(string path)
    {
        if (path.Length == 0)
            return null;
        var runtime = Runtime.Current;
        return runtime.Single<Packages>().Resource<SceneObject>("effect/" + path) ?? runtime.Single<EffectTemplates>().Find(path);
    }

    /// <inheritdoc cref="loadHalfBodySprite"/>
    public static Picture? loadHalfBodyTexture(string path) => loadHalfBodySprite(path);

    /// <summary>Shows a hero down to the waist, in the size of its picture.</summary>
    public static IEnumerator<Wait?> loadHalfBodyTextureTo(Image image, string path) => ShowIn(image, path, () => loadHalfBodyTexture(path));

    /// <summary>Shows the large picture of a group of dungeons, in its own size.</summary>
    /// <param name="name">As the server calls it.</param>
    /// <param name="image">Keeps what it shows when there is no such picture.</param>
    public static IEnumerator<Wait?> ShowGroupIn(Image image, string name)
    {
        const string package = "images/challengedungeon";
        if (!name.All(static c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-'))
            yield break;
        yield return Runtime.Current.Single<Packages>().Load(package);
        for (var steps = ShowIn(image, name, () => Runtime.Current.Single<Pictures>().Find($"{package}/{name}")); steps.MoveNext();)
            yield return steps.Current;
    }

    /// <param name="path">A downloaded picture of this name goes before that of the content.</param>
    private static IEnumerator<Wait?> ShowIn(Image image, string path, Func<Picture?> find)
    {
        var own = $"{DownloadedFiles}{path}.png";
        if (File.Exists(own))
        {
            var request = Runtime.Current.Single<Web>().Get(new Uri(own).AbsoluteUri);
            yield return request;
            image.Picture = request.Picture;
        }
        else
        {
            image.Picture = find();
        }

        image.SetNativeSize();
    }

    private static PackageLoad Load(string name, Action<Package?> keep)
    {
        var load = Runtime.Current.Single<Packages>().Load(name);
        load.Then(() => keep(load.Package));
        return load;
    }
}
