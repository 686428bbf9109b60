/*
 * Writes chapters as JSON, builds them, and checks the rows that they add to settings/dungeons.tsv
 * or the mistakes told about them. The constructor lays down what a chapter may refer to: maps 3,
 * 104 and 6, units 5, 6 and 7, and icon 8. The numbers in the tests are right or wrong only by
 * these tables, so a change there can turn a good chapter into a bad one. Single tests replace a
 * table or add a window where they need more.
 */
using System.Text;

namespace Content.Tests;

/// <summary>Chapters write the rows of their stages, and tell what is wrong with them.</summary>
public sealed class DungeonTests : IDisposable
{
    /// <summary>
    /// The tests pick cells by position, for instance 18 for gold, 24 for sceneUrl and 26 for
    /// isBoss, so a heading put in before these shifts what they read.
    /// </summary>
    private const string Headings = "id\ttype\tgameType\tgroup\tname\tdescription\tprevious\tlevel\ttimeLimit\tstamina\tattempts\treward\tmonsterReward\texperienceReward\tunused1\tunused2"
        + "\tplayerExperience\theroExperience\tgold\thonour\tseasonPoints\tunused3\tunused4\tunused5\tsceneUrl\ticon\tisBoss\tx\ty";

    private readonly ContentFolder content = new();

