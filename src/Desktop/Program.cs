using Desktop;
using Game;
using World;

if (WorldProgram.Run(args) is { } result)
    return result;

try
{
    var options = StartOptions.Parse(args);
    if (options.ShowsHelp)
    {
        Console.WriteLine(StartOptions.Usage);
        return 0;
    }

    LogFile.Open();
    var gallery = new Gallery(GalleryContent.Here);
    if (options is { OpensGallery: true, Exhibit: null })
    {
        foreach (var exhibit in gallery.Exhibits)
            Console.WriteLine(exhibit);
    }

    var first = options.Exhibit is { } name
        ? gallery.Find(name) ?? throw new StartException($"The gallery has no \"{name}\". Without a name it lists all that it has.")
        : gallery.Exhibits.FirstOrDefault() ?? throw new StartException("The content beside this program is missing.");
    using var window = new GameWindow("Vesmar", options.Size.Width, options.Size.Height);
    using var artist = new Artist();
    using var loudspeaker = new Loudspeaker();
    using var programme = new GalleryTour(window, gallery, first);
    new GameLoop(window, artist, loudspeaker).Run(programme, options.CaptureFile is { } file ? Capture : null);
    return 0;

    bool Capture(double seconds)
    {
        if (seconds < options.CaptureAfter)
            return false;
        File.WriteAllBytes(file, window.Capture());
        return true;
    }
}
catch (StartException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
