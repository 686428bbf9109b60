/*
 * Puts wrong files into the world and settings folders and checks that the build tells each
 * mistake at its file and line. Some tests write a few small files of their own; others call
 * TakeAll to copy a whole folder of the game's content and then spoil one thing in it. Those
 * depend on the real texts, so changes to the game's content can break them. The copy must come
 * first, as it would write over a spoiled file.
 */
namespace Content.Tests;

/// <summary>What the world couldn't read fails the build.</summary>
public sealed class WorldFileTests : IDisposable
{
    private readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    /// <summary>
    /// The cases cover text that is no JSON, null, misspelt names, values of the wrong kind, a name
    /// given twice, and files whose name or ending nobody reads. The number is the line on which
    /// the mistake stands, counted from 1.
    /// </summary>
    [Theory]
    [InlineData("shops.json", "{\n\n  no JSON", 3, "invalid start")]
    [InlineData("shops.json", "null", 1, "nothing but null")]
    [InlineData("events/sale.json", "{\"Rows\": [\n  {\"Limit\": 1},\n  {\"Limt\": 2}\n]}", 3, "'Limt'")]
    [InlineData("fair/wheel.json", "{\n  \"Every\": \"week\"\n}", 2, "$.Every")]
    [InlineData("states/new.json", "{\n  \"Rewards\": \"0,500;8,5\"\n}", 2, "no list of rewards")]
    [InlineData("states/new.json", "{\n\n  \"Rewards\": [\"0,500\", 7]\n}", 3, "$.Rewards")]
    [InlineData("fates.json", "{\n  \"Heroes\": [}", 2, "invalid")]
    [InlineData("states/new.json", "{\n  \"Rewards\": \"0,500\",\n  \"Rewards\": \"0,600\"\n}", 3, "Duplicate")]
    [InlineData("shop.json", "{}", 1, "no file that the world reads")]
    [InlineData("events/sale.jsn", "{}", 1, "no file that the world reads")]
    public void AMistakeIsToldOnceWhereItStands(string file, string text, int line, string reason)
    {
        // With this table the rule on heroes reads the fates, too.
        content["settings/cards.tsv"] = "id";
        content[$"world/{file}"] = text;
        // Several rules may read the same file, but only one may speak up about it.
        var mistake = Assert.Single(content.Build());
        Assert.StartsWith($"world/{file}({line}): error: ", mistake);
        Assert.Contains(reason, mistake);
        // The JSON reader adds its own LineNumber, counted from 0, which would contradict the line
        // told in front.
        Assert.DoesNotContain("LineNumber", mistake);
    }

    [Fact]
    public void WhatAFileNamesIsThere()
    {
        content["settings/dungeons.tsv"] = "id";
        content["settings/itemmaterial.tsv"] = "type\tid\tname\n5\t30001\tBolt";
        content["world/gift-codes.json"] = "[\n  {\"Code\": \"A\", \"Rewards\": \"0,5;8,5,30001,1\"},\n  {\"Code\": \"B\", \"Rewards\": \"0,5;8,5,30002,1\"}\n]";
        content["world/events/sale.json"] = "{\"ID\": 999}";
        var mistakes = content.Build();
        Assert.Equal(["world/gift-codes.json(3): error: 8,5,30002,1 isn't there"], mistakes.Where(static line => line.Contains("gift-codes")));
        Assert.Contains("world/events/sale.json(1): error: no event has the number 999", mistakes);
    }

    [Theory]
    [InlineData("world", "arena.json")]
    [InlineData("settings", "skills_modified.tsv")]
    public void AFileThatIsGoneIsMissed(string folder, string gone)
    {
        // The rest of the folder has to be there: small folders, as in other tests, build without
        // these files and nobody misses them.
        TakeAll(folder);
        content.Remove($"{folder}/{gone}");
        Assert.Contains($"{folder}/{gone}(1): error: is missing", content.Build());
    }

