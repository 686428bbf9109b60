/*
 * Picks one of three commands by its word and the exact number of arguments, so "icon" with one
 * argument too few falls through to the usage text and exit code 2.
 */
using Content;

switch (args)
{
    case ["build", var content, var output, var cache]:
        var mistakes = new ContentBuild(content, output, cache).Run();
        foreach (var line in mistakes.Lines)
            Console.Error.WriteLine(line);
        return mistakes.Any ? 1 : 0;

    case ["sheet", var content, var part, var file]:
        var source = Open(content);
        var book = source.Pictures;
        // An existing file wins over a part of a path. Otherwise the paths come from the rules and
        // are kept if they contain the part in any case.
        var paths = File.Exists(part)
            ? File.ReadLines(part)
            : book.Rules.SelectMany(r => r.Always(f => source.Read(f) is not null)).Where(p => p.Contains(part, StringComparison.OrdinalIgnoreCase));
        ContactSheet.Write(book, paths, file);
        return 0;

    case ["icon", var content, var path, var file]:
        IconFile.Write(Open(content).Pictures, path, file);
        return 0;

    default:
        Console.Error.WriteLine("""
            Content build CONTENT OUTPUT CACHE   checks the content and writes its packages
            Content sheet CONTENT PART FILE.png  draws all pictures whose path has PART on one sheet;
                                                 PART may also be a file that lists paths
            Content icon CONTENT PATH FILE.ico   puts the pictures PATH/16, PATH/24 … into one file
            """);
        return 2;
}

// Mistakes are only printed here and the caller goes on, so "sheet" and "icon" still return 0;
// "build" alone turns mistakes into exit code 1.
static ContentSource Open(string folder)
{
    var mistakes = new Mistakes();
    var source = new ContentSource(folder, mistakes);
    foreach (var line in mistakes.Lines)
        Console.Error.WriteLine(line);
    return source;
}
