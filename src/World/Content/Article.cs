namespace World;

public sealed record Article(string Title, string Content);
