using System.Globalization;
using ClientCore;

namespace World;

/// <summary>What opens when, and what services cost.</summary>
public sealed class Unlocks
{
    /// <summary>The player's level that opens a feature; all that are not named are open.</summary>
    public Dictionary<SystemOnOffManager.ESystemOnOffType, int> Levels = [];

    public Dictionary<SystemOnOffManager.EVipPrivilege, int> VipLevels = [];
    public Dictionary<SystemOnOffManager.ESystemOnOffDungeonType, int> Dungeons = [];
    public Dictionary<SystemPriceType, int> Prices = [];

    /// <summary>What everybody has. Players keep only what is theirs beside it.</summary>
    public List<GameFeature> Features = [];

    /// <summary>What a new level is told to bring: picture, name and description of a feature.</summary>
    public Dictionary<SystemOnOffManager.ESystemOnOffType, string> News = [];

    /// <summary>What every level brings, in the same way; {0} is the level, {1} the most stamina.</summary>
    public List<string> EachLevel = [];

    /// <summary>The player's level that opens each place in the team.</summary>
    public List<int> TeamSlots = [];

    /// <summary>What is told of a new place in the team, in the same way.</summary>
    public string NewPlace = "";

    /// <summary>
    /// What has just opened, what opens next, and what each level brings: one line each, ending with the level. Whoever has
    /// gained two levels at once is told of both.
    /// </summary>
    public IEnumerable<string> NewsAt(int level, int maxVitality) => News
        .Select(entry => (Text: entry.Value, Level: Levels.GetValueOrDefault(entry.Key)))
        .Concat(TeamSlots.Where(static open => open > 1).Select(open => (Text: NewPlace, Level: open)))
        .Where(entry => entry.Level >= level - 1).OrderBy(entry => entry.Level)
        .Select(entry => $"{entry.Text}|{entry.Level}")
        .Concat(EachLevel.Select(text => $"{string.Format(CultureInfo.InvariantCulture, text, level, maxVitality)}|{level}"))
        .Take(4);

    /// <summary>All features are named, because one that is missing counts as open here and as closed there.</summary>
    public S2C_SystemOnOffInfo ToReply() => new()
    {
        Infos =
        [
            .. Enumerable.Range(0, (int)SystemOnOffManager.ESystemOnOffType.SOFT_Count)
                .Select(id => (SystemOnOffManager.ESystemOnOffType)id)
                .Select(id => new SystemOnOffManager.SOnOffInfo { TypeID = id, OpenLevel = Levels.GetValueOrDefault(id) })
        ],
        Vipinfos =
        [
            .. Enumerable.Range(0, (int)SystemOnOffManager.EVipPrivilege.VIP_Privilege_Count)
                .Select(id => new SystemOnOffManager.SOnOffInfo
                {
                    TypeID = (SystemOnOffManager.ESystemOnOffType)id,
                    OpenLevel = VipLevels.GetValueOrDefault((SystemOnOffManager.EVipPrivilege)id)
                })
        ],
        DungeonInfos =
        [
            .. Dungeons.Select(entry => new SystemOnOffManager.SDungeonOpenInfo
            {
                TypeID = entry.Key,
                DungeonID = entry.Value,
                Description = DungeonSet.Instance.getDungeon(entry.Value).Name
            })
        ]
    };
}
