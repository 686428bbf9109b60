using ClientCore;
using Engine;
using static ClientCore.Dungeon.Type;

namespace Game;

/// <summary>How far the player is in the campaign.</summary>
public sealed partial class ClientDungeonData
{
    private readonly Scope connection = new();
    private readonly HashSet<int> mLoadingGroups = [];
    private readonly Dictionary<int, int> mGroupIDByDungeonID = [];
    private readonly Dictionary<int, Dungeon.Type> mDungeonTypeByDungeonID = [];
    private readonly OrderedDictionary<int, List<Dungeon.MetaData>> mDungeons = [];
    private readonly Dictionary<(Dungeon.Type Type, int GroupID), DungeonStarReward> mStarRewards = [];
    private readonly Dictionary<(Dungeon.Type Type, int GroupID), Dictionary<int, Dungeon.BoxReward>> mLevelRewards = [];
    private readonly HashSet<Dungeon.Type> mHasAttackDungeon = [];
    private List<DungeonGroup>? mDungeonGroups;
    private bool mUpdatingGroups;

    /// <summary>The last dungeon of a chapter, won just now, which may open the next chapter; −1 for none.</summary>
    private int newActionDungeonID = -1;

    public delegate void PAllDataUpdated();

    /// <summary>Raised when all that was asked for is there.</summary>
    public event PAllDataUpdated? OnAllDataUpdated;

    /// <summary>The next list of chapters brings the first one anew, whose dungeons of purgatory have opened.</summary>
    public bool isneedupadatePurgatory { get; set; }

    public void StartNetwork() => Listen(connection);

    public void StopNetwork() => connection.Dispose();

    /// <summary>Keeps what the coming list of chapters has yet to bring about.</summary>
    public void ClearDataOnLogout()
    {
        mUpdatingGroups = false;
        mLoadingGroups.Clear();
        mDungeonGroups = null;
        mDungeons.Clear();
        mGroupIDByDungeonID.Clear();
        mDungeonTypeByDungeonID.Clear();
        mStarRewards.Clear();
        mLevelRewards.Clear();
        mHasAttackDungeon.Clear();
    }

    /// <summary>Asks for the chapters, and for what is in those that have changed.</summary>
    public void UpdateAllInfo()
    {
        mUpdatingGroups = true;
        GameUpdate.Instance.Client?.getDungeonGroups(T_Normal);
    }

    /// <summary>Asks for what is in a chapter.</summary>
    public void UpdateDungeonGroup(int groupID)
    {
        mLoadingGroups.Add(groupID);
        if (GameUpdate.Instance.Client is not { } client)
            return;
        client.getDungeonsByGroupID(groupID);
        client.getDungeonBoxRewardInfo(T_Normal, groupID);
        client.getDungeonBoxRewardInfo(T_Hero, groupID);
        client.getDungeonStarRewardInfo(T_Normal, groupID);
        client.getDungeonStarRewardInfo(T_Hero, groupID);
        client.getDungeonBoxRewardInfo(T_Purgatory, groupID);
        client.getDungeonStarRewardInfo(T_Purgatory, groupID);
    }

    public bool IsAllDataUpdated() => !mUpdatingGroups && mLoadingGroups.Count == 0;

    public List<DungeonGroup>? GetAllDungeonGroups() => mDungeonGroups;

    /// <summary>None while the chapter is not known.</summary>
    public List<Dungeon.MetaData>? GetDungeons(Dungeon.Type type, int groupID) => GetDungeons(groupID)?.FindAll(d => d.Type == type);

    /// <inheritdoc cref="GetDungeons(Dungeon.Type, int)"/>
    public List<Dungeon.MetaData>? GetDungeons(int groupID) => mDungeons.GetValueOrDefault(groupID);

    public DungeonStarReward? GetStarReward(Dungeon.Type type, int groupID) => mStarRewards.GetValueOrDefault((type, groupID));

    /// <summary>The boxes of a chapter, by the dungeon that opens them.</summary>
    public Dictionary<int, Dungeon.BoxReward>? GetBoxRewards(Dungeon.Type type, int groupID) => mLevelRewards.GetValueOrDefault((type, groupID));

    /// <summary>Whether any dungeon of a kind is open to the player.</summary>
    public bool hasAttackDungeons(Dungeon.Type type) => mHasAttackDungeon.Contains(type);

    /// <summary>How many dungeons were won.</summary>
    public int Won => mDungeons.Values.SelectMany(static d => d).Count(IsWon);

