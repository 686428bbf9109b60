namespace Content;

/// <summary>One thing that must hold in all content. Every class that implements this is run by each build.</summary>
public interface IContentRule
{
    void Check(ContentSource source, Mistakes mistakes);
}
