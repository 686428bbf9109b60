namespace Content.Tests;

/// <summary>What the world couldn't read fails the build.</summary>
public sealed class WorldFileTests : IDisposable
{
    private readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Theory]
    [InlineData("shops.json", "{\n\n  no JSON", 3, "invalid start")]
    [InlineData("shops.json", "null", 1, "nothing but null")]
    [InlineData("events/sale.json", "{\"Rows\": [\n  {\"Limit\": 1},\n  {\"Limt\": 2}\n]}", 3, "'Limt'")]
    [InlineData("fair/wheel.json", "{\n  \"Every\": \"week\"\n}", 2, "$.Every")]
    [InlineData("states/new.json", "{\n  \"Rewards\": \"0,500;8,5\"\n}", 2, "no list of rewards")]
    [InlineData("states/new.json", "{\n\n  \"Rewards\": [\"0,500\", 7]\n}", 3, "$.Rewards")]
    [InlineData("fates.json", "{\n  \"Heroes\": [}", 2, "invalid")]
    [InlineData("shop.json", "{}", 1, "no file that the world reads")]
    [InlineData("events/sale.jsn", "{}", 1, "no file that the world reads")]
    public void AMistakeIsToldOnceWhereItStands(string file, string text, int line, string reason)
    {
        // With this table the rule on heroes reads the fates, too.
        content["settings/cards.tsv"] = "id";
        content[$"world/{file}"] = text;
        var mistake = Assert.Single(content.Build());
        Assert.StartsWith($"world/{file}({line}): error: ", mistake);
        Assert.Contains(reason, mistake);
    }
}
