using ClientCore;
using Engine;

namespace Game;

/// <summary>The rankings of all players, which come from the web interface.</summary>
internal static class Rankings
{
    /// <summary>Asks for a ranking and shows it once it is there.</summary>
    /// <param name="scope">Ends the question.</param>
    public static IEnumerator<Wait?> Load(RankSystem.RankType type, Scope scope, Action<Json> show)
    {
        var request = Runtime.Current.Single<Web>().Get(
            $"{Global.webApiUrl}ranks?rand={Global.Chance()}&svrid={Global.curSvrInfo?.mServerBaseID ?? 0}&t={(int)type}&k={Uri.EscapeDataString(Global.player?.UUID ?? "")}");
        scope.Add(request);
        yield return request;
        if (request.Error == WebError.None)
        {
            show(Json.Parse(request.Text));
            yield break;
        }

        Log.Error($"The ranking {type}: {request.ErrorText}");
        Message.Instance.sendNotice("The ranking can't be reached. Please try again later.");
    }
}
