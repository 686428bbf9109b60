/*
 * Plays the sharing window against the world and compares the player's gold and counts there with
 * what the window says. A share runs from the callback with its link over a day kept in the
 * preferences to the gold that the world pays. An invitation runs from the typed code to the
 * world's answer and the host's count.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>What players earn who tell others of the game, against the world.</summary>
public sealed class SharingWindowTests : WindowTests
{
    private static int DayOfShare => Runtime.Current.Single<Preferences>().Int("FBShare");

    [Fact]
    public void AShareCountsOnceADayAlsoWhenItsAnswerWasLost()
    {
        GameUpdate.Instance.NtModule ??= new SceneObject("NtModule").Add<NtModule>();
        var today = game.Runtime.Clock.Now.DayOfYear;
        var gold = Ask(static me => me.State.Player.Gold);
        UIManager.Instance.OpenUIAsync("FaceBookUI");
        game.UntilText("Once a day");
        game.Runtime.Advance(0.5);
        GameUpdate.Instance.NtModule._OnShareLink("{}");
        // The day is kept before the world has answered and falls back to 0 with the answer, so a
        // day still standing means a share without one.
        Assert.Equal(today, DayOfShare);
        game.Until(static () => DayOfShare == 0);
        Assert.Equal(gold + 5000, Ask(static me => me.State.Player.Gold));
        // Restores what a lost answer leaves behind. Reconnecting reports the share again, and the
        // world refuses a second 5000 but the day is cleared all the same.
        game.Runtime.Single<Preferences>().Set("FBShare", today);
        UIManager.Instance.getUI("FaceBookUI")!.OnReconnected();
        game.UntilText("You have shared the game today already.");
        Assert.Equal((gold + 5000, 0), (Ask(static me => me.State.Player.Gold), DayOfShare));
    }

    [Fact]
    public void ACodeRewardsHostAndGuest()
    {
        var code = Ask(static me => Settle(me.World).State.Player.UUID[^8..]);
        UIManager.Instance.OpenUIAsync("FaceBookUI");
        game.UntilText("Once a day");
        game.Click("code");
        var window = UIManager.Instance.getUI<UGUI_FaceBookUI>("FaceBookUI")!;
        // The order matters: the same code succeeds once, so the last entry needs the one before
        // it.
        foreach (var (typed, answer) in new[] { ("", "Invitation code cannot be empty."), ("nonsense", "The invite code you entered is invalid."), (code, "Success!"), (code, "The invite code has been used.") })
        {
            window.mInviteCodeText.Text = typed;
            game.Runtime.Advance(0.5);
            game.Click("use");
            game.UntilText(answer);
        }

        Assert.Equal(1, Ask(static me => me.World.ResidentOf("Ben").State.Counts["invited guests"]));
        game.Click("invite");
        game.UntilText("Successfully invited: 0 friends");
    }
}
