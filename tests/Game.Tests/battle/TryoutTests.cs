/*
 * Tries the components playerMove, cameraTest and ZoneTest in a running arena. Figure builds a
 * bare animated object for the first two, and Hold presses a key for a while through the runtime's
 * Input; the third sits on an ordinary unit. The tests then read positions, directions, animator
 * values or the log.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>What lets one try out a model, a view or a sight by hand.</summary>
public sealed class TryoutTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void AModelWalksTurnsAndStrikesAsTheKeysSay()
    {
        var (figure, eye) = (Figure<playerMove>(), new SceneObject("eye") { Tag = Camera.MainTag });
        eye.Add<Camera>();
        Hold(Key.D, 1);
        // One second of D must carry the figure about 5 units along X, give or take 0.3, and leave
        // it facing that way.
        Assert.Equal((5, 1), (figure.Position.X, figure.Forward.X), static (a, b) => MathF.Abs(a.Item1 - b.Item1) < 0.3f && b.Item2 > 0.99f);
        Assert.Equal(new Vector3(0, 5.7f, -10), eye.Position - figure.Position, static (a, b) => Vector3.Distance(a, b) < 0.2f);
        Assert.False(figure.Get<Animator>()!.GetBool("isRun"));
        // 0.6 seconds turn it a quarter to the left, from facing X to facing Z.
        Hold(Key.Left, 0.6);
        Assert.Equal(1, figure.Forward.Z, 0.1f);
        Hold(Key.Q, 0.02);
        Assert.InRange(figure.Get<Animator>()!.GetInt("randomAttack"), 1, 3);
    }

    [Fact]
    public void TheCamerasOfABattleCircleAModelUntilTheyAreToldToStop()
    {
        var rig = new SceneObject("GameCamera");
        var mask = new SceneObject("mask", rig);
        rig.Add(new GameCamera { mCameraList = [new SceneObject("eye", rig).Add<Camera>()], mSkillMask = mask });
        var figure = Figure<cameraTest>();
        arena.Advance(0.1);
        Assert.Equal((-10.1f, false), (rig.Position.Z, mask.IsActive));
        Hold(Key.Y, 0.1);
        arena.Advance(1.7);
        Assert.True(mask.IsActive);
        // Half a circle's side is left open: the rig may stand at X 10 or -10.
        Assert.Equal(10, MathF.Abs(rig.Position.X), 0.5f);
        Hold(Key.N, 0.1);
        Assert.Equal((0, false), (rig.Position.X, mask.IsActive));
        Assert.Equal(Vector3.Zero, figure.Position with { Y = 0 });
    }

    [Fact]
    public void AUnitTellsOnceWhenAnEnemyComesIntoItsSight()
    {
        var unit = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero, static card => card.ViewRange = 6);
        // The enemy is 3 away both here and after its move, well within the view range of 6, so
        // only the side on which it stands makes the difference.
        var enemy = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, -3));
        unit.Add<ZoneTest>();
        var mark = LogBook.Mark();
        arena.Advance(0.2);
        Assert.DoesNotContain("FindEnemy", LogBook.Since(mark));
        enemy.Object.Position = new Vector3(0, 0, 3);
        arena.Advance(0.2);
        Assert.Single(LogBook.Since(mark), "FindEnemy");
    }

    /// <summary>
    /// T is added last, so that the animator and the controller are already there for it.
    /// </summary>
    private SceneObject Figure<T>() where T : Component, new()
    {
        var figure = new SceneObject("figure");
        figure.Add(new Animator { Graph = arena.Runtime.Single<AnimatorLibrary>().FindGraph("unit") });
        figure.Add<CharacterController>();
        figure.Add<T>();
        return figure;
    }

    private void Hold(Key key, double seconds)
    {
        var input = arena.Runtime.Single<Input>();
        input.Press(key);
        arena.Advance(seconds);
        input.Release(key);
        // One more step runs with the key up, so the components meet the release before the test
        // looks.
        arena.Runtime.Advance();
    }
}
