/*
 * Starts the world as a process, orders gems through a client until enough answers have come, then
 * kills it and looks up each answered order in world.db. The rounds share one folder and one list
 * of orders, so later rounds also check that earlier orders outlive a restart and another kill.
 * The process must have ended before the database is opened here, and the database is closed
 * before the next round.
 */
using System.Diagnostics;
using ClientCore;
using World;

namespace Desktop.Tests;

/// <summary>The world as a program of its own, ended without a warning.</summary>
public sealed class KilledWorldTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vesmar-killed").FullName;
    private readonly List<string> orders = [];

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task WhatWasAnsweredIsThereAfterwards()
    {
        for (var round = 1; round <= 3; round++)
        {
            // The goal grows with what is there: after exactly 7 orders in round one, round two
            // goes on to 7 + 14 = 21.
            await OrderUntilKilled(orders.Count + 7 * round);
            using StateFile state = new(Path.Combine(folder, "world.db"));
            Assert.All(orders, order => Assert.NotNull(state.Find<Order>(order)));
        }
    }

    private async Task OrderUntilKilled(int answers)
    {
        ProcessStartInfo start = new("dotnet", [Path.Combine(AppContext.BaseDirectory, "vesmar.dll"), "--world-only", "--data", folder])
        {
            RedirectStandardOutput = true
        };
        using var world = Process.Start(start)!;
        var address = (await world.StandardOutput.ReadLineAsync())!.Split(' ')[1];
        using HttpClient web = new();
        var server = (await web.GetStringAsync(address + "svrlists")).Split('\n')[1].Split('\t');
        Client client = new(server[2], int.Parse(server[3]), TimeProvider.System);
        Until(client.isOk);
        var isIn = false;
        // If created is false and create returns true, isIn stays false until OnCreate comes.
        client.OnLogin += (_, created, _, _) => isIn = created || !client.create("Killed", 0);
        client.OnCreate += _ => isIn = true;
        client.OnIAPGetOrderSerial += (_, order) => orders.Add(order);
        client.login(await web.GetStringAsync(address + "loginex?username=me&password=secret"), AuthType.AT_Internal, 1, "");
        Until(() => isIn);
        // Each turn of this wait sends a further request, so the kill can come while some are
        // unanswered; those never enter the list and are not checked.
        Until(() => !client.iapGetOrderSerial((int)PayType.PT_Internal, "vesmar.gems.60") || orders.Count >= answers);
        world.Kill();
        await world.WaitForExitAsync();
        client.close();

        // The client gets its turns from this loop alone, so update runs before each look at the
        // condition.
        void Until(Func<bool> happened) => Assert.True(SpinWait.SpinUntil(() =>
        {
            client.update();
            return happened();
        }, TimeSpan.FromSeconds(60)));
    }
}
