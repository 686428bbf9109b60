/*
 * Sends questions and gold offers through Message.Instance, answers them by mouse or key and
 * checks what the callbacks receive. Ask and Offer build the boxes, and both hand their answers to
 * Answer, which collects them in answers. Clicks by name let time pass first and throw if
 * something covers the target, while clicks by point do neither, which the tests about hasty
 * clicks rely on.
 */
using Engine;
using static Game.eMessageBoxType;

namespace Game.Tests;

public sealed class MessageBoxTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly List<(bool IsOk, bool IsSelected)> answers = [];

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The backdrop answers no, except where OK is the only choice. The tick toggles, so two ticks
    /// report false again, and it is reported with a no as well.
    /// </summary>
    [Theory]
    [InlineData(MB_BothWithoutSel, "okBtn", true, false)]
    [InlineData(MB_BothWithoutSel, "cancelBtn", false, false)]
    [InlineData(MB_BothWithoutSel, "backdrop", false, false)]
    [InlineData(MB_OkWithoutSel, "backdrop", true, false)]
    [InlineData(MB_CancelWithoutSel, "backdrop", false, false)]
    [InlineData(MB_BothWithSel, "tick okBtn", true, true)]
    [InlineData(MB_BothWithSel, "tick tick okBtn", true, false)]
    [InlineData(MB_BothWithSel, "tick backdrop", false, false)]
    public void EachBoxHasItsAnswers(eMessageBoxType type, string clicks, bool isOk, bool isSelected)
    {
        Ask("Leave?", type);
        foreach (var name in clicks.Split(' '))
        {
            // Clicked at a point to the side, since a click by name aims at the middle and throws
            // if something lies over it.
            if (name == "backdrop")
                stage.Click(-600, 0);
            else
                stage.Click(name);
        }

        Assert.Equal([(isOk, isSelected)], answers);
        Assert.Empty(stage.Texts);
    }

    [Theory]
    [InlineData(MB_BothWithoutSel, Key.Escape, false)]
    [InlineData(MB_BothWithoutSel, Key.Enter, true)]
    [InlineData(MB_OkWithoutSel, Key.Escape, true)]
    [InlineData(MB_CancelWithoutSel, Key.Escape, false)]
    public void KeysAnswerToo(eMessageBoxType type, Key key, bool isOk)
    {
        Ask("Leave?", type);
        // A fresh box takes no answer at first, so the key has to wait.
        stage.Runtime.Advance(0.4);
        stage.Runtime.Single<Input>().Press(key);
        // One frame sees the key down and the next sees it up.
        stage.Runtime.Advance();
        stage.Runtime.Single<Input>().Release(key);
        stage.Runtime.Advance();
        Assert.Equal([(isOk, false)], answers);
    }

    [Fact]
    public void ADoublePressAnswersOneQuestion()
    {
        Ask("First?");
        Ask("Second?");
        stage.Runtime.Advance(0.4);
        // No time passes between these clicks, so the second one meets the next question while
        // that is still too fresh to be answered.
        stage.Click(140, -66);
        stage.Click(140, -66);
        Assert.Single(answers);
        Assert.Contains("Second?", stage.Texts);
    }

    /// <summary>The question comes when the first click ends, which is late for a slow hand or a slow picture.</summary>
    [Theory]
    [InlineData(0.2, true)]
    [InlineData(0.4, false)]
    public void TheRestOfADoubleClickLeavesItsQuestionOpen(double pause, bool stays)
    {
        stage.Add("MailUI", "window MailUI\n  TestWindow\n  button buy at=-500,0 size=200,50");
        stage.Open<TestWindow>("MailUI").Object.Child("buy")!.Get<Engine.Button>()!.Clicked += () => Ask("Buy?");
        stage.Press(-500, 0);
        stage.Runtime.Advance(0.2);
        // The click ends here, so the question opens now and the pause counts from this moment.
        // The button lies far to the side, where the second click meets the backdrop: after 0.2
        // seconds the box ignores it and stays, after 0.4 it takes it as a no and closes.
        stage.Release(-500, 0);
        stage.Runtime.Advance(pause);
        stage.Click(-500, 0);
        Assert.Equal(stays, stage.Texts.Contains("Buy?"));
    }

    [Fact]
    public void QuestionsAreAskedOneAfterTheOther()
    {
        Ask("First?");
        Ask("Second?");
        // Dropped because the same text is already waiting. "Fourth?" is dropped for its ID, as 7
        // is taken by "Third?". The default -1 doesn't count as an ID, or "Second?" would have
        // been lost to "First?".
        Ask("Second?");
        Ask("Third?", id: 7);
        Ask("Fourth?", id: 7);
        var asked = new List<string>();
        while (stage.Texts is [var question, ..])
        {
            asked.Add(question);
            stage.Click("okBtn");
        }

        Assert.Equal(["First?", "Second?", "Third?"], asked);
    }

    [Fact]
    public void AnAnswerBelongsToWhatWasClickedBefore()
    {
        stage.Add("MailUI", "window MailUI\n  TestWindow\n  button buy size=200,50");
        var clicked = "";
        // While the callback runs, Clicking must name the button that led to the question and not
        // okBtn, which was clicked last.
        stage.Open<TestWindow>("MailUI").Object.Child("buy")!.Get<Engine.Button>()!.Clicked += () =>
            Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = "Buy?", callback = (_, _) => clicked = Engine.CanvasRoot.Current.Pointers.Clicking!.Name });
        stage.Click("buy");
        stage.Click("okBtn");
        Assert.Equal("buy", clicked);
    }

    [Fact]
    public void AnAnswerMayAskTheSameAgain()
    {
        var tries = 0;
        Message.Instance.sendMessageBox(Question());
        stage.Click("okBtn");
        Assert.Contains("Try again?", stage.Texts);
        stage.Click("okBtn");
        Assert.Empty(stage.Texts);

        // Each question has the same text and ID, so the one being answered must no longer count
        // as waiting when its callback asks again. The first answer makes tries 1 and asks once
        // more, the second makes it 2 and stops.
        sMessageBoxInfo Question() => new()
        {
            szContent = "Try again?",
            nInstanceID = 3,
            callback = (_, _) =>
            {
                if (++tries < 2)
                    Message.Instance.sendMessageBox(Question());
            },
        };
    }

    [Fact]
    public void GoldIsOfferedAgainAfterEveryPurchase()
    {
        var wanted = 0;
        Message.Instance.NextOfferWanted += _ => wanted++;
        Offer(20);
        stage.Click("okBtn");
        Assert.Equal([(true, false)], answers);
        Assert.Equal(1, wanted);

        // The purchase leaves the box open until the next offer comes. Until then, another click
        // is turned down with a notice and doesn't reach the callback.
        stage.Click("okBtn");
        Assert.Contains("Too quick!", stage.Texts);
        Assert.Single(answers);

        Offer(40);
        Assert.Contains("40", stage.Texts);
        // Closing an offer is no answer, so the callback isn't called and the count stays at one.
        stage.Click("closeBtn");
        Assert.DoesNotContain("40", stage.Texts);
        Assert.Single(answers);

        // Whoever wants none is still asked what waits behind it.
        Offer(60);
        Ask("Leave?");
        stage.Click("closeBtn");
        Assert.Contains("Leave?", stage.Texts);
    }

    [Fact]
    public void WhoeverBuysGoldByEnterGoesOnByIt()
    {
        Offer(20);
        Message.Instance.sendBuyGoldNotice(1, 35000, 0);
        stage.Runtime.Advance(0.4);
        // The notice lies before the offer and takes the first Enter, so there are still 0 answers
        // after it. The second Enter buys and makes it 1.
        for (var press = 0; press < 2; press++)
        {
            stage.Runtime.Single<Input>().Press(Key.Enter);
            stage.Runtime.Advance();
            stage.Runtime.Single<Input>().Release(Key.Enter);
            stage.Runtime.Advance(0.5);
            Assert.Equal(press, answers.Count);
        }
    }

    [Fact]
    public void ALongTextGetsATallerBoxThatStaysOnTheScreen()
    {
        // 200 sentences of 19 letters and signs with spaces between them make 3999 characters, far
        // more than the box can show without scrolling.
        Ask(string.Join(" ", Enumerable.Repeat("Words go on and on.", 200)));
        var box = stage.Look().Pieces.First(static p => p.Picture == "kit/dialog").Area;
        Assert.InRange(box.Height, 500, 720);
        Assert.Equal(1, Message.Instance.mMesBox!.Object.GetInChildren<ScrollView>().First().NormalizedPosition.Y, 0.01);
        // A click by name throws for a covered button, so this also shows that the long text
        // leaves OK within reach.
        stage.Click("okBtn");
        Assert.Single(answers);
    }

    private void Offer(int price) => Message.Instance.sendMessageBox(new sMessageBoxInfo
    {
        type = MB_addGoldNewStyle,
        isAddGold = true,
        mNewStyleResaurceNum = price,
        callback = Answer,
    });

    private void Ask(string text, eMessageBoxType type = MB_BothWithoutSel, int id = -1) =>
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = text, type = type, nInstanceID = id, callback = Answer });

    private void Answer(bool isOk, bool isSelected) => answers.Add((isOk, isSelected));
}
