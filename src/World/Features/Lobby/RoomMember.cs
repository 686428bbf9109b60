using ClientCore;

namespace World;

/// <summary>Somebody in a room, with the heroes in their places.</summary>
/// <param name="player">None for a neighbour.</param>
public sealed class RoomMember(string uuid, string name, int level, Resident? player)
{
    private const int Patience = 8;

    private int missed;

    public string UUID { get; } = uuid;

    public Resident? Player { get; } = player;

    /// <summary>The number by which this one comes into the running battle; 0 before it.</summary>
    public int Key { get; private set; }

    public List<Card?> Heroes { get; init; } = [];

    public bool IsReady => Heroes.Count > 0 && !Heroes.Contains(null);

    /// <summary>Asked every few seconds; whoever was missing for long won't come back.</summary>
    public bool HasGone() => (missed = Player is { IsPresent: false } ? missed + 1 : 0) > Patience;

    public static FightGame.CardInfo Describe(Card? hero) => hero is null ? new FightGame.CardInfo() : new FightGame.CardInfo
    {
        CardID = hero.ID,
        Quality = hero.Quality,
        Star = hero.Star,
        Level = hero.Level,
        BattlePoint = hero.BattlePoint
    };

    public FightGame.FighterInfo Describe() => new()
    {
        UUID = UUID,
        Name = name,
        Level = level,
        BattlePoint = Heroes.Sum(static hero => hero?.BattlePoint ?? 0),
        Cards = [.. Heroes.Select(Describe)]
    };

    /// <summary>Sends this one into a battle.</summary>
    public BattlePlayer Fight()
    {
        BattlePlayer fighter = new(UUID, name, level, [.. Heroes.OfType<Card>()], Player is null);
        Key = fighter.Key;
        return fighter;
    }
}
