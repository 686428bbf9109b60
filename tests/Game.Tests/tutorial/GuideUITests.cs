/*
 * Checks the overlay that types talks, lights one button of a window, places words and an arrow
 * beside it and offers Skip. Light opens MailUI and lights one of its buttons; the tests then
 * click, press keys or pass time and look at which texts are shown and which buttons still answer.
 * GuideUI remembers what it has said and what was done, so the order of calls within a test
 * matters.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>What lies over all windows and leads the player.</summary>
public sealed class GuideUITests : IDisposable
{
    private readonly GameStage stage = new();

    public GuideUITests()
    {
        // Only the first button does something by itself: it closes the window, which shows that a
        // press got through. The page covers the whole window but stays inactive until a test
        // switches it on.
        stage.Add("MailUI", """
            window MailUI
              TestWindow
              row list at=0,0 size=600,60
                button first picture=kit/plus size=100,50 on=CloseSelf
                button second size=100,50
                button third size=100,50
              panel page inset=0 active=no
            """);
        // Has to run before the property Guide is used, which takes the instance for granted.
        GuideManager.Instance.InitManager();
    }

    private static GuideUI Guide => GuideUI.Instance!;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ATalkIsTypedAndReadLineByLine()
    {
        var ends = 0;
        // The empty line is passed over. One letter appears per step, and colour tags do not count
        // as letters: each is written whole and closed at once, so five steps show "abcde" without
        // ever showing half a tag.
        Guide.PlayTalk(1021, ["", "a<color=#FF0000>bcd</color>e", "Next."], () => ends++);
        string[] typed = ["a", "a<color=#FF0000>b</color>", "a<color=#FF0000>bc</color>", "a<color=#FF0000>bcd</color>", "a<color=#FF0000>bcd</color>e"];
        foreach (var text in typed)
        {
            Assert.Equal((text, false), (Guide.mTalkText.Text, Guide.mNoticeArrow.IsActive));
            stage.Runtime.Advance();
        }

        Assert.True(Guide.mNoticeArrow.IsActive);
        // The first click moves on to "Next.", the second completes it without waiting for the
        // typing. Neither ends the talk.
        Guide.OnClickMask();
        Guide.OnClickMask();
        stage.Runtime.Advance();
        Assert.Equal(("Next.", 0), (Guide.mTalkText.Text, ends));
        Guide.OnClickMask();
        // The callback is not dropped when the talk ends: each further click calls it again, until
        // ClearCallback.
        Guide.OnClickMask();
        Assert.Equal(2, ends);
        Guide.ClearCallback();
        Guide.OnClickMask();
        Assert.Equal(2, ends);
    }

    [Fact]
    public void OnlyTheLitButtonCanBePressed()
    {
        Light("second", "Press this");
        // The dark lies over all but the lit button, so a click on another one finds it covered.
        Assert.Throws<InvalidOperationException>(() => stage.Click("first"));

        // The others stay where they are, and nothing remains of it.
        var pressed = 0;
        var list = UIManager.Instance.getUI("MailUI")!.Object.GetInChildren<Button>().ToList();
        list[1].Clicked += () => pressed++;
        var places = list.ConvertAll(static b => b.Object.LocalPosition);
        stage.Click("second");
        Assert.Equal(1, pressed);
        // Enter presses the lit button just as a click does, and no longer does so after ClearAll.
        PressEnter();
        Assert.Equal(2, pressed);
        Assert.Contains("Press this", stage.Texts);
        Assert.Equal(places, list.ConvertAll(static b => b.Object.LocalPosition));
        Guide.ClearAll();
        Assert.DoesNotContain("Press this", stage.Texts);
        PressEnter();
        Assert.Equal(2, pressed);
        stage.Click("first");
        Assert.Null(UIManager.Instance.getUI("MailUI"));

        void PressEnter()
        {
            stage.Runtime.Single<Input>().Press(Key.Enter);
            // Time passes both while the key is down and after its release, so the next press
            // counts as a new one.
            stage.Runtime.Advance(0.1);
            stage.Runtime.Single<Input>().Release(Key.Enter);
            stage.Runtime.Advance(0.1);
        }
    }

    [Fact]
    public void NobodyIsToldTheSameTwiceInARow()
    {
        Guide.PlayTalk(1021, ["Press this"], static () => { });
        // The talk has just said these words, so the button is lit without them.
        Light("second", "Press this");
        Assert.DoesNotContain("Press this", stage.Texts);
        Light("third", "And this");
        Assert.Contains("And this", stage.Texts);

        // Whoever signs in next has read none of it.
        UIManager.Instance.onLogout();
        Light("third", "And this");
        Assert.Contains("And this", stage.Texts);
    }

    [Fact]
    public void WhatWasDoneOnceIsSaidByTheArrowAlone()
    {
        Light("first", "Press this");
        // The press on "first" counts as done only while this button is lit, so time passes before
        // the click.
        Guide.LetWait();
        stage.Runtime.Advance(0.1);
        stage.Click("first");
        stage.Runtime.Advance(0.1);
        Assert.False(Guide.mArrowParent.IsActive);

        // Other words come in between, so the rule against repeating the last words cannot be what
        // keeps "Press this" away. It is missing because "first" was pressed before, and the arrow
        // alone is left.
        Light("second", "And this");
        Light("first", "Press this");
        Guide.LetWait();
        stage.Runtime.Advance(0.1);
        Assert.Equal((false, true), (stage.Texts.Contains("Press this"), Guide.mArrowParent.IsActive));
    }

    [Theory]
    [InlineData("second")]
    [InlineData("missing")]
    public void NobodyIsHeldByAButtonThatLeadsNowhere(string button)
    {
        Light(button, "Press this");
        // "second" has no action, so pressing it leads nowhere, while "missing" is not in the
        // window at all. In both cases the other buttons are free again after five seconds.
        if (button == "second")
            stage.Click(button);
        stage.Runtime.Advance(5);
        stage.Click("first");
        Assert.Null(UIManager.Instance.getUI("MailUI"));
    }

    /// <summary>Presses beside all buttons end nothing.</summary>
    [Theory]
    [InlineData("first", true, true)]
    [InlineData("first", false, false)]
    [InlineData("", true, false)]
    public void WhoeverPressesSomethingElseHasDoneWithALesson(string pressed, bool isLesson, bool isOver)
    {
        var ends = 0;
        Guide.PlayTalk(1021, ["Look at this!"], null);
        Light("second", "Press this");
        // The second argument makes the guide a lesson that a press on another button ends. With
        // null, such a press ends nothing and the words stay.
        Guide.OfferSkip(() => ends++, isLesson ? Guide.DoWithout : null);
        stage.Runtime.Advance();
        // An empty name matches no button, so the click goes to (300, -300), beside the row.
        var rect = UIManager.Instance.getUI("MailUI")!.Object.GetInChildren<Button>().FirstOrDefault(b => b.Object.Name == pressed)?.Get<Rect>();
        var (x, y) = rect?.PointToCanvas(rect.Area.Center) is { } place ? (place.X, place.Y) : (300, -300);
        stage.Click(x, y);
        // Where the lesson ends, the press also reaches "first" itself and closes the window: one
        // click does both.
        Assert.Equal((isOver, isOver), (ends == 1, UIManager.Instance.getUI("MailUI") is null));
        Assert.Equal(!isOver, stage.Texts.Contains("Press this"));
    }

    [Fact]
    public void WhatCanWaitMakesWayForWhatOpensAboveIt()
    {
        Light("second", "Press this");
        // After this the guide holds nobody: it hides while something lies above its button,
        // returns when that is gone, and lets other buttons be pressed, as the click on "first"
        // shows below.
        Guide.LetWait();
        Assert.Contains("Press this", stage.Texts);
        stage.Add("ChatUI", "window ChatUI\n  TestWindow\n  button ground inset=0");
        stage.Open<TestWindow>("ChatUI");
        stage.Runtime.Advance();
        Assert.DoesNotContain("Press this", stage.Texts);
        UIManager.Instance.CloseUI("ChatUI");
        stage.Runtime.Advance(0.1);
        Assert.Contains("Press this", stage.Texts);

        // So it does for a page of its own window.
        var page = UIManager.Instance.getUI("MailUI")!.Object.Find("page")!;
        page.SetActive(true);
        stage.Runtime.Advance(0.1);
        Assert.DoesNotContain("Press this", stage.Texts);
        page.SetActive(false);
        stage.Runtime.Advance(0.1);
        Assert.Contains("Press this", stage.Texts);
        stage.Click("first");
        stage.Runtime.Advance();
        // With the window closed by the player, the guide stops wanting the button and does not
        // wait for it to return.
        Assert.Null(Guide.Wanted);
    }

    [Fact]
    public void AButtonIsLitAsSoonAsItStandsThere()
    {
        // No button has this name yet. Ten seconds later the guide still looks for it, and the
        // renamed third button is lit.
        Light("late", "Press this");
        stage.Runtime.Advance(10);
        var third = UIManager.Instance.getUI("MailUI")!.Object.GetInChildren<Button>().Last().Object;
        third.Name = "late";
        TweenPosition.Begin(third.Parent!, 0.3f, new Vector3(100, 0, 0));
        // At 0.2 of 0.3 seconds the row is still moving and nothing is lit. At 0.5 it stands
        // still, and the words and the dark appear.
        stage.Runtime.Advance(0.2);
        Assert.DoesNotContain("Press this", stage.Texts);
        stage.Runtime.Advance(0.3);
        Assert.Contains("Press this", stage.Texts);
        Assert.Throws<InvalidOperationException>(() => stage.Click("first"));
        third.SetActive(false);
        // No time passes before this check: the words go in the moment the button is switched off.
        Assert.DoesNotContain("Press this", stage.Texts);
    }

    [Fact]
    public void WithoutTheDarkAllOtherButtonsWork()
    {
        stage.Open<TestWindow>("MailUI");
        // Differs from Light chiefly in noMask, so "first" can be pressed, and pressing it takes
        // the words away.
        Guide.SetLightButton("MailUI", "second", true, "Press this", 0, 0, true, noMask: true, true, true);
        stage.Runtime.Advance();
        Assert.Contains("Press this", stage.Texts);
        stage.Click("first");
        Assert.DoesNotContain("Press this", stage.Texts);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-200, 0)]
    [InlineData(0, 200)]
    [InlineData(-400, 250)]
    public void WordsStandWhereThereIsRoom(float x, float y)
    {
        Light("second", "Press this");
        // The row moves after its button was lit, so the words have to find their place anew
        // beside it, near an edge as well.
        UIManager.Instance.getUI("MailUI")!.Object.Find("list")!.LocalPosition = new(x, y, 0);
        LitPlace.Check(stage.Runtime);
        Assert.True(Guide.mTipsPanel.IsActive);
    }

    [Fact]
    public void NoGainIsToldBehindSkip()
    {
        Light("second", "Press this");
        Guide.OfferSkip(static () => { });
        var skip = Guide.SkipGuideButton.Get<Rect>()!.OnCanvas;
        foreach (var gain in "abcdefgh")
        {
            Message.Instance.sendHighNotice($"{gain}");
            stage.Runtime.Advance(0.4);
            // Checked after each of the eight gains, so a pile of lines that grows up to Skip
            // would be caught.
            Assert.All(UIManager.Instance.mHighNoticeUI!.Object.GetInChildren<Label>(), line => Assert.True(line.Rect.OnCanvas.Center.Y < skip.Y));
        }
    }

    /// <summary>In the corner, there is room to its right and below it.</summary>
    [Fact]
    public void TheArrowLeavesLettersSomeAir()
    {
        stage.Add("ChatUI", """
            window ChatUI
              TestWindow
              button back left=10 top=6 size=64,60
              text name "Normal" left=136 top=16 size=120,40 font=24 valign=middle
            """);
        var window = stage.Open<TestWindow>("ChatUI").Object;
        stage.Runtime.Advance();
        // The button ends at x = 74 and the name begins at 136, which leaves 62 between them. That
        // is too tight, so the arrow asked for at 180 is turned to 270.
        Assert.Equal(270, new GuideRoom(window.Find("back")!, Guide.SkipGuideButton).Arrow(180).Angle);
    }

    /// <summary>
    /// Opens MailUI first, as the button is looked for in that window, and ends with one step of
    /// time, after which words and arrow can be checked. The button need not exist.
    /// </summary>
    private void Light(string button, string tips)
    {
        stage.Open<TestWindow>("MailUI");
        Guide.SetLightButton("MailUI", button, true, tips, 180, 0, true, false, true, true);
        stage.Runtime.Advance();
    }
}
