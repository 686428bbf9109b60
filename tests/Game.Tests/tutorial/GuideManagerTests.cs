/*
 * Runs guides from a table built in the test. Add collects rows, Begin loads them and starts the
 * manager, and Happen raises a trigger and lets time pass so that the manager can act on it.
 * Guides then end by clicks, by texts given to TryCompleteGuide or reported by effects and marks,
 * or by skipping. The results show in currentGuide and in the completed groups of GuideData.
 */
using System.Numerics;
using Engine;
using static Game.GuideDef;
using static Game.GuideDef.EGuideTriggerType;

namespace Game.Tests;

/// <summary>Guides that are rows of a table.</summary>
public sealed class GuideManagerTests : IDisposable
{
    /// <summary>
    /// Talk and Wait go into the tenth column. A Talk ends when its words are clicked away, a Wait
    /// when the text in its done column is reported.
    /// </summary>
    private const int Talk = 0;
    private const int Wait = 2;

    private readonly GameStage stage = new();
    /// <summary>
    /// The first line stands for the table's heading and is no guide, so the rows of Add start at
    /// the second.
    /// </summary>
    private readonly List<string> rows = ["heading"];

    private static GuideManager Guides => GuideManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AGroupRunsNodeByNodeAndOnlyOnce()
    {
        // The verbatim string keeps the backslash and n as two characters, which the guide turns
        // into a line break when it shows them. A real line break would cut the row in two, as
        // Begin joins rows with one.
        Add(11, 1, EGT_LEVEL_UP, 5, "", Talk, words: @"First\nSecond");
        // Waits for the same level as group 1, which is served first. Only when level 5 is raised
        // again, with group 1 complete, does 21 begin.
        Add(21, 2, EGT_LEVEL_UP, 5, "", Talk, words: "Too late");
        Add(12, 1, EGT_AUTO_TRIGGER, 0, "", Wait, done: "moved", tips: "Move");
        Add(13, 1, EGT_STRING_TRIGGER, 0, "city", Talk, words: "Third");
        Begin();

        Happen(EGT_LEVEL_UP, 4);
        Assert.Null(Guides.currentGuide);
        Happen(EGT_LEVEL_UP, 5);
        Assert.Equal((11, 1), (Guides.currentGuide!.ID, Guides.GetCurrentGroupID()));
        // Gives the talk time to be typed out before its text is compared.
        stage.Runtime.Advance(1);
        Assert.Equal("First\nSecond", GuideUI.Instance!.mTalkText.Text);

        stage.Click("click");
        stage.Runtime.Advance(0.1);
        // Node 12 has begun without a call of Happen, because its trigger is automatic.
        Assert.Contains("Move", stage.Texts);
        Assert.False(Guides.TryCompleteGuide("stood"));
        Assert.True(Guides.TryCompleteGuide("moved"));
        stage.Runtime.Advance(0.1);
        // Node 12 is done but stays current, since 13 waits for the text "city".
        Assert.Equal(12, Guides.currentGuide.ID);
        Happen(EGT_STRING_TRIGGER, 0, "city");
        Assert.Equal(13, Guides.currentGuide.ID);

        stage.Runtime.Advance(1);
        stage.Click("click");
        stage.Runtime.Advance(0.1);
        Assert.Equal((null, true), (Guides.currentGuide, GuideData.Instance.IsComplete(1)));
        Happen(EGT_LEVEL_UP, 5);
        Assert.Equal(21, Guides.currentGuide!.ID);
    }

    [Fact]
    public void AGroupBeginsOnlyInItsOrder()
    {
        // Either group in "3||5" is enough: only 5 is complete, and group 1 begins.
        Add(11, 1, EGT_AUTO_TRIGGER, 0, "", Talk, front: "3||5");
        // The same completed group 5 shuts group 2 out, so after group 1 is skipped nothing runs
        // and the group ID is -1.
        Add(21, 2, EGT_AUTO_TRIGGER, 0, "", Talk, mutex: 5);
        Begin();
        GuideData.Instance.AddCompleteGroup(5);
        Happen(EGT_AUTO_TRIGGER);
        Assert.Equal(1, Guides.GetCurrentGroupID());
        Guides.SkipGuide();
        Happen(EGT_AUTO_TRIGGER);
        Assert.Equal(-1, Guides.GetCurrentGroupID());
    }

    [Fact]
    public void WhoeverGetsNoFurtherMaySkipAGuide()
    {
        Add(11, 1, EGT_AUTO_TRIGGER, 0, "", Wait, done: "moved", tips: "Move", canSkip: 1);
        Begin();
        Happen(EGT_AUTO_TRIGGER);
        Assert.DoesNotContain("Skip", stage.Texts);
        // Skip is missing at first and offered once the player has been stuck for twelve seconds.
        stage.Runtime.Advance(12);
        Assert.Contains("Skip", stage.Texts);
        GuideUI.Instance!.AskForSkip(true, false);
        // A skipped group counts as complete.
        Assert.Equal((null, true), (Guides.currentGuide, GuideData.Instance.IsComplete(1)));
    }

