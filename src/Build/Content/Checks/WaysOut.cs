using Engine;

namespace Content;

/// <summary>What covers the screen until it is pressed goes by a key, too.</summary>
public sealed class WaysOut : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        var closing = source.Below("ui").Where(static line => line.Kind == "style" && HasKey(line)).Select(static style => style.Name).ToHashSet();
        foreach (var page in source.Below("ui"))
            Look(page, page);

        // The page is what there is to read; a shade below it belongs to it.
        void Look(Node part, Node page)
        {
            foreach (var whole in part.Children.Where(static one => one["inset"] == "0"))
            {
                var read = Has(whole, static one => one.Kind == "text") ? whole : page;
                if (whole.Kind == "button" && whole["still"] == "yes" && !Has(read, one => HasKey(one) || closing.Contains(one.Text("style"))))
                    mistakes.Add(whole.Error($"{whole.Name} covers the screen, and no key closes it: say keys=Escape"));
                Look(whole, read);
            }
        }

        bool Has(Node part, Predicate<Node> what) => what(part) || part.Children.Exists(one => Has(one, what))
            || part.Kind == "use" && source.Read(part.Name + ".txt")?.Any(one => Has(one, what)) == true;
    }

    private static bool HasKey(Node line) => line.Text("keys").Split(',').Contains("Escape");
}
