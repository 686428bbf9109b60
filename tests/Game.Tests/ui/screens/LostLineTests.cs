using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>Whoever loses the connection while a window is open sees in it what has happened meanwhile.</summary>
public sealed class LostLineTests : LeftOpenTests
{
    /// <summary>What is told of the changes is over by then.</summary>
    private const int SecondsToTell = 3;

    [Fact]
    public void EveryWindowThatStaysOpenShowsWhatHasChangedMeanwhile()
    {
        var faults = LeaveOpen(Lose);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Cuts the line, and changes as much of the player as can be while nobody hears it.</summary>
    private void Lose()
    {
        GameUpdate.Instance.Client!.close();
        game.Ask(static w =>
        {
            var me = w.ResidentOf(Account);
            foreach (var hero in me.State.Cards)
                hero.Level++;
            me.RefreshAll();
            me.Grant([new NReward(AttributeType.AT_Gold, 1000), new NReward(AttributeType.AT_Gems, 10)]);
            foreach (var stack in me.State.Items.Where(static item => item.Num > 1).ToList())
                me.RemoveItem(stack, 1);
            return w.Commands.Run("letters");
        });
        DrawSameLots();
        game.UntilOpen("ReconnectUI");
        game.Until(static () => UIManager.Instance.getUI("ReconnectUI") is null);
        game.Runtime.Advance(SecondsToTell);
    }
}
