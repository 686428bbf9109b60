using System.Globalization;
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

    /// <summary>The heroes of somebody in a ranking, by their places. Those who are unknown here are left out.</summary>
    public static IEnumerable<(int Place, Card.MetaData Hero)> TeamOf(Json row) => row["t"].Text.Split(';').Index()
        .Select(static hero => (hero.Index, HeroOf(hero.Item))).Where(static hero => CardTemplateSet.Instance.getCardTemplate(hero.Item2.ID).ID != -1);

    /// <param name="text">Id, quality, stars and level.</param>
    private static Card.MetaData HeroOf(string text)
    {
        int[] numbers = [.. text.Split(',').Select(static number => int.TryParse(number, CultureInfo.InvariantCulture, out var value) ? value : -1)];
        return numbers is [var id, var quality, var star, var level] ? new Card.MetaData { ID = id, Quality = quality, Star = star, Level = level } : new Card.MetaData { ID = -1 };
    }
}
