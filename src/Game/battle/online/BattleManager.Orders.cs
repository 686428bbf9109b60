using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// What the player does with the steered unit. It is seen at once; the server hears of it and has the last word.
public sealed partial class BattleManager
{
    /// <summary>The server takes ten orders a second.</summary>
    private const double OrderPause = 0.1;

    /// <summary>Whoever steers sends the unit on in every step.</summary>
    private const double LettingGo = 0.15;

    /// <summary>How long the server may take to answer a cast.</summary>
    private const double Patience = 1;

    /// <summary>A little longer than the server is busy with a skill, so that the next one has begun by then.</summary>
    private const double WholeSkillTime = BattleGame.SkillTime + 0.15;

    private readonly Steering steering = new();
    private Vector3? order;
    private double nextOrder;
    private double lastWalk;
    private double nextAttack;
    private bool isWalking;
    private (int Key, double Time) begun;

    public bool MayAttack => Time >= nextAttack;

    private double Time => runtime.Clock.Time;

    public void Walk(Vector3 goal)
    {
        (order, lastWalk, isWalking) = (goal, Time, true);
        steering.Order(Time);
    }

    /// <summary>The last order names the very place where the unit is seen, so that the server has it there as well.</summary>
    public void Halt()
    {
        PvPMainActor?.RunStop();
        if (!isWalking)
        {
            battleClient?.actorStopMove();
            return;
        }

        (isWalking, order) = (false, PvPMainActor?.Object.Position);
        if (units.TryGetValue(CurActorIndex, out var unit))
            unit.Drift = Vector3.Zero;
    }

    public void Cast(int key)
    {
        if (PvPMainActor is not { } hero || battleClient is not { } server)
            return;
        if (isWalking)
            Halt();
        if (order is { } place)
            SendOrder(server, place);
        var way = hero.Object.Forward;
        server.actorCastSkill(key, way.X, way.Y, way.Z);

        // What comes during a skill waits on the server for its end. A held attack might make the hero run before.
        if (hero.ActingKey > Attack)
            nextAttack = Time + WholeSkillTime;
        if (key == Attack)
            nextAttack = Time + Patience;
        else if (key == Revival || hero.Get<forbiddenState>() is not null || !hero.CanAttack || hero.ActingKey is not (-1 or Attack))
            return;
        else
        {
            hero.StopRunToPoint();
            hero.ReplayCast(key, 0, hero.FindEnemy(hero.SkillDict.GetValueOrDefault(key)?.Range ?? 0, 360, false, true)?.Object);
        }

        begun = (key, Time);
    }

    private void SendOrders(BattleClient server)
    {
        if (isWalking && Time > lastWalk + LettingGo)
            Halt();
        if (order is { } goal && Time >= nextOrder)
            SendOrder(server, goal);
    }

    private void SendOrder(BattleClient server, Vector3 goal)
    {
        server.actorMoveTo(goal.X, goal.Y, goal.Z);
        (order, nextOrder) = (null, Time + OrderPause);
    }

    /// <summary>Whether the player has seen the beginning of that cast already.</summary>
    private bool IsBegun(int key)
    {
        var isBegun = begun.Key == key && Time < begun.Time + Patience;
        begun.Key = 0;
        return isBegun;
    }

    private void TakeBack(int key)
    {
        if (key == Attack)
            nextAttack = 0;
        if (IsBegun(key) && key > Attack)
            PvPMainActor?.BreakReplay();
    }

    /// <summary>The next attack takes as long to the server as this one did.</summary>
    private void RestFromAttack(double seconds) => nextAttack = Math.Max(begun.Time + seconds, Time);
}
