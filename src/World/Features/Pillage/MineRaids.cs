using ClientCore;

namespace World;

/// <summary>What players lose to others who hunt in their mines. Nobody loses the last piece of a kind.</summary>
public static class MineRaids
{
    private const int Remembered = 20;
    private const string NextRaid = "pillage raid";

    /// <summary>None in a world without mines.</summary>
    public static PillageRules? RulesOf(World world) => world.Content.Find<PillageRules>("pillage");

    /// <summary>Artifacts are made of pieces, which can be taken; whole ones can't.</summary>
    public static bool IsPiece(Item.Type type, int id) => type == Item.Type.T_Halidom && id % 10 != 0 && id is not (8001008 or 8001009);

    public static bool HasSpare(Resident player, Item.Type type, int id) =>
        player.Seen.Items.Where(item => item.ItemType == type && item.ID == id).Sum(static item => item.Num) > 1;

    /// <summary>Takes a piece from a player and writes it into his log.</summary>
    /// <returns>False when he has none to spare.</returns>
    public static bool Rob(Resident victim, string robber, Item.Type type, int id)
    {
        if (!HasSpare(victim, type, id))
            return false;
        victim.RemoveItem(type, id, 1);
        var losses = victim.State.Pillage.Losses;
        losses.Insert(0, new PillageLife.Loss
        {
            Time = victim.World.Clock.Now,
            Record = new PillageSystem.Record { Win = true, Name = robber, ItemType = type, ItemID = id }
        });
        if (losses.Count > Remembered)
            losses.RemoveAt(Remembered);
        return true;
    }

    /// <summary>Lets neighbours hunt in the mines of players, whether these are there or not.</summary>
    public static void CatchUp(World world)
    {
        if (RulesOf(world) is not { } rules)
            return;
        foreach (var player in world.Residents.Where(player => player.Exists && player.Seen.EndTimes.GetValueOrDefault(NextRaid) <= world.Clock.Now).ToList())
        {
            if (!player.Feature<Pillage>().IsExposed)
                continue;
            var isFirst = player.State.EndTimes.TryAdd(NextRaid, default);
            player.State.EndTimes[NextRaid] = world.Clock.Now + TimeSpan.FromHours(rules.Unrest);
            if (!isFirst)
                Raid(player);
        }
    }

    /// <summary>Somebody of about the player's strength comes. The stronger team usually wins.</summary>
    private static void Raid(Resident player)
    {
        var world = player.World;
        var defence = player.Feature<Pillage>().Defence.Sum(static hero => hero.BattlePoint);
        var raider = world.Neighbours.Near(defence, 1, world.Random)[0];
        var pieces = player.Seen.Items.Where(static item => IsPiece(item.ItemType, item.ID)).Where(item => HasSpare(player, item.ItemType, item.ID)).ToArray();
        var (attack, resistance) = (Math.Pow(raider.BattlePoint, 4), Math.Pow(defence, 4));
        if (pieces.Length == 0 || world.Random.NextDouble() * (attack + resistance) >= attack)
            return;
        var piece = pieces[world.Random.Next(pieces.Length)];
        Rob(player, raider.Name, piece.ItemType, piece.ID);
    }
}
