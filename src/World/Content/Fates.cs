namespace World;

/// <summary>What heroes gain by each other, and by single pieces of equipment.</summary>
public sealed class Fates
{
    public List<HeroFate> Heroes = [];
    public List<ItemFate> Items = [];
}
