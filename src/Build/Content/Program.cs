using Content;

switch (args)
{
    case ["build", var content, var output, var cache]:
        var mistakes = new ContentBuild(content, output, cache).Run();
        foreach (var line in mistakes.Lines)
            Console.Error.WriteLine(line);
        return mistakes.Any ? 1 : 0;

    case ["sheet", var content, var part, var file]:
        var found = new Mistakes();
        var book = new PictureBook(new ContentSource(content, found).Below("pictures"), found);
        foreach (var line in found.Lines)
            Console.Error.WriteLine(line);
        ContactSheet.Write(book, book.Rules.SelectMany(r => r.Pattern.All()).Where(p => p.Contains(part, StringComparison.OrdinalIgnoreCase)), file);
        return 0;

    default:
        Console.Error.WriteLine("""
            Content build CONTENT OUTPUT CACHE   checks the content and writes its packages
            Content sheet CONTENT PART FILE.png  draws all pictures whose path has PART on one sheet
            """);
        return 2;
}
