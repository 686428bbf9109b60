/*
 * Checks that movement stays smooth while a small model of a server moves the same units in coarse
 * steps and answers late. Each test begins the battle, sets the delay, and then calls Serve once a
 * frame. Serve makes the frame, turns the game's move requests into goals, moves the model and
 * sends places back. The tests measure the longest way a unit is seen to go in one frame, and how
 * far it ends from its place in the model.
 */
using System.Numerics;
using ClientCore;
using static ClientCore.BattleClient;

namespace Game.Tests;

/// <summary>Who is steered obeys at once, however far away the server is, and nobody is seen to jump.</summary>
public sealed class SteeringTests : IDisposable
{
    private const float Speed = 4;
    private const double Tick = 0.1;

    private readonly OnlineStage stage = new();
    /// <summary>
    /// The places must be those where Begin puts the units. A goal equal to the place means
    /// standing still.
    /// </summary>
    private readonly Dictionary<int, (Vector3 Place, Vector3 Goal)> server = new() { [10] = default, [20] = (new(0, 0, 6), new(0, 0, 6)) };
    private double nextTick;
    private double nextSync;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0)]
    [InlineData(0.15)]
    public void TheSteeredUnitObeysAtOnce(double delay)
    {
        stage.Begin();
        // Set after Begin, so that coming into the battle isn't slowed.
        stage.Delay = delay;
        var hero = stage.Unit(10);
        var (last, farthest) = (hero.Object.Position, 0f);
        foreach (var way in (Vector3[])[Vector3.UnitX, -Vector3.UnitZ, Vector3.Zero, -Vector3.UnitX, Vector3.Zero])
        {
            for (var frame = 0; frame < 30; frame++)
            {
                if (way != Vector3.Zero)
                    hero.RunTo(way / 2);
                // Checked before Serve makes a frame, so the move can come from RunTo alone and
                // not from an answer.
                if (frame == 0 && way != Vector3.Zero)
                    Assert.True(Vector3.Dot(hero.Object.Position - last, way) > 0);
                Serve();
                farthest = Math.Max(farthest, Vector3.Distance(hero.Object.Position, last));
                last = hero.Object.Position;
            }
        }

        // With the stick let go, the last answers and syncs still arrive, and may not set him
        // running again.
        for (var frame = 0; frame < 60; frame++)
            Serve();
        // The lower bound shows that he moved at all. The upper one is less than the 0.4 of one
        // server step, so copying the server's steps would fail.
        Assert.InRange(farthest, 0.1f, 0.3f);
        Assert.InRange(Vector3.Distance(last with { Y = 0 }, server[10].Place), 0, 0.25f);
        Assert.False(hero.IsRun());
    }

    [Fact]
    public void OthersDoNotJump()
    {
        stage.Begin();
        stage.Delay = 0.15;
        var other = stage.Unit(20);
        var (last, farthest) = (other.Object.Position, 0f);
        foreach (var goal in (Vector3[])[new(5, 0, 6), new(5, 0, -2), new(-3, 0, 4)])
        {
            // The model sets out now, but the game hears of it 0.15 seconds later and has to catch
            // up without a leap.
            server[20] = (server[20].Place, goal);
            stage.Send(new S2C_ActorMoveTo { Index = 20, X = goal.X, Z = goal.Z, Speed = Speed });
            for (var frame = 0; frame < 100; frame++)
            {
                Serve();
                farthest = Math.Max(farthest, Vector3.Distance(other.Object.Position, last));
                last = other.Object.Position;
            }
        }

        Assert.InRange(farthest, 0.1f, 0.3f);
        Assert.InRange(Vector3.Distance(last with { Y = 0 }, server[20].Place), 0, 0.5f);
    }

    /// <summary>One frame, and what the server does meanwhile.</summary>
    private void Serve()
    {
        stage.Advance();
        foreach (var order in stage.Orders.OfType<C2S_ActorMoveTo>().ToArray())
        {
            var goal = new Vector3(order.X, 0, order.Z);
            server[10] = (server[10].Place, goal);
            // The request came in without delay, so Delay is counted once, on this answer.
            stage.Send(new S2C_ActorMoveTo { Index = 10, X = goal.X, Z = goal.Z, Speed = Speed });
        }

        // Otherwise the same request would be answered again in the next frame.
        stage.Orders.Clear();
        if (stage.Now >= nextTick)
        {
            nextTick = stage.Now + Tick;
            foreach (var (index, (place, goal)) in server.ToArray())
            {
                var way = goal - place;
                var step = (float)(Speed * Tick);
                // A step is 4 * 0.1 = 0.4. A way of 5 takes twelve steps to 4.8, and the
                // thirteenth lands on the goal. This also keeps a way of zero from Normalize,
                // which would give no number.
                server[index] = (way.Length() <= step ? goal : place + Vector3.Normalize(way) * step, goal);
            }
        }

        if (stage.Now < nextSync)
            return;
        // With a delay of 0.15 a place is up to 0.6 behind when it is heard, so a game that took
        // it over as it is would jump.
        nextSync = stage.Now + 1;
        foreach (var (index, (place, _)) in server)
            stage.Send(new S2C_ActorSync { ActorInfo = new() { ActorIndex = index, PosX = place.X, PosZ = place.Z, MoveSpeed = (int)Speed } });
    }
}
