using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class StateIconTests : IDisposable
{
    private const int Frost = 98765401;

    private readonly Arena arena = new();
    private readonly ActorBase axe;

    static StateIconTests() => SkillTemplateSet.Instance.loadConfig(
        "header\n" + string.Join('\t', [$"{Frost}", .. Enumerable.Repeat("", 16), "frost"]), "header");

    public StateIconTests() => axe = arena.Dummy("Axe", ActorType.AT_Friend, Vector3.Zero);

    public void Dispose() => arena.Dispose();

    [Fact]
    public void IconsCountWhatRunsOrShowTheLast()
    {
        axe.addBuffToList(Frost, 5, true, true);
        axe.addBuffToList(Frost, 8, true, true);
        axe.addBuffToList(Frost, 20, true, true);
        arena.Advance(10);
        axe.addBuffToList(Frost, 3, true, false);
        Assert.Equal([20f, 3f], axe.mShowBuffList["frost"].Select(static b => b.mBuffTime));
        axe.addBuffToList(Frost, 4, false, true);
        var only = Assert.Single(axe.mShowBuffList["frost"]);
        Assert.Equal((4, 14, Frost), (only.mBuffTime, MathF.Round(only.mBuffEndTime), only.mSkillID));
        Assert.Equal((1, 0), (axe.GetBuffListCount(Frost), axe.GetBuffListCount(1)));

        axe.addBuffToList(1, 4, false, true);
        Assert.Single(axe.mShowBuffList);
        var enemy = arena.Dummy("Doom", ActorType.AT_Enemy, Vector3.Zero);
        enemy.addBuffToList(Frost, 4, false, true);
        enemy.addDebuffLevel(Frost, 4, 2);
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
        axe.removeBuffNoTime("frost");
        axe.removeDebuffNoTime(Frost);
        axe.removeBuffLevel(Frost);
        axe.removeDebuffByKey("frost", 1);
        axe.removeDebuffByKey("frost", 0);
        Assert.Equal((0, 0, 0, 0), (
            axe.mShowBuffNoTimeDict.Count, axe.mShowDebuffNoTimeDict.Count, axe.mShowBuffLevel.Count,
            axe.mShowDebuffList["frost"].Count));

        void FillIcons()
        {
            axe.addBuffToList(Frost, 5, false, true);
            axe.addDeBuffToList(Frost, 5, false, true);
            axe.addBuffNoTime(Frost, 2);
            axe.addDebuffNoTime(Frost, 2);
            axe.addBuffLevel(Frost, 5, 2);
            axe.addDebuffLevel(Frost, 5, 2);
        }
    }

    [Fact]
    public void TheSignOfImmunityHangsOverTheUnit()
    {
        Assert.Null(axe.ShowBuffBKB(1, null, true));
        axe.mBuffBKBEffect = new SceneObject("sign");
        var sign = axe.ShowBuffBKB(1, null, true)!;
        Assert.Equal((axe.Object, new Vector3(0, 1.3f, 0)), (sign.Parent, sign.LocalPosition));
        arena.Advance(1.1);
        Assert.True(sign.IsDestroyed);
    }
}
