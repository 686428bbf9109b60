using System.Numerics;
using System.Text.Json.Serialization;
using ClientCore;

namespace World;

/// <summary>
/// All that belongs to one player. What a feature needs to remember fits one of the four maps at the end, under a key
/// that begins with the feature's name.
/// </summary>
public sealed class PlayerState
{
    public const int TeamSize = 6;

    /// <summary>The places of those who fight. Whoever stands in the others supports them, where a battle isn't for all six.</summary>
    public const int Fighters = 3;

    public Player Player = new();
    public List<Card> Cards = [];
    public List<Item> Items = [];

    /// <summary>What heroes wear of them is in none of the other lists.</summary>
    public List<SetJewel> Jewels = [];

    /// <summary>The pieces that belong to one hero each, by hero.</summary>
    public Dictionary<int, SpecialPiece> SpecialGear = [];
    public List<Mail> Mails = [];

    /// <summary>When the player last looked at them.</summary>
    public DateTimeOffset MailsSeen;
    public List<GameFeature> Features = [];
    public List<int> HeadIcons = [];

    /// <summary>How far the tutorials are, as the client counts it.</summary>
    public List<int> Guide = [];

    /// <summary>The index of the hero in each place, -1 where there is none; one list a formation.</summary>
    public List<int[]> Formations = [];
    public int CurrentFormation;

    /// <summary>The most that the team has been worth before.</summary>
    public int FormerBattlePoint;

    /// <summary>What the team is or was worth at its best. Goals ask for that: what was reached stays so, even where heroes count differently in a later version.</summary>
    [JsonIgnore]
    public int BestBattlePoint => Math.Max(FormerBattlePoint, Player.BattlePoint);

    /// <summary>The heroes who enter a battle when nobody chooses others.</summary>
    [JsonIgnore]
    public List<Card> Team => HeroesAt(Formations[CurrentFormation].Take(Fighters));

    /// <summary>The heroes with these indexes, as players choose them to defend something; the main team when there are none.</summary>
    /// <param name="most">So many of it may defend; of all six, the supporters are the reserves.</param>
    public List<Card> DefenceOf(List<int> chosen, int most)
    {
        var team = HeroesAt(chosen);
        return team.Count > 0 ? team : HeroesAt(Formations[CurrentFormation].Take(most));
    }

    /// <summary>The heroes with these indexes, in that order; an index of nobody is left out.</summary>
    public List<Card> HeroesAt(IEnumerable<int> indexes) => [.. indexes.Select(index => Cards.Find(card => card.Index == index)).OfType<Card>()];

    /// <summary>A hero by the row in the table of heroes. Nobody has one twice.</summary>
    public Card? FindHero(int id) => Cards.Find(card => card.ID == id);

    /// <summary>Everybody in the present formation by their places: those who fight, and those who support them.</summary>
    [JsonIgnore]
    public IEnumerable<(int Place, Card Hero)> Placed =>
        Formations[CurrentFormation].Index().Select(place => (place.Index, Cards.Find(card => card.Index == place.Item))).Where(static place => place.Item2 is not null)!;

    /// <summary>Indexes are never used twice.</summary>
    public int LastCardIndex;
    public int LastItemIndex;

    /// <summary>When the player was last seen in this world.</summary>
    public DateTimeOffset LastHere;

    /// <summary>Since when stamina has been coming back.</summary>
    public DateTimeOffset VitalitySince;

    /// <summary>The stars: the flags of the conditions met, by dungeon.</summary>
    public Dictionary<int, uint> Stars = [];

    /// <summary>How many stars a dungeon has brought.</summary>
    public int StarsOf(int dungeon) => BitOperations.PopCount(Stars.GetValueOrDefault(dungeon));

    public Climb Crusade = new();
    public TowerRun Tower = new();

    /// <summary>The shops whose goods change, as the player saw them last.</summary>
    public Dictionary<Shop.Type, ShopStock> Shops = [];

    /// <summary>The battles of late, so that a result counts once.</summary>
    public List<OpenBattle> Battles = [];

    /// <summary>Against the boss of all players; new with every day.</summary>
    public BossDeeds Boss = new();

    public ArenaLife Arena = new();
    public PillageLife Pillage = new();

    /// <summary>The player's own mines, by their places.</summary>
    public Dictionary<int, MineLife> Mines = [];
    public TrainingLife Training = new();

    public SummitLife Summit = new();
    public FriendLife Friendship = new();
    public FairLife Fair = new();
    public SearchLife Search = new();

    /// <summary>The level of each technology of the search. They outlast its rounds.</summary>
    public Dictionary<int, int> Technologies = [];

    /// <summary>How many stars dungeons of these kinds have brought.</summary>
    public int StarsIn(params IReadOnlyCollection<Dungeon.Type> kinds) =>
        Stars.Where(won => kinds.Contains(DungeonSet.Instance.getDungeon(won.Key).DungeonType)).Sum(won => StarsOf(won.Key));

    /// <summary>What the player has done, for all who count it.</summary>
    public Dictionary<Deed, Tally> Deeds = [];

    /// <summary>What the player has had of events, by their numbers.</summary>
    public Dictionary<int, EventLife> Events = [];

    /// <summary>What the player has bought of late, the last one at the end.</summary>
    public List<TopUp> TopUps = [];

    /// <summary>How often the player has bought what is sold so often a day, a week or a month.</summary>
    public Dictionary<int, Tally> Bargains = [];

    public HashSet<string> Claimed = [];
    public Dictionary<string, int> Counts = [];
    public Dictionary<string, DateTimeOffset> EndTimes = [];

    /// <summary>Counts that begin anew every day.</summary>
    public Dictionary<string, int> CountsToday = [];
    public DateOnly Today;
}
