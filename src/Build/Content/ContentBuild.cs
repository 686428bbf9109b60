/*
 * Runs a whole build. The rules check the source first, then the figures are tried on a background
 * task while pictures and sounds are made here. All steps report into one shared Mistakes instead
 * of stopping at the first. If it holds any at the end, the run returns before the packages are
 * written and before old made files are dropped.
 */
using System.Text;
using Engine;
using World;

namespace Content;

/// <summary>Checks the content and turns it into packages; writes none while anything is wrong.</summary>
public sealed class ContentBuild(string contentFolder, string outputFolder, string cacheFolder)
{
    // What only the build reads. Everything else travels as it stands.
    private static readonly string[] BuildOnly = ["pictures", "sounds"];

    public Mistakes Run()
    {
        var mistakes = new Mistakes();
        var source = new ContentSource(contentFolder, mistakes);
        var made = new MadeFiles(cacheFolder);
        CheckRules(source, mistakes);
        var figures = Task.Run(new FigureStep(source, made, mistakes).Run);

        List<PackEntry> entries =
        [
            .. new PictureStep(source.Pictures, made, mistakes).Run(source),
            .. new SoundStep(new SoundBook(source, mistakes), made, mistakes).Run(),
        ];
        // The figure step adds to the same mistakes, so it must end before they are asked for.
        figures.Wait();
        if (mistakes.Any)
            return mistakes;
        new Packer(outputFolder).Write([.. entries, .. source.Files.Select(f => Plain(source, f)).OfType<PackEntry>()]);
        // This deletes every made file that no step asked for in this run, so it must come after
        // all of them.
        made.Prune();
        return mistakes;
    }

    /// <summary>A rule that can't go on ends alone. Mostly another one says why, and where.</summary>
    private static void CheckRules(ContentSource source, Mistakes mistakes)
    {
        List<ContentException> ended = [];
        foreach (var rule in Rules())
        {
            try
            {
                mistakes.Try(() => rule.Check(source, mistakes));
            }
            catch (Exception e)
            {
                ended.Add(new ContentException($"{rule.GetType().Name} can't go on: {e.Message}", source.Folder, 1));
            }
        }
        // With no other mistake to stop the build, a rule that broke off has to count as one, or
        // its check would be skipped in silence.
        if (!mistakes.Any)
            ended.ForEach(mistakes.Add);
    }

    private static IEnumerable<IContentRule> Rules() => typeof(IContentRule).Assembly.GetTypes()
        .Where(t => t.IsClass && t.IsAssignableTo(typeof(IContentRule)))
        .Select(t => (IContentRule)Activator.CreateInstance(t)!);

    private static PackEntry? Plain(ContentSource source, string file)
    {
        // "Tables/Sub/A.txt" goes into package "tables" as "sub/a.txt". A file directly in the
        // content folder belongs to no package.
        var slash = file.IndexOf('/');
        if (slash < 0 || BuildOnly.Contains(file[..slash]))
            return null;
        var bytes = file == PlayableDungeons.Table
            ? Encoding.UTF8.GetBytes(WorldContent.TableOf(source.Folder, CampaignBook.Table))
            : File.ReadAllBytes(source.FullPath(file));
        return new PackEntry(file[..slash].ToLowerInvariant(), file[(slash + 1)..].ToLowerInvariant(), MadeFiles.Digest(bytes), () => bytes);
    }
}
