/*
 * Fills in who holds the places of a ranking event after its page is drawn. AskForHolders either
 * asks the client for guild ranks, which come back through onGetGuildRankInfo, or loads the kind
 * of rank that the table names for the event. Both ways end in ShowHolders, which matches holders
 * to rows by their place.
 */
using ClientCore;
using Engine;
using static ClientCore.RankSystem.RankType;

namespace Game;

// Who holds the places of a ranking whose best are rewarded.
public sealed partial class UGUI_ActivityUI
{
    private static readonly Dictionary<int, (RankSystem.RankType Type, Func<Json, string> Value)> rankings = new()
    {
        [EventID.BestLevels] = (RT_Level, static row => $"Lv.{row["l"].Text}"),
        [EventID.BestTeams] = (RT_BattlePoint, static row => $"Team Vemt {row["v"].Int:N0}"),
        [EventID.BestInArena] = (RT_ArenaRank, static row => $"Team Vemt {row["bp"].Int:N0}"),
    };

    private void AskForHolders(commonActivityObject item)
    {
        if (item.activity.ID == EventID.BestGuilds)
            Client?.getGuildRankInfo(1);
        else if (rankings.TryGetValue(item.activity.ID, out var ranking))
            Run(Rankings.Load(ranking.Type, WhileOpen, page => ShowHolders(item, page["ranks"].Select(row => (row["n"].Text, ranking.Value(row))))));
    }

    [Hears]
    private void onGetGuildRankInfo(int pageNo, List<GuildSystem.GuildRankInfo> guildRank)
    {
        // The answer doesn't say for which event it was asked, so the item is looked up again, and
        // without one the answer is dropped.
        if (Find(EventID.BestGuilds) is { } item)
            ShowHolders(item, guildRank.Select(static guild => (guild.GuildName, $"Lv.{guild.GuildLevel}")));
    }

    private static void ShowHolders(commonActivityObject item, IEnumerable<(string Name, string Value)> holders)
    {
        List<(string Name, string Value)> best = [.. holders];
        foreach (var row in item.detailObject?.Object.GetInChildren<UGUI_GiftItemElement>() ?? [])
        {
            // Places count from 0, and ShowPlaces gives −1 to a row for several places, which is
            // skipped here. With three holders, places 0 to 2 are filled.
            if (row.Place >= 0 && row.Place < best.Count)
                row.ShowHolder(best[row.Place].Name, best[row.Place].Value);
        }
    }
}
