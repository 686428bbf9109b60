using Engine;

namespace Game;

/// <summary>What the world says of events.</summary>
internal static class ActivityAnswer
{
    /// <summary>An event as its window reads it; null where it has nothing for this player.</summary>
    public static Json? Read(string jsonString)
    {
        var json = Json.Parse(jsonString);
        if (!json.IsObject)
            Log.Error($"An event cannot be read: {jsonString}");
        return json.Count > 0 ? json : null;
    }

    /// <summary>What came of something that the player did there; null where it came to nothing, which the player is told.</summary>
    public static Json? ReadDone(string jsonString)
    {
        if (Read(jsonString) is not { } answer)
            return null;
        if (answer["Error"].Int == 0)
            return answer;
        Message.Instance.sendNotice(answer["ErrorMsg"].Text);
        return null;
    }
}
