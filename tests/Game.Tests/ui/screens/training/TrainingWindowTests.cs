/*
 * Plays training from the opening of a group to keeping or dropping the outcomes, with the world
 * answering. Prices, free attempts and outcomes come from there, and Ask and Change read and set
 * its state directly. The first test is one long story: each part starts with the points, diamonds
 * and choices that the part before has left, so its steps can't be reordered. Because an outcome
 * may already be chosen when it appears, IsFirstChosen is asked before a press that would switch
 * it the wrong way.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>A group is opened, trained and made better, against the world.</summary>
public sealed class TrainingWindowTests : WindowTests
{
    [Fact]
    public void WhatIsKeptIsSeenInTheGroup()
    {
        // The figures are set in the world and in the client alike, because a change made directly
        // in the world doesn't go through the client.
        game.Change("Ann", static state => (state.Player.Level, state.Player.TrainingPoint, state.Player.Gems) = (28, 100, 50));
        (Global.player!.Level, Global.player.TrainingPoint, Global.player.Gems) = (28, 100, 50);
        UIManager.Instance.OpenUIAsync("TrainingUI");
        game.UntilText("Reach Lv.28");
        game.Click("begin");
        game.UntilText("0/60");
        game.UntilText("Free");
        game.Click("once");
        game.UntilText("Choose what to keep");
        if (!IsFirstChosen())
            game.Click("0");

        // It lies where "Train" was pressed.
        game.Click("cancel");
        game.UntilText("Leave without keeping what this training has brought?");
        game.Click("okBtn");
        game.Until(() => !game.Texts.Contains("Free"));
        // Fixes the chance behind the ten outcomes that follow, so the sum that is kept stays the
        // same from run to run.
        Tell("seed 1");

        // Ten at once cost ten times as much, and diamonds are asked about.
        game.Click("medium");
        game.Click("ten");
        game.UntilText("spend 100 Diamonds to train?");
        game.Click("cancelBtn");
        game.Click("normal");
        game.Click("ten");
        game.UntilText("Choose what to keep");
        var list = UIManager.Instance.getUI<UGUI_TrainingUI>("TrainingUI")!.mAttriMainGrid.Object;
        Assert.True(list.Get<Rect>()!.Height <= list.Parent!.Get<Rect>()!.Height, "All ten are seen at once.");
        var outcomes = Ask(static me => me.State.Training.Results);
        // Adds up the life of the outcomes that are switched on. A cell is named after the place
        // of its outcome in the world's results, so the name serves as the index.
        var kept = UIManager.Instance.getUI("TrainingUI")!.Object.GetInChildren<UGUI_TrainingAttriElement>().Where(static cell => cell.mSelect[0].IsSwitchedOn)
            .Sum(cell => outcomes[int.Parse(cell.Object.Name)][MagicAttribute.MA_Life]);
        Assert.InRange(kept, 1, 600);
        game.Click("save");
        game.UntilText($"{kept}/600");
        // The first training was free and the question about diamonds was declined, so ten
        // trainings at 10 points have used up exactly the 100.
        Assert.Equal(0, Ask(static me => me.State.Player.TrainingPoint));

        // Nobody is asked for diamonds where the points are missing.
        game.Click("medium");
        game.Click("once");
        game.UntilText("Not enough resources, cannot train.");
        Assert.Null(Message.Instance.Shown);

        // What was paid for with diamonds isn't dropped without a word.
        game.Change("Ann", static state => (state.Player.TrainingPoint, state.Player.Gems) = (10, 10));
        (Global.player.TrainingPoint, Global.player.Gems) = (10, 10);
        game.Click("once");
        game.UntilText("spend 10 Diamonds to train?");
        game.Click("okBtn");
        game.UntilText("Choose what to keep");
        // Three ways out are tried in turn: closing, saving with nothing chosen, and dropping. All
        // of them must name the 10 diamonds, and the first two are called off so that the outcome
        // is still there for the next.
        game.Click("closeBtn");
        game.UntilText("You paid 10 Diamonds for this training.");
        game.Click("cancelBtn");
        if (IsFirstChosen())
            game.Click("0");
        game.Click("save");
        game.UntilText("You paid 10 Diamonds for this training.");
        game.Click("cancelBtn");
        game.Click("cancel");
        game.UntilText("You paid 10 Diamonds for this training.");
        game.Click("okBtn");
        game.Until(() => !game.Texts.Contains("Choose what to keep"));

        // The day changes in the world first and the client is told afterwards; the free attempt
        // then comes back.
        Tell("next-day");
        UIManager.Instance.OnNewDay();
        game.UntilText("Free");
        game.Click("once");
        game.UntilText("Choose what to keep");

        // Nor is what cost nothing.
        if (IsFirstChosen())
            game.Click("0");
        game.Click("save");
        game.UntilText("You have chosen nothing.");
        game.Click("cancelBtn");
        // Chooses the outcome again, so the question that follows is about leaving, not about an
        // empty choice.
        game.Click("0");
        game.Click("closeBtn");
        game.UntilText("Leave without keeping what this training has brought?");
        game.Click("okBtn");
        Assert.Null(UIManager.Instance.getUI("TrainingUI"));
    }

    [Fact]
    public void OutcomesAreKeptWhereTheyWereTrained()
    {
        Tell("level 60");
        UIManager.Instance.OpenUIAsync("TrainingUI");
        game.UntilText("Reach Lv.28");
        game.Click("begin");
        game.UntilText("Free");
        // Holds the answer back, so another group can be opened between the request and its
        // outcome. The outcome must still appear, and be kept, where it was trained.
        game.HasPromptAnswers = false;
        game.Click("once");
        var window = UIManager.Instance.getUI<UGUI_TrainingUI>("TrainingUI")!;
        window.onClickGroup(window.mMainPageGrid.Object.GetInChildren<UGUI_JewelGemElement>().Last());
        game.UntilText("Choose what to keep");

        // What the world tells anew takes nothing away.
        game.HasPromptAnswers = true;
        // Asks for the training again while an outcome waits to be kept; the fresh answer must not
        // clear it from the window.
        GameUpdate.Instance.Client!.getTrainingInfo();
        game.Runtime.Advance(0.1);
        if (!IsFirstChosen())
            game.Click("0");
        game.Click("save");
        game.Until(() => !game.Texts.Contains("Choose what to keep"));
        // The world holds no outcome any more, so saving has reached it and hasn't just emptied
        // the window.
        Assert.Empty(Ask(static me => me.State.Training.Results));
    }

    /// <summary>
    /// Tells whether the first outcome is switched on. It throws when the window is closed or shows
    /// no outcome, so the text "Choose what to keep" has to be awaited before.
    /// </summary>
    private static bool IsFirstChosen() => UIManager.Instance.getUI("TrainingUI")!.Object.GetInChildren<UGUI_TrainingAttriElement>().First().mSelect[0].IsSwitchedOn;
}
