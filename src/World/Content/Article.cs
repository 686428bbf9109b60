namespace World;

/// <param name="Url">The address of a picture; empty for none.</param>
public sealed record Article(string Title, string Content, string Date = "", string Url = "");
