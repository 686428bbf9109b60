using ClientCore;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>Which level, VIP level or dungeon opens what, as the server decided.</summary>
public sealed partial class SystemsOnOff
{
    private Dictionary<ESystemOnOffType, SOnOffInfo> mGameSystemOpenLevels = [];
    private Dictionary<EVipPrivilege, SOnOffInfo> mVipPrivilegeOpenLevel = [];
    private Dictionary<ESystemOnOffDungeonType, SDungeonOpenInfo> mSystemOpenNeedDungeons = [];

    public static SystemsOnOff Instance => Visit.Single<SystemsOnOff>();

    /// <summary>The player's level when they signed in; 0 before that.</summary>
    public int PlayerLevelOnEnterGame { get; private set; }

    [Hears(nameof(Client.OnGetSystemOnOffInfo))]
    public void OnGetInfos(List<SOnOffInfo> infos, List<SOnOffInfo> Vipinfos, List<SDungeonOpenInfo> dungeonInfos)
    {
        mGameSystemOpenLevels = ByKey(infos, static i => i.TypeID);
        mVipPrivilegeOpenLevel = ByKey(Vipinfos, static i => i.VipTypeID);
        mSystemOpenNeedDungeons = ByKey(dungeonInfos, static i => i.TypeID);
    }

    /// <summary>Only the first level of a sign-in counts.</summary>
    public void SetEntryLevel(int level)
    {
        if (PlayerLevelOnEnterGame == 0)
            PlayerLevelOnEnterGame = level;
    }

    /// <summary>0 for what the server did not name.</summary>
    public int GetSystemOpenLevel(ESystemOnOffType sysType) => mGameSystemOpenLevels.GetValueOrDefault(sysType)?.OpenLevel ?? 0;

    /// <inheritdoc cref="GetSystemOpenLevel"/>
    public int GetVipPrivilegeOpenLevel(EVipPrivilege sysType) => mVipPrivilegeOpenLevel.GetValueOrDefault(sysType)?.OpenLevel ?? 0;

    public SDungeonOpenInfo? GetSystemOpenDungeonInfo(ESystemOnOffDungeonType sysType) => mSystemOpenNeedDungeons.GetValueOrDefault(sysType);

    /// <summary>The stage that the player has still to win before something opens; none once it is open.</summary>
    public SDungeonOpenInfo? StageBefore(ESystemOnOffDungeonType feature) =>
        GetSystemOpenDungeonInfo(feature) is { } key && !ClientData.DungeonData.GetDungeonState(key.DungeonID) ? key : null;

    /// <summary>False for what the server did not name.</summary>
    public bool SystenIsValueAndOpen(int playerLevel, ESystemOnOffType sysType) =>
        mGameSystemOpenLevels.TryGetValue(sysType, out var info) && playerLevel >= info.OpenLevel;

    /// <summary>True for a feature that has opened since the player signed in.</summary>
    public bool CheckNewSystemOpen(int playerLevel, string systemTyepName) =>
        Enum.TryParse(systemTyepName, out ESystemOnOffType type) && SystenIsValueAndOpen(playerLevel, type)
        && GetSystemOpenLevel(type) >= PlayerLevelOnEnterGame;

    private static Dictionary<TKey, T> ByKey<TKey, T>(List<T> infos, Func<T, TKey> key) where TKey : notnull
    {
        var found = new Dictionary<TKey, T>();
        foreach (var info in infos)
            found[key(info)] = info;
        return found;
    }
}