    [Theory]
    [InlineData("Blink", nameof(GuideUI.PlayerScreenBlink))]
    [InlineData("BlackScreen", nameof(GuideUI.PlayerScreenToBlack))]
    [InlineData("WaitMillisecond", nameof(GuideUI.WaitMillisecond), 500)]
    public void EffectsReportTheirEnd(string end, string effect, object? argument = null)
    {
        // The done text is what the effect has to report when it ends. Effects are called by name,
        // and the argument stays null for those that take none.
        Add(11, 1, EGT_AUTO_TRIGGER, 0, "", Wait, done: end);
        Begin();
        Happen(EGT_AUTO_TRIGGER);
        Engine.Operations.Call(GuideUI.Instance!, effect, argument);
        // Checked at 0.2 and again at 1.7 seconds, so an effect that reports at once fails as
        // surely as one that never does. The wait of 500 milliseconds ends between the two.
        stage.Runtime.Advance(0.2);
        Assert.False(GuideData.Instance.IsComplete(1));
        stage.Runtime.Advance(1.5);
        Assert.True(GuideData.Instance.IsComplete(1));
    }

    [Fact]
    public void MarksOnTheMapTellThatTheHeroIsThere()
    {
        // Three waiting nodes in a row, so the current ID tells which reports have arrived: the
        // mark being set, the hero reaching it, and the arrow's target being reached.
        Add(11, 1, EGT_AUTO_TRIGGER, 0, "", Wait, done: "GuideFightPointSet");
        Add(12, 1, EGT_AUTO_TRIGGER, 0, "", Wait, done: "GuideHeroArrived");
        Add(13, 1, EGT_AUTO_TRIGGER, 0, "", Wait, done: "GuideFightPoint");
        Begin();
        Happen(EGT_AUTO_TRIGGER);
        var hero = new SceneObject("Player", Battle.Begin().Object).Add<ActorBase>();
        // Makes the hero known as the player's before any mark is set.
        GameManager.Instance.mKeyBoardEvent = new SceneObject("keyboardEvent").Add(new keyboardEvent { mPlayer = hero });

        var mark = new SceneObject("mark").Add<GuideHeroPositionCheck>();
        mark.SetTo(new Vector3(9, 0, 0));
        stage.Runtime.Advance(0.2);
        Assert.Equal((12, true), (Guides.currentGuide!.ID, mark.Object.IsActive));
        // One unit from the mark at 9: the arrival is reported and the mark switches itself off.
        hero.Object.Position = new Vector3(8, 0, 0);
        stage.Runtime.Advance(0.2);
        Assert.Equal((13, false), (Guides.currentGuide.ID, mark.Object.IsActive));

        // The target is 12 units away from the hero at 8, and the arrow stays. At 16, with 4 units
        // left, it removes itself and the last node ends.
        hero.Object.Add<GuideArrow>().SetArrow(new Vector3(20, 0, 0));
        stage.Runtime.Advance(0.2);
        Assert.NotNull(hero.Get<GuideArrow>());
        hero.Object.Position = new Vector3(16, 0, 0);
        stage.Runtime.Advance(0.2);
        Assert.Equal((null, true), (hero.Get<GuideArrow>(), GuideData.Instance.IsComplete(1)));
    }

    [Fact]
    public void WhoeverSignsOutLeavesNothingBehind()
    {
        Add(11, 1, EGT_AUTO_TRIGGER, 0, "", Talk, words: "Hello");
        Begin();
        Happen(EGT_AUTO_TRIGGER);
        // Raised without letting time pass, so that it is still pending when the data is cleared.
        // If it survived, the guide would begin again after InitManager.
        Guides.Trigger(EGT_AUTO_TRIGGER, 0, "");
        GameUpdate.Instance.ClearPlayerData();
        Assert.Equal((null, null, false), (Guides.currentGuide, GuideUI.Instance, Guides.IsInit));
        Guides.InitManager();
        stage.Runtime.Advance(0.1);
        Assert.Null(Guides.currentGuide);
    }

    /// <summary>
    /// Writes one row of 22 columns parted by tabs. The order is fixed: tips are the 15th column,
    /// done the 17th and words the 21st, so a tab too many or too few shifts everything behind it.
    /// The trigger is written as its number.
    /// </summary>
    private void Add(
        int id, int group, EGuideTriggerType trigger, int number, string text, int kind,
        string front = "", int mutex = 0, string done = "", string tips = "", string words = "", int canSkip = 0) =>
        rows.Add($"{id}\t{group}\t{front}\t\t{mutex}\t{canSkip}\t{(int)trigger}\t{number}\t{text}\t{kind}\t0\t0\t\t0\t{tips}\t0\t{done}\t\t\t\t{words}\t");

    /// <summary>
    /// Call it after the last Add, as later rows are not loaded. The table has to be there before
    /// the manager starts.
    /// </summary>
    private void Begin()
    {
        Guides.LoadGuideConfig(string.Join('\n', rows));
        Guides.InitManager();
        stage.Runtime.Advance();
    }

    private void Happen(EGuideTriggerType type, int number = 0, string text = "")
    {
        Guides.Trigger(type, number, text);
        stage.Runtime.Advance(0.1);
    }
}