    /// <summary>Whether a dungeon was won.</summary>
    public bool GetDungeonState(int dungeonID) => mDungeons.Values.SelectMany(static d => d).Any(d => d.ID == dungeonID && IsWon(d));

    /// <summary>Whether a dungeon of the campaign is still to be won for the first time.</summary>
    public bool IsUnbeaten(int dungeonID) => mGroupIDByDungeonID.ContainsKey(dungeonID) && !GetDungeonState(dungeonID);

    /// <summary>Asks for what a victory has changed.</summary>
    public void FinishDungeon(int dungeonID, bool win, int star)
    {
        if (!win || !mGroupIDByDungeonID.TryGetValue(dungeonID, out var groupID))
            return;
        UpdateDungeonGroup(groupID);
        if (GetDungeons(mDungeonTypeByDungeonID[dungeonID], groupID) is [.., var last] && last.ID == dungeonID)
        {
            newActionDungeonID = dungeonID;
            UpdateAllInfo();
        }

        ClientData.BagData.EquipFragmentConbineInfoChanged();
    }

    /// <summary>Asks for what is in every chapter, too.</summary>
    internal void AskAnew()
    {
        UpdateAllInfo();
        foreach (var groupID in mDungeons.Keys.Union(mLoadingGroups).ToList())
            UpdateDungeonGroup(groupID);
    }

    /// <summary>
    /// The campaign shows one list for all its modes; windows ask for others, too. Behind the first chapter that is locked, nobody sees anything yet.
    /// </summary>
    [Hears]
    internal void OnGetDungeonGroups(Dungeon.Type dungeonType, List<DungeonGroup> dungeonGroups)
    {
        if (dungeonType != T_Normal)
            return;
        mUpdatingGroups = false;
        var known = mDungeonGroups ?? [];
        for (var i = 0; i < dungeonGroups.Count && (i == 0 || dungeonGroups[i - 1].OpenNum > 0); i++)
        {
            var group = dungeonGroups[i];
            if (i < known.Count && mDungeons.ContainsKey(group.ID) && Summary(known[i]) == Summary(group))
                continue;
            if (i >= known.Count && known.Count > 0 && newActionDungeonID != -1)
            {
                // The new chapter is shown first, then the player's new level.
                UGUI_TeamUpgradeUI.preTimeTeamUpgrade = Runtime.Current.Clock.Time;
                newActionDungeonID = -1;
            }

            UpdateDungeonGroup(group.ID);
        }

        mDungeonGroups = dungeonGroups;
        if (isneedupadatePurgatory)
        {
            isneedupadatePurgatory = false;
            UpdateDungeonGroup(1);
        }

        TellWhenComplete();

        static (int, int, int, int) Summary(DungeonGroup group) => (group.ID, group.DungeonNum, group.OpenNum, group.CurStar);
    }

    [Hears]
    public void OnGetDungeonsByGroupID(int groupID, List<Dungeon.MetaData> dungeons)
    {
        mDungeons[groupID] = dungeons;
        foreach (var dungeon in dungeons)
        {
            mGroupIDByDungeonID[dungeon.ID] = groupID;
            mDungeonTypeByDungeonID[dungeon.ID] = dungeon.Type;
            if (dungeon.CanChallenge)
                mHasAttackDungeon.Add(dungeon.Type);
        }
    }

    [Hears]
    internal void OnGetDungeonStarRewardInfo(Dungeon.Type type, int groupID, int curStar, int maxStar, List<Dungeon.StarReward> infos)
    {
        mStarRewards[(type, groupID)] = new DungeonStarReward { mDungeonType = type, mGroupID = groupID, mCurStar = curStar, mMaxStar = maxStar, mRewards = infos };
        if (type is not (T_Hero or T_Purgatory))
            return;
        mLoadingGroups.Remove(groupID);
        TellWhenComplete();
    }

    [Hears]
    private void OnGetDungeonBoxRewardInfo(Dungeon.Type dungeonType, int groupID, List<Dungeon.BoxReward> infos)
    {
        if (!mLevelRewards.TryGetValue((dungeonType, groupID), out var boxes))
            mLevelRewards[(dungeonType, groupID)] = boxes = [];
        foreach (var box in infos)
            boxes[box.DungeonID] = box;
    }

    private static bool IsWon(Dungeon.MetaData dungeon) => dungeon is { IsPassed: true } or { Star: > 0 };

    private void TellWhenComplete()
    {
        if (IsAllDataUpdated())
            OnAllDataUpdated?.Invoke();
    }
}
