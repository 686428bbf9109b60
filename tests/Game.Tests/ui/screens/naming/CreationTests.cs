/*
 * Plays a guest's first session in a headless game against a world whose start state is null:
 * guest login, choice of server, the guide fight, the naming window and at last the city. Each
 * step waits for a text, a window or a condition before the next click, so the calls must keep the
 * order of the screens. The naming part tries a name with a space, then a free one with a space in
 * front.
 */
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>Somebody who has no player yet.</summary>
public sealed class CreationTests : IDisposable
{
    private readonly WorldHost world = TestWorld.Begin();

    public void Dispose() => world.Dispose();

    [Fact]
    public async Task ANewPlayerIsWelcomedNamedAndLedToTheCity()
    {
        // Has to come before the game is made, so that the guest login meets a world without a
        // start state.
        await world.Ask(static w => w.StartState = null);
        using HeadlessGame game = new(world, host: static () => new StandInHost());
        game.UntilText("Play now");
        game.Click("guestLogin");
        game.UntilText("001-Vesmar Harbour");
        game.Click("enterBtn");
        game.Until(static () => Battle.Current?.GuideFight is not null);
        Battle.Current!.GuideFight!.Leave();
        game.UntilOpen("CreatePlayerNameUI");
        game.UntilOpen("StoryDialogUI");
        Assert.NotNull(Camera.Main!.Sky);
        UIManager.Instance.CloseUI("StoryDialogUI");
        var window = UIManager.Instance.getUI<UGUI_CreatePlayerNameUI>("CreatePlayerNameUI")!;
        game.Until(() => window.mInputPage.IsActive);
        game.Click("create");
        game.UntilText("Please input your name.");
        // The test has typed nothing so far, yet the input must already hold a suitable name.
        Assert.True(PlayerNames.SuitsPlayer(window.mNameInput.Text));

        // The neighbours have their names from the same lists.
        while (game.Ask(w => w.IsNameTaken(window.mNameInput.Text)))
            window.OnClick_RandomName();
        // Kept because the input is typed over next; the last line compares the player's name with
        // it.
        var name = window.mNameInput.Text;
        game.Runtime.Single<Input>().Type("Two Words");
        game.Until(() => window.mNameInput.Text == "Two Words");
        game.Click("create");
        game.UntilText("Leave out the space");

        // Whoever reads on with the space bar has typed one more.
        window.mNameInput.Text = $" {name}";
        // Nothing advances the game in between, so changing the text must clear the refusal at
        // once.
        Assert.Equal("", window.mErrorText.Text);
        game.Click("create");
        game.Until(static () => Global.isInCityMap);
        // The space typed in front of the name must be gone.
        Assert.Equal(name, Global.player!.Name);
    }
}
