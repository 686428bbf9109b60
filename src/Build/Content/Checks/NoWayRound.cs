using ClientCore;
using Engine;
using World;

namespace Content;

/// <summary>Nobody can trade in a circle and end with more than he began with.</summary>
public sealed class NoWayRound : IContentRule
{
    private const int EasyToFollow = 3;
    private const double Nearly = 1e-7;

    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(PlayableDungeons.Table))
            return;
        using var tables = Tables.Load(name => name == CampaignBook.Table ? "" : WorldContent.TableOf(source.Folder, name)).Lend();
        var trades = new Trades(source, mistakes).All.ToList();

        // What is easy to follow comes first: draws bring a hundred things.
        var circle = FindCircle(trades.FindAll(static trade => trade.Gives.Count <= EasyToFollow));
        if (circle.Count == 0)
            circle = FindCircle(trades);
        foreach (var trade in circle.ToList())
        {
            if (FindCircle(circle.FindAll(other => other != trade)) is { Count: > 0 } shorter)
                circle = shorter;
        }
        if (circle is not [var first, ..])
            return;
        var file = source.FullPath($"world/{first.File}.json");
        var price = $"\"{string.Join(';', first.Takes.Select(static reward => string.Join(',', reward.ToJson())))}\"";
        var line = File.ReadLines(file).Index().FirstOrDefault(line => line.Item.Contains(price, StringComparison.Ordinal)).Index + 1;
        mistakes.Add(new ContentException($"makes more of the same, round and round: {string.Join("; ", circle)}", file, line));
    }

    /// <summary>
    /// Looks for amounts of trades after which nothing is less and something is more. They are the unknowns of a linear programme, solved by
    /// the simplex method: a row says that a thing isn't less, the last one that there aren't more trades than one.
    /// </summary>
    private static List<Trade> FindCircle(List<Trade> trades)
    {
        trades = Returning(trades);
        var things = trades.SelectMany(static trade => trade.Change.Keys).Distinct().ToList();
        var (width, last) = (trades.Count + things.Count + 1, things.Count);
        var rows = Enumerable.Range(0, last + 2).Select(_ => new double[width + 1]).ToArray();
        var (gain, basis) = (rows[^1], Enumerable.Range(trades.Count, last + 1).ToArray());
        for (var thing = 0; thing < last; thing++)
        {
            var most = trades.Max(trade => Math.Abs(trade.Change.GetValueOrDefault(things[thing])));
            for (var trade = 0; trade < trades.Count; trade++)
            {
                rows[thing][trade] = -trades[trade].Change.GetValueOrDefault(things[thing]) / most;
                gain[trade] += rows[thing][trade];
            }
        }
        Array.Fill(rows[last], 1, 0, trades.Count);
        rows[last][width] = 1;
        for (var row = 0; row <= last; row++)
            rows[row][basis[row]] = 1;

        // Always the first that helps: so it comes to an end.
        while (Array.FindIndex(gain, 0, width, static value => value < -Nearly) is >= 0 and var next)
        {
            var leaving = Enumerable.Range(0, last + 1).Where(row => rows[row][next] > Nearly).MinBy(row => (rows[row][width] / rows[row][next], basis[row]));
            basis[leaving] = next;
            var (pivot, share) = (rows[leaving], rows[leaving][next]);
            for (var column = 0; column <= width; column++)
                pivot[column] /= share;
            foreach (var row in rows.Where(row => row != pivot && row[next] != 0))
            {
                var times = row[next];
                for (var column = 0; column <= width; column++)
                    row[column] -= times * pivot[column];
            }
        }
        return gain[width] > Nearly ? [.. basis.Where((trade, row) => trade < trades.Count && rows[row][width] > Nearly).Order().Select(trade => trades[trade])] : [];
    }

    /// <summary>Those that take only what others give: all others end somewhere.</summary>
    private static List<Trade> Returning(List<Trade> trades)
    {
        var given = trades.SelectMany(static trade => trade.Change).Where(static part => part.Value > 0).Select(static part => part.Key).ToHashSet();
        var left = trades.FindAll(trade => trade.Change.All(part => part.Value >= 0 || given.Contains(part.Key)));
        return left.Count == trades.Count ? left : Returning(left);
    }
}
