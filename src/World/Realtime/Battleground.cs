using System.Collections.Concurrent;
using ClientCore;
using static ClientCore.BattleClient;

namespace World;

/// <summary>
/// The battle server, where players fight each other at the same time. Its battles go on step by step inside
/// <see cref="Pump"/>, on whichever thread calls it; all other members may be called from anywhere.
/// </summary>
public sealed class Battleground : Announcer, IDisposable
{
    private const int MostStepsAtOnce = 10;

    private static readonly TimeSpan StepTime = TimeSpan.FromSeconds(Match.StepTime);
    private static readonly TimeSpan PingInterval = TimeSpan.FromSeconds(3);

    /// <summary>Clients answer every ping; who doesn't is gone.</summary>
    private static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(12);

    private readonly World world;
    private readonly TimeProvider time;
    private readonly Gate gate;
    private readonly List<Visitor> visitors = [];
    private readonly Dictionary<int, (Match Match, Action<BattleOutcome> Ended)> matches = [];
    private readonly ConcurrentQueue<Action> asked = new();
    private long stepTime;
    private int last;

    /// <param name="port">The port on this machine; 0 takes a free one.</param>
    internal Battleground(World world, int port = 0)
    {
        this.world = world;
        time = world.Clock;
        gate = new Gate(port);
        stepTime = time.GetTimestamp();
    }

    /// <summary>Where clients find it.</summary>
    public string Host => "127.0.0.1";

    public int Port => gate.Port;

    /// <summary>Begins a battle for players who are on their way, each with his <see cref="BattlePlayer.Key"/>.</summary>
    /// <param name="ended">Called once on the world's thread, however the battle ends.</param>
    /// <returns>The battle's number.</returns>
    public int Open(BattleOrder order, Action<BattleOutcome> ended)
    {
        if (!world.Content.Get<Dictionary<int, Battlefield>>("battlefields").TryGetValue(order.Game.MapID, out var field))
            throw new WorldException($"world/battlefields.json doesn't know map {order.Game.MapID}.");
        order = order with { Sides = [.. order.Sides.Select(side => side.Select(KnowTemper).ToList())] };
        var number = Interlocked.Increment(ref last);
        Match match = new(number, order, field, world.Content.Get<SkillBook>("skills"), new Random(world.Random.Next()));
        Ask(() => matches.Add(number, (match, ended)));
        return number;
    }

    /// <summary>A player gives up and won't come back.</summary>
    public void Leave(int battle, string uuid) => Ask(() =>
    {
        if (matches.TryGetValue(battle, out var known) && known.Match.Fighters.Find(fighter => fighter.Player.UUID == uuid) is { } fighter)
            known.Match.Leave(fighter);
    });

    /// <summary>Decides a battle before its time.</summary>
    /// <param name="winner">The side that wins; −1 for none.</param>
    public void End(int battle, int winner) => Ask(() =>
    {
        if (matches.TryGetValue(battle, out var known))
            Close(battle, known.Match, known.Ended, winner);
    });

    /// <summary>Tells everybody in a battle something that hasn't happened, to see how it looks.</summary>
    public void Tell(int battle, BattleReply message) => Ask(() => matches.GetValueOrDefault(battle).Match?.Tell(message));

    /// <summary>Ends the connections of a battle, as a bad network does.</summary>
    internal void Cut(int battle) => Ask(() => matches.GetValueOrDefault(battle).Match?.Fighters.ForEach(static fighter => fighter.Visitor?.End()));

    /// <summary>Waits until something arrives or a step is due, at most as long as given, and handles it.</summary>
    public void Pump(TimeSpan wait = default)
    {
        var untilStep = StepTime - time.GetElapsedTime(stepTime);
        gate.Wait(matches.Count == 0 || wait < untilStep ? wait : untilStep > TimeSpan.Zero ? untilStep : default);
        while (asked.TryDequeue(out var question))
            question();
        visitors.AddRange(gate.Welcome().Select(connection => new Visitor(connection) { HeardTime = time.GetTimestamp() }));
        visitors.RemoveAll(visitor => !Serve(visitor));

        for (var steps = 0; time.GetElapsedTime(stepTime) >= StepTime; steps++)
        {
            if (steps == MostStepsAtOnce || matches.Count == 0)
            {
                // After a long sleep, battles go on where they were.
                stepTime = time.GetTimestamp();
                break;
            }
            stepTime += (long)(StepTime.TotalSeconds * time.TimestampFrequency);
            Step();
        }
    }

    /// <summary>Ends a wait of <see cref="Pump"/>.</summary>
    public void Wake() => gate.Wake();

    public void Dispose()
    {
        gate.Dispose();
        Task.WaitAll(visitors.Select(static visitor => visitor.End()));
    }

    private BattlePlayer KnowTemper(BattlePlayer player) =>
        player.IsResident && world.Neighbours.Find(player.UUID) is { } neighbour ? player with { Temper = neighbour.Temper } : player;

    private void Ask(Action question)
    {
        asked.Enqueue(question);
        gate.Wake();
    }

    private void Step()
    {
        visitors.ForEach(static visitor => visitor.Heard = 0);
        foreach (var (number, (match, ended)) in matches)
        {
            try
            {
                if (match.Step() is { } winner)
                    Close(number, match, ended, winner);
            }
            catch (Exception e)
            {
                // One broken battle must not take the others along.
                Fail(e);
                Close(number, match, ended, winner: -1);
            }
        }
    }

    private void Close(int number, Match match, Action<BattleOutcome> ended, int winner)
    {
        matches.Remove(number);
        var outcome = match.End(winner);
        world.Tell(() => ended(outcome));
    }

    /// <summary>Handles what a client has sent; false when it is gone.</summary>
    private bool Serve(Visitor visitor)
    {
        // What has arrived before the end still counts.
        var connected = visitor.Connected;
        foreach (var request in visitor.TakeAll())
        {
            visitor.HeardTime = time.GetTimestamp();
            try
            {
                Handle(visitor, request);
            }
            catch (Exception e)
            {
                // What one player asks for must not end the battles of all.
                Fail(e);
            }
        }
        if (connected && time.GetElapsedTime(visitor.HeardTime) >= LongestSilence)
            visitor.End();
        if (!connected || !visitor.Connected)
        {
            if (visitor is { Match: { } match, Fighter: { } fighter } && fighter.Visitor == visitor)
                match.Miss(fighter);
            return false;
        }
        if (time.GetElapsedTime(visitor.PingTime) >= PingInterval)
        {
            visitor.PingTime = time.GetTimestamp();
            visitor.Send([(byte)BS2CProtocol.S2C_Ping]);
        }
        return true;
    }

    private void Handle(Visitor visitor, BattleRequest request)
    {
        if (request is C2S_Login login)
            SignIn(visitor, login);
        else if (visitor is { Match: { IsOver: false } match, Fighter: { HasLeft: false } fighter } && fighter.Visitor == visitor)
            match.Receive(fighter, request);
    }

    private void SignIn(Visitor visitor, C2S_Login login)
    {
        if (visitor.Match is not null)
            return;
        foreach (var (match, _) in matches.Values)
        {
            if (match.FindPlayer(login) is not { } fighter)
                continue;
            (visitor.Match, visitor.Fighter) = (match, fighter);
            gate.Know(visitor.Connection);
            match.Welcome(fighter, visitor);
            return;
        }
        visitor.Send(Match.Refusal);
    }
}
