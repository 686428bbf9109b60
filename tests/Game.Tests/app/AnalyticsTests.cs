/*
 * Checks that Analytics sends its events one after the other and keeps those without an answer for
 * the next start. Run begins a runtime, adds the events and advances until enough requests have
 * reached the FakeWeb. The data folder and the web outlive each Run, so that the next one finds
 * the queue as it was left.
 */
using System.Diagnostics;
using Engine;

namespace Game.Tests;

public sealed class AnalyticsTests : IDisposable
{
    private readonly FakeWeb web = new();
    private readonly string folder = Directory.CreateTempSubdirectory("analytics").FullName;

    public void Dispose()
    {
        web.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void EventsAreToldInOrderAlsoAfterARestart()
    {
        // No reply is set yet, so "first" is sent twice and "second" waits behind it. Once there
        // is a reply, the next run sends "first", "second" and "third", which makes five requests
        // in all.
        Run(["first", "second"], until: 2, answers: false);
        Assert.Equal(["first", "first"], Told());

        web["analytics/event"] = "";
        Run(["third"], until: 5);
        Assert.Equal(["first", "first", "first", "second", "third"], Told());
        Run(["fourth"], until: 6);
        Assert.Equal("fourth", Told()[^1]);
        Assert.Equal($"analytics/event/did=device&uid=me&e=fourth&ed=", web.Requests.Last());
    }

    private void Run(string[] events, int until, bool answers = true)
    {
        using var runtime = TestTables.Begin(new RuntimeOptions { FailFast = true, DataFolder = folder });
        (Global.webApiUrl, Global.Account, Global.deviceID) = (web.Address, "me", "device");
        new SceneObject().Add<Analytics>();
        foreach (var name in events)
            Analytics.Instance!.AddEvent(name, "a description");
        // A queue without entries has had all its answers.
        var preferences = runtime.Single<Preferences>();
        // The until counts the requests of the whole test, not of this run. With answers the loop
        // also waits for the newest entry to go: at index 3 that is Analytics_Queue_2. Ending
        // sooner could leave an event in the queue that has been sent already, and the next run
        // would send it again. After 20 seconds the loop gives up and leaves the failure to the
        // asserts.
        var start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalSeconds < 20 && (web.Requests.Count < until || answers && preferences.Has("Analytics_Queue_" + (preferences.Int("Analytics_Queue_Index") - 1))))
        {
            runtime.Advance();
            Thread.Sleep(1);
        }
    }

    private List<string> Told() => [.. web.Requests.Select(static r => r.Split("&e=")[1].Split('&')[0])];
}
