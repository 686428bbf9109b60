/*
 * Turns a waiting event into JSON text and back; both directions take their keys from the member
 * names, so renaming a member also changes what is looked up in entries stored earlier.
 */
using Engine;

namespace Game;

public sealed partial class Analytics
{
    /// <summary>An event that waits to be told.</summary>
    private sealed record Data(int queueIndex, string userId, string deviceId, string eventKey, string eventData)
    {
        public static Data? Read(string text)
        {
            var json = Json.Parse(text);
            // Text that holds no object gives null, which OnCreate passes over.
            return json.IsObject
                ? new Data(json[nameof(queueIndex)].Int, json[nameof(userId)].Text, json[nameof(deviceId)].Text, json[nameof(eventKey)].Text, json[nameof(eventData)].Text)
                : null;
        }

        public string Write() => Json.Object(
            (nameof(queueIndex), queueIndex), (nameof(userId), userId), (nameof(deviceId), deviceId), (nameof(eventKey), eventKey), (nameof(eventData), eventData)).ToString();
    }
}