    public DungeonTests()
    {
        // The table has headings and no rows, so whatever rows the build gives come from the
        // chapters.
        content["settings/dungeons.tsv"] = Headings + "\n";
        // With the two scenes below, maps 3 and 104 pass. Map 6 stands in the table without a
        // scene, which MistakesAreToldWhereTheyStand needs.
        content["settings/map.tsv"] = "id\tmusic\n3\ta\n104\tb\n6\tc";
        (content["map/map003.txt"], content["map/map004.txt"]) = ("node map003", "node map004");
        content["settings/cards.tsv"] = "id\n5\n6\n7";
        content["pictures/a.txt"] = "picture HeadIcon/8 size=8,8\n  box fill=0000ff\nfamily place/{map:*} size=8,8\n  box fill=0000ff";
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void AStageTakesOverWhatItsChapterAndTheStageThatItRepeatsSay()
    {
        // Shows the three forms of a list: two numbers are the ends of an even climb, so
        // PlayerLevel 1 and 5 give 1, 3, 5 over three stages; three numbers are one for each
        // stage; a single one holds for all.
        content["world/chapters/1.json"] = """
            {"ID": 1, "Normal": {"Map": 3, "PlayerLevel": [1, 5], "Gold": [10, 20, 90], "Experience": [7], "Stages": [
              {"Name": "Gate", "Icon": 8, "Stars": [{"Type": "SCT_NoHeal"}], "Script": []},
              {"Name": "Ford", "Icon": 8, "Stars": [{"Type": "SCT_NoHeal"}], "Map": 104, "Time": 60, "IsBoss": true, "Script": [{"Monster": {"GroupID": 1, "Monsters": [5]}}]},
              {"Name": "Mill", "Icon": 8, "Stars": [{"Type": "SCT_NoHeal"}], "Script": []}
            ]}, "Hard": {"Map": 3, "Stages": [{"Name": "Ford again", "Of": 2, "Joins": [6]}]}}
            """;
        content["world/chapters/2.json"] = """{"ID": 2, "Normal": {"Map": 3, "Stages": [{"Name": "Wood", "Icon": 8, "Stars": [{"Type": "SCT_NoHeal"}], "Script": []}]}}""";
        Assert.Empty(content.Build());
        var rows = Encoding.UTF8.GetString(content.Read("settings", "dungeons.tsv")).Split('\n').Select(static row => row.Split('\t')).ToList();

        // An id is made of 1 for normal or 2 for hard, then three digits for the chapter and three
        // for the stage. The normal stages of both chapters come before the hard one. The empty
        // last item comes from the line break that ends the file.
        Assert.Equal(["id", "1001001", "1001002", "1001003", "1002001", "2001001", ""], rows.Select(static row => row[0]));
        // What comes before, level, time, stamina, gold, map, boss.
        Assert.Equal(["0 1 240 6 10 3 0", "1001001 3 60 6 20 104 1", "1001002 5 240 6 90 3 0", "1001003 1 240 6 0 3 0", "1001003 1 60 12 0 104 1"],
            rows[1..^1].Select(static row => string.Join(' ', row[6], row[7], row[8], row[9], row[18], row[24], row[26])));
    }

    [Fact]
    public void MistakesAreToldWhereTheyStand()
    {
        content["world/chapters/1.json"] = """
            {"ID": 1, "Normal": {"Map": 3, "Stages": [
              {"Name": "Gate", "Icon": 8, "Script": [
                {"Monster": {"GroupID": 1, "Monstrs": [5]}}
              ]}
            ]}}
            """;
        // Only the beginning is compared, as the rest of the sentence is the JSON reader's own
        // wording.
        Assert.StartsWith("world/chapters/1.json(3): error: The JSON property 'Monstrs'", Assert.Single(content.Build()));

        content["world/chapters/1.json"] = """
            {"ID": 1, "Name": "Gate", "Normal": {"Map": 3, "Gold": [1, 2, 3], "Stages": [
              {"Name": "Gate", "Icon": 8, "Script": []}
            ]}, "Hard": {"Stages": [
              {"Name": "Ford", "Of": 2},
              {"Name": "Mill", "Of": 1, "Joins": [5]}
            ]}}
            """;
        Assert.Equal(
            [
                "world/chapters/1.json(2): error: Chapter 1 has 3 numbers as Gold for 1 stages; a list holds one number, two, or one for each.",
                "world/chapters/1.json(4): error: 2001001 Ford repeats stage 2, which is no normal one of its chapter.",
                "world/chapters/1.json(5): error: 2001002 Mill has nobody whom others could join."
            ],
            content.Build());

        content["world/chapters/1.json"] = """
            {"ID": 1, "Normal": {"Map": 9, "Stages": [
              {"Name": "Gate", "Icon": 4, "Stars": [{"Type": "SCT_NoHeal"}], "Script": [{"Animation": {"AnimationID": 3}}, {"Movie": {"MovieID": 4}}, {"Monster": {"GroupID": 1, "Monsters": [5, 55]}}]},
              {"Name": "Ford", "Map": 6, "Icon": 8, "Stars": [{"Type": "SCT_NoHeal"}], "Script": []}
            ]}}
            """;
        // Mistakes on the same line come in the order of their words. Unit 5 is known, so only 55
        // is told. Ford names a map of its own and so has nothing to do with the unknown map 9 of
        // the chapter.
        Assert.Equal(
            [
                "world/chapters/1.json(2): error: 1001001 Gate has the unknown icon 4",
                "world/chapters/1.json(2): error: 1001001 Gate has the unknown unit 55",
                "world/chapters/1.json(2): error: 1001001 Gate lies on the unknown map 9",
                "world/chapters/1.json(2): error: 1001001 Gate shows the missing film 4",
                "world/chapters/1.json(2): error: 1001001 Gate tells the missing story 3",
                "world/chapters/1.json(3): error: 1001002 Ford lies on map 6, which has no scene"
            ],
            content.Build());
    }

    /// <summary>A defence sends two groups at a time, and is over when its boss has fallen.</summary>
    [Fact]
    public void TheBossOfADefenceComesWithTheLastWave()
    {
        // 37 tabs put isBoss into the 38th column, with nameless ones between it and the id. The
        // rows below use the same gap, which makes unit 6 the boss and 5 an ordinary one.
        string between = new('\t', 37);
        content["settings/cards.tsv"] = $"id{between}isBoss\n5{between}0\n6{between}1";
        content["world/chapters/1.json"] = """
            {"ID": 1, "Normal": {"Map": 3, "Stages": [
              {"Name": "Gate", "Icon": 8, "Game": "GT_Defense", "Stars": [{"Type": "SCT_NoHeal"}], "Script": [
                {"Monster": {"GroupID": 1, "Monsters": [5]}}, {"Monster": {"GroupID": 2, "Monsters": [6]}},
                {"Monster": {"GroupID": 1, "Monsters": [5]}}, {"Monster": {"GroupID": 2, "Monsters": [5]}}
              ]},
              {"Name": "Ford", "Icon": 8, "Game": "GT_Defense", "Stars": [{"Type": "SCT_NoHeal"}], "Script": [
                {"Monster": {"GroupID": 1, "Monsters": [5]}}, {"Monster": {"GroupID": 2, "Monsters": [5]}},
                {"Monster": {"GroupID": 1, "Monsters": [6]}}, {"Monster": {"GroupID": 2, "Monsters": [5]}}
              ]}
            ]}}
            """;
        // Two groups make a wave, so four make two. In Gate the boss is in the second group, thus
        // in the first wave, with another behind it. In Ford he is in the third group, which
        // belongs to the last wave, and the one group after him comes along with him.
        Assert.Equal(["world/chapters/1.json(2): error: 1001001 Gate has more waves behind its boss, who ends it"], content.Build());
    }

    /// <summary>A further stage needs its place on the map, and its number in each list of the chapter; both is told at once.</summary>
    [Fact]
    public void AStageTooManyIsToldOnce()
    {
        // Two elements bound to mSceneElements are places for two normal stages;
        // mHeroSceneElements gives one place to the hard stages.
        content["ui/DungeonSceneUI.txt"] = """
            window DungeonSceneUI
              box common
                box s1 bind=mSceneElements
                box s2 bind=mSceneElements
              box hard
                box s1 bind=mHeroSceneElements
            """;
        content["world/chapters/1.json"] = """
            {"ID": 1, "Normal": {"Map": 3, "Level": [4, 5, 5, 7], "Gold": [10, 20, 30, 90], "Stages": [
              {"Name": "Gate", "Icon": 8, "Stars": [{"Type": "SCT_NoHeal"}], "Script": []},
              {"Name": "Ford", "Icon": 8, "Stars": [{"Type": "SCT_NoHeal"}], "Script": []},
              {"Name": "Mill", "Icon": 8, "Stars": [{"Type": "SCT_NoHeal"}], "Script": []}
            ]}, "Hard": {"Map": 3, "Stages": [
              {"Name": "Gate again", "Of": 1}
            ]}}
            """;
        // The third stage, Mill, is the one without a place, while the single hard stage fits.
        // Both lists that are too long share one sentence. The window may have mistakes of its own
        // here, so only those under world are compared.
        Assert.Equal(
            [
                "world/chapters/1.json(2): error: Chapter 1 has 4 numbers as Level, 4 numbers as Gold for 3 stages; a list holds one number, two, or one for each.",
                "world/chapters/1.json(4): error: 1001003 Mill has no place on the map of ui/DungeonSceneUI.txt"
            ],
            content.Build().Where(static mistake => mistake.StartsWith("world", StringComparison.Ordinal)));
    }
}
