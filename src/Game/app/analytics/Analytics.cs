/*
 * Holds the waiting events twice: in a queue in memory, and in the preferences under one numbered
 * key each. AddEvent appends to both, OnCreate refills the queue from the stored entries and
 * starts Post, and Post sends the head of the queue for as long as the component runs. An entry is
 * removed only after its request succeeded, so an event whose answer got lost is sent again.
 */
using Engine;

namespace Game;

/// <summary>
/// Tells the web interface what the player reached, in order and one event at a time. What it could not tell yet waits,
/// also over the next start.
/// </summary>
public sealed partial class Analytics : Component
{
    private const string EntryKey = "Analytics_Queue_";
    private const string NextKey = "Analytics_Queue_Index";
    private const string CurrentKey = "Analytics_current_Queue_Index";

    private readonly Queue<Data> mDatas = [];
    private readonly Preferences preferences = Runtime.Current.Single<Preferences>();
    private int mQueueIndex;

    /// <summary>None before start-up.</summary>
    public static Analytics? Instance => Runtime.Current.Single<Place>().Analytics.OrNone();

    /// <param name="eventData">Is not told: the web interface knows the device from signing in.</param>
    public void AddEvent(string eventKey, string eventData)
    {
        var data = new Data(mQueueIndex++, Global.Account, Global.deviceID, eventKey, "");
        preferences.Set(NextKey, mQueueIndex);
        preferences.Set(EntryKey + data.queueIndex, data.Write());
        preferences.Flush();
        mDatas.Enqueue(data);
        if (Global.afNormalTrackEnabled)
            Runtime.Single<Attribution>().Track(eventKey);
    }

    protected override void OnCreate()
    {
        Runtime.Single<Place>().Analytics = this;
        mQueueIndex = preferences.Int(NextKey);
        // The stored next index is the first unused one: with 5 as current and 8 as next, entries
        // 5, 6 and 7 are read.
        for (var i = preferences.Int(CurrentKey); i < mQueueIndex; i++)
        {
            if (Data.Read(preferences.Text(EntryKey + i)) is { } data)
                mDatas.Enqueue(data);
        }

        Run(Post());
    }

    private IEnumerator<Wait?> Post()
    {
        var pause = new Backoff();
        while (true)
        {
            while (mDatas.TryPeek(out var data))
            {
                // Recorded before sending, so that a start after an interruption begins with this
                // event.
                preferences.Set(CurrentKey, data.queueIndex);
                var request = Runtime.Single<Web>().Post(Global.webApiUrl + "analytics/event/",
                    [new("did", data.deviceId), new("uid", data.userId), new("e", data.eventKey), new("ed", data.eventData)]);
                yield return request;
                if (request.Error != WebError.None)
                {
                    // The event is still at the head, so the next round sends the same one and no
                    // later event overtakes it.
                    yield return pause.AfterFailure();
                    continue;
                }

                pause.Succeeded();
                mDatas.Dequeue();
                preferences.Delete(EntryKey + data.queueIndex);
            }

            // Without this yield, an empty queue would keep the outer loop spinning and never give
            // control back.
            yield return null;
        }
    }

    private sealed class Place
    {
        public Analytics? Analytics;
    }
}
