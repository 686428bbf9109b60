/*
 * Checks how tutorial progress from a text file on this machine is joined with the list the server
 * sends. Load writes the file and has GuideData read it, SessionStage delivers S2C_GuideCompletes,
 * and the outcome is read from the static fields of Global. GuideData.Instance and Global outlive
 * a single test, so what one test sets can reach the next unless it is reset.
 */
using ClientCore;

namespace Game.Tests;

public sealed class GuideDataTests : IDisposable
{
    private readonly SessionStage game = new();

    private static GuideData Guide => GuideData.Instance;

    /// <summary>
    /// Has to carry the same key that Load puts into Global.GuideKey, or the tests would write one
    /// file and GuideData read another.
    /// </summary>
    private static string StepFile => Utils.GetDocumentPath() + "abc_Dawn&7_vo2_GuideData.txt";

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheServersCopyJoinsTheProgressOfThisMachine()
    {
        game.SignIn();
        Load("9");
        Global.GuideSweep = true;
        Guide.SaveGuideData();
        // Ten entries. The step becomes 9, the higher of 9 here and 5 there, and the 2 at index 3
        // is answered with 0.
        List<int> sent = [5, 4, 1, 2, 0, 1, .. Enumerable.Repeat(0, 4)];
        game.Receive(new S2C_GuideCompletes { IDList = sent });

        Assert.Equal((9, 4, true, true), (Global.GuideStep, Global.OpenStep, Guide.isGetServerData, Global.GuideSweep));
        Assert.Equal((true, false, false, true), (Global.GuideAutoFight, Global.GuideActivityDungeon, Global.GuideHeroDungeon, Global.GuideAchieve));
        Assert.Equal("9", File.ReadAllText(StepFile));
        game.Until(() => game.Requests.Count > 0);
        var answer = Assert.IsType<C2S_GuideCompletes>(Assert.Single(game.Requests)).IDList;
        // Index 22 lies beyond the ten entries sent, so its 1 comes from this machine.
        Assert.Equal((36, 9, 4, 1, 0, 1), (answer.Count, answer[0], answer[1], answer[2], answer[3], answer[22]));

        // A list of one entry raises the step and leaves OpenStep at 4.
        game.Receive(new S2C_GuideCompletes { IDList = [12] });
        Assert.Equal((12, 4), (Global.GuideStep, Global.OpenStep));
    }

    /// <summary>The same account may play in several worlds, here in Ann's and in Ben's.</summary>
    [Fact]
    public void ProgressInOneWorldIsNoneInAnother()
    {
        game.SignIn();
        // The order matters: Ben gets 3 despite Ann's 20 before him, and the last row needs Ann's
        // 20 remembered, since the server then knows only 5.
        foreach (var (role, known, step) in (ReadOnlySpan<(string, int, int)>)[("Ann", 20, 20), ("Ben", 3, 3), ("Ann", 20, 20), ("Ann", 5, 20)])
        {
            Load(null);
            Global.player = new Player { UUID = role };
            game.Receive(new S2C_GuideCompletes { IDList = [known] });
            Assert.Equal(step, Global.GuideStep);
        }
    }

    [Theory]
    [InlineData(null, 0)]
    [InlineData("", 0)]
    [InlineData("7\r\n8", 7)]
    [InlineData("7\r", 7)]
    [InlineData("seven", 0)]
    public void AStepIsReadFromTheFirstLine(string? text, int step)
    {
        Load(text);
        Assert.Equal(step, Global.GuideStep);
    }

    [Fact]
    public void FinishedGuidesAreForgottenWithThePlayer()
    {
        Guide.AddCompleteGroup(5);
        Assert.Equal((true, false), (Guide.IsComplete(5), Guide.IsComplete(6)));
        game.Root.ClearPlayerData();
        // After clearing, the step is -1, unlike the 0 of a player whose file holds no number.
        Assert.Equal((false, -1), (Guide.IsComplete(5), Global.GuideStep));
    }

    private static void Load(string? text)
    {
        Global.GuideKey = "abc_Dawn&7_vo2";
        // Null writes nothing, so loading meets the disk as it is; "" writes an empty file.
        if (text is not null)
            Utils.WriteFile(StepFile, System.Text.Encoding.UTF8.GetBytes(text));
        Guide.LoadGuideData();
        Guide.LoadSystemOpenData();
    }
}