    /// <summary>The shields of Lamp Glass, which don't burst there, are named in the rules of the lobby.</summary>
    [Fact]
    public void WhatSkillsPromiseTheyDoOnTheBattleServerOrTheRulesNameThem()
    {
        // Another skill with a longer name excuses nobody.
        content["settings/Explain.tsv"] = TakeAll("settings")["Explain.tsv"].Replace("promise: ", "promise: Very Wide Arm, ");
        var rows = TakeAll("world")["skills.json"];
        // Each replacement spoils one entry; a changed number, as 100202 to 100602, makes two
        // mistakes, a skill that is lacking and an entry without a skill. Replace does nothing
        // when it finds no match, so if the wording of skills.json changes, these texts must
        // follow.
        content["world/skills.json"] = rows.Replace("\"100202\"", "\"100602\"").Replace("\"100204\"", "\"100604\"").Replace("\"103104\"", "\"200304\"")
            .Replace("\"T_PassiveMustHit\"", "\"T_PassiveWeakenArmor\"").Replace("[{ \"State\": \"Pierce\" }]", "[{ \"State\": \"Pierce\", \"By\": \"Damage\" }]")
            .Replace("\"Plus\": 1, \"To\": \"Other\", \"Chance\": \"Percent\", \"Rests\": true", "\"Plus\": 1, \"To\": \"Other\", \"Chance\": \"Percent\"")
            .Replace("\"Defence\", \"Seconds\": 5", "\"Defence\", \"Lasts\": \"None\"").Replace("\"201902\"", "\"209902\"");
        // The words after "error: " are sorted by character, and the second sort, which keeps that
        // order among equals, moves those that begin with a digit to the end.
        Assert.Equal(
            [
                "Heroes lacks 100202, Guarded Swing of Masked Corvish, and the lobby's rules don't say so",
                "Heroes lacks 100204, Wide Arm of Masked Corvish, and the lobby's rules don't say so",
                "Kinds lacks T_PassiveMustHit, the kind of skill 902101",
                "T_PassiveWeakenArmor belongs to no skill",
                "100602 belongs to no skill",
                "102304 doesn't read the cooldown that Two for One of Marksman Pravel promises, and the lobby's rules don't say so",
                "105304 doesn't read the effectNumber that Thin Armour of Hask the Nose promises, and the lobby's rules don't say so",
                "105304 reads Damage, which the skill doesn't have",
                "107410 needs a time for Defence",
                "209902 belongs to no skill"
            ],
            content.Build().Where(static line => line.StartsWith("world/skills.json")).Select(static line => line.Split("error: ")[1])
                .Order(StringComparer.Ordinal).OrderBy(static line => char.IsDigit(line[0])));
    }

    /// <summary>Other rules need the same text, and end by it.</summary>
    [Fact]
    public void AWrongWordInTheTextOfASkillIsToldWhereItStands()
    {
        TakeAll("world");
        var rows = TakeAll("settings")["skills_modified.tsv"].Split('\n');
        rows[1] = rows[1].Insert(rows[1].IndexOf('}'), "s");
        content["settings/skills_modified.tsv"] = string.Join('\n', rows);
        Assert.Contains(content.Build(), static line => line.StartsWith("settings/skills_modified.tsv(2): error: Skills have no number"));
    }

    [Fact]
    public void ATableHasNoLettersAmongItsNumbersAndNoOtherEncoding()
    {
        // The life of the bear ends in the letter O, not a zero, and stands among real numbers.
        // The names are letters throughout and give no mistake.
        content["settings/beasts.tsv"] = "id\tname\tlife\n1\tWolf\t10\n2\tBear\t3O\n3\tFox\t5";
        // A lone 0xE9 opens a longer sequence in UTF-8 that never comes. Write takes raw bytes, as
        // the indexer would encode them properly.
        content.Write("settings/story_1.tsv", [.. "who\ntext\nCaf"u8, 0xE9]);
        Assert.Equal(
            [
                "settings/beasts.tsv(3): error: has \"3O\" among the numbers of life",
                "settings/story_1.tsv(3): error: isn't written in UTF-8",
            ],
            content.Build());
    }

    /// <summary>Takes the files of a folder of the game's own content.</summary>
    private Dictionary<string, string> TakeAll(string folder)
    {
        // Goes up five folders from where the tests run to reach content, so they must run from
        // their usual build folder. Files in subfolders are not taken.
        var files = Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "../../../../../content", folder)).ToDictionary(static file => Path.GetFileName(file), File.ReadAllText);
        foreach (var (name, text) in files)
            content[$"{folder}/{name}"] = text;
        return files;
    }
}
