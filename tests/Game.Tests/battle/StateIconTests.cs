/*
 * Checks the collections that hold a unit's state icons: timed ones, ones without a time and
 * levels, kept apart for buffs and debuffs. Each test gets its own arena with one friendly unit,
 * as xUnit builds a new instance per test, and Dispose ends it. The tests add and remove states,
 * let the arena's time run and compare what is left.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class StateIconTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase axe;

    public StateIconTests() => axe = arena.Dummy("Axe", ActorType.AT_Friend, Vector3.Zero);

    public void Dispose() => arena.Dispose();

    [Fact]
    public void IconsCountWhatRunsOrShowTheLast()
    {
        // These three end at 5, 8 and 20 seconds, so after 10 seconds one is left. Its mBuffTime
        // still reads 20, because it holds the full length and not the rest.
        axe.addBuffToList(TestTables.Frost, 5, true, true);
        axe.addBuffToList(TestTables.Frost, 8, true, true);
        axe.addBuffToList(TestTables.Frost, 20, true, true);
        arena.Advance(10);
        axe.addBuffToList(TestTables.Frost, 3, true, false);
        Assert.Equal([20f, 3f], axe.mShowBuffList["frost"].Select(static b => b.mBuffTime));
        // With false as the third argument the new icon replaces those in the list instead of
        // joining them. Added at second 10 for 4 seconds, it ends at 14.
        axe.addBuffToList(TestTables.Frost, 4, false, true);
        var only = Assert.Single(axe.mShowBuffList["frost"]);
        Assert.Equal((4, 14, TestTables.Frost), (only.mBuffTime, MathF.Round(only.mBuffEndTime), only.mSkillID));
        Assert.Equal((1, 0), (axe.GetBuffListCount(TestTables.Frost), axe.GetBuffListCount(1)));

        // Neither skill 1 nor a unit on the enemy side may gain an icon, so "frost" stays the
        // single key.
        axe.addBuffToList(1, 4, false, true);
        Assert.Single(axe.mShowBuffList);
        var enemy = arena.Dummy("Doom", ActorType.AT_Enemy, Vector3.Zero);
        enemy.addBuffToList(TestTables.Frost, 4, false, true);
        enemy.addDebuffLevel(TestTables.Frost, 4, 2);
        Assert.Empty(enemy.mShowBuffList);
        Assert.Empty(enemy.mShowDebuffLevel);
    }

    [Fact]
    public void APurgeTakesOneSideAndLeavesLevels()
    {
        FillIcons();
        axe.removeAllBuffState();
        Assert.Equal((0, 0, 1), (axe.mShowBuffList.Count, axe.mShowBuffNoTimeDict.Count, axe.mShowBuffLevel.Count));
        Assert.Equal((1, 1, 1), (axe.mShowDebuffList.Count, axe.mShowDebuffNoTimeDict.Count, axe.mShowDebuffLevel.Count));
        axe.removeAllDebuffState();
        Assert.Equal((0, 0, 1), (axe.mShowDebuffList.Count, axe.mShowDebuffNoTimeDict.Count, axe.mShowDebuffLevel.Count));

        FillIcons();
        // This removal takes the icon's key, while the next two take the skill's number.
        axe.removeBuffNoTime("frost");
        axe.removeDebuffNoTime(TestTables.Frost);
        axe.removeBuffLevel(TestTables.Frost);
        // The list has one entry, so index 1 is out of range and must be tolerated; index 0 then
        // empties the list but leaves its key, which the check below still reads.
        axe.removeDebuffByKey("frost", 1);
        axe.removeDebuffByKey("frost", 0);
        Assert.Equal((0, 0, 0, 0), (
            axe.mShowBuffNoTimeDict.Count, axe.mShowDebuffNoTimeDict.Count, axe.mShowBuffLevel.Count,
            axe.mShowDebuffList["frost"].Count));

        void FillIcons()
        {
            axe.addBuffToList(TestTables.Frost, 5, false, true);
            axe.addDeBuffToList(TestTables.Frost, 5, false, true);
            axe.addBuffNoTime(TestTables.Frost, 2);
            axe.addDebuffNoTime(TestTables.Frost, 2);
            axe.addBuffLevel(TestTables.Frost, 5, 2);
            axe.addDebuffLevel(TestTables.Frost, 5, 2);
        }
    }

    [Fact]
    public void TheSignOfImmunityHangsOverTheUnit()
    {
        // Without an effect to show, the call gives null instead of failing.
        Assert.Null(axe.ShowBuffBKB(1, null, true));
        axe.mBuffBKBEffect = new SceneObject("sign");
        var sign = axe.ShowBuffBKB(1, null, true)!;
        Assert.Equal((axe.Object, new Vector3(0, 1.3f, 0)), (sign.Parent, sign.LocalPosition));
        arena.Advance(1.1);
        Assert.True(sign.IsDestroyed);
    }
}
