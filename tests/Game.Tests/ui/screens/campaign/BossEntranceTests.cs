/*
 * Runs the entrance of a boss over a fight and looks at it twice. While it runs, the dungeon is
 * paused, the AI is off and the battle screen is hidden; afterwards all this is undone, the camera
 * is off and the boss is on its old layer. That must hold whether the entrance runs out, is passed
 * by a click or is stopped from outside.
 */
namespace Game.Tests;

public sealed class BossEntranceTests : IDisposable
{
    private readonly FightStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(9.5)]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(1, true)]
    [InlineData(4, true)]
    public void TheBattleWaitsForTheEntranceAndGoesOnHoweverItEnds(double seconds, bool isPassed = false)
    {
        stage.Begin();
        var window = stage.Open<UGUI_BossWarningUI>("BossWarningUI");
        var boss = FightStage.Place(TestTables.Hero, ActorType.AT_Enemy);
        // Kept from before the entrance, which moves the boss to another layer so that the camera
        // can leave out the units on this one.
        var layer = boss.Object.Layer;
        var entrance = FightStage.Fight.Run(GameManager.Instance.mFightBossWarningUI!.showBossWarning(boss, -1))!;
        // Capped so that the case of 9.5 is still seen in the middle of the entrance; the missing
        // second follows below and lets it run out.
        stage.Runtime.Advance(Math.Min(seconds, 8.5));
        Assert.Equal((true, false, false), (DungeonManager.Instance.mDungeonPause, Global.OpenAI, stage.Screen.Object.IsActive));
        Assert.Equal(seconds > 2, window.mCamera.Object.IsActive);
        if (seconds > 2)
        {
            // The boss and the land, and no other unit.
            Assert.Equal((true, true, false), (Films(boss.Object.Layer), Films(layer: 0), Films(layer)));
            Assert.Equal(
                ("HP: 1000", "ATK: 10", "PDEF: 10", "MDEF: 10"),
                (window.mBossHPLabel.Text, window.mBossAttackLabel.Text, window.mBossPDefLabel.Text, window.mBossMDefLabel.Text));
        }

        if (seconds > 9)
            stage.Runtime.Advance(1);
        else if (isPassed)
            stage.Click("pass");
        else
            entrance.Stop();
        stage.Runtime.Advance(0.1);
        Assert.Equal((false, true, true), (DungeonManager.Instance.mDungeonPause, Global.OpenAI, stage.Screen.Object.IsActive));
        Assert.Equal((false, layer), (window.mCamera.Object.IsActive, boss.Object.Layer));

        bool Films(int layer) => (window.mCamera.LayerMask & 1 << layer) != 0;
    }
}
