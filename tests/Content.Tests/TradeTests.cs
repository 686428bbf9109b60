/*
 * Writes trades given in a short form such as "4A>5B" as articles of a shop, and checks whether
 * the build finds a circle of them that leaves a player with more than before. Article turns one
 * trade into JSON, and Things turns each side of it.
 */
namespace Content.Tests;

/// <summary>What players trade as often as they like leads to nobody's endless riches.</summary>
public sealed class TradeTests : IDisposable
{
    private readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    /// <summary>
    /// In the first case 4 Ash become 5 Bark and then 5 Ash, one more each time. Coming out even,
    /// as with 5A&gt;5B, is allowed.
    /// </summary>
    [Theory]
    [InlineData("4A>5B 1B>1A", "4 Ash for 5 Bark; 1 Bark for 1 Ash")]
    [InlineData("5A>5B 1B>1A", null)]
    [InlineData("4A>5B 1B>1A once", null)]

    // Only all that comes of it together is more.
    [InlineData("3A>1B+1C 1B>2A 1C>2A", "3 Ash for 1 Bark and 1 Coal; 1 Bark for 2 Ash; 1 Coal for 2 Ash")]
    [InlineData("4A>1B+1C 1B>2A 1C>2A", null)]

    // Nobody sells coal, or only for more than it brings.
    [InlineData("1A+1C>3A", null)]
    [InlineData("1A+1C>3A 2A>1C", null)]
    [InlineData("1A+1C>4A 2A>1C", "1 Ash and 1 Coal for 4 Ash; 2 Ash for 1 Coal")]
    public void NobodyTradesInACircleAndHasMore(string trades, string? circle)
    {
        content["settings/dungeons.tsv"] = "id";
        content["settings/itemmaterial.tsv"] = "type\tid\tname\n5\t1\tAsh\n5\t2\tBark\n5\t3\tCoal";
        content["world/vip-shop.json"] = $"[{{ \"Articles\": [\n{string.Join(",\n", trades.Replace(" once", "!").Split(' ').Select(Article))}\n] }}]";
        var told = content.Build().Where(static line => line.Contains("round")).ToArray();
        Assert.Equal(circle is null ? [] : [$"world/vip-shop.json(2): error: makes more of the same, round and round: {circle}"], told);
    }

    private static string Article(string trade) => trade.TrimEnd('!').Split('>') is [var price, var rewards]
        ? $"{{ \"Price\": \"{Things(price)}\", \"Rewards\": \"{Things(rewards)}\", \"Limit\": {(trade.EndsWith('!') ? 1 : 0)} }}"
        : "";

    /// <summary>
    /// "4A" becomes "8,5,1,4": the letter's place in the alphabet is the id, and the amount comes
    /// last.
    /// </summary>
    private static string Things(string text) => string.Join(';', text.Split('+').Select(static thing => $"8,5,{thing[^1] - '@'},{thing[..^1]}"));
}
