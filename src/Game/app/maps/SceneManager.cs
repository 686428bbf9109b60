using Engine;

namespace Game;

/// <summary>Leads from one map to another. What belongs to a map, or to the way there, ends with the next one.</summary>
public sealed partial class SceneManager
{
    public const int City = 1;

    /// <summary>Where new players choose their names.</summary>
    public const int Creation = 90;

    private static readonly MapMode dungeon = new(static () => DungeonManager.Instance.ShowVSByType(), DungeonManager.Cards);

    private readonly Runtime runtime = Runtime.Current;
    private readonly Dictionary<MapType, MapMode> modes = [];
    private bool m_NeedStopMusic = true;

    public SceneManager()
    {
        AddMode(MapType.MT_City, new MapMode(EnterCity));
        AddMode(MapType.MT_Arena, new MapMode(static () => ArenaManager.Instance.onEnterArena(), static () => CommonPVPBattleData.Instance.Cards));
        AddMode(MapType.MT_MinePillage, new MapMode(static () => RobManager.Instance.onEnterRob(), static () => CommonPVPBattleData.Instance.Cards));
        AddMode(MapType.MT_PVP, new MapMode(static () => BattleManager.Instance.onEnterBattle(), static () => BattleManager.Instance.Cards));
        AddMode(MapType.MT_SummitArena, new MapMode(static () => SummitArenaManager.Instance.onEnterSummitArena(), static () => SummitArenaManager.Cards));
        AddMode(MapType.MT_Guide, new MapMode(GuideFight.OnMapLoaded, static () => GuideFight.useResID));
        AddMode(MapType.MT_Mine, new MapMode(static () => UIManager.Instance.OpenUIAsync("MineUI")));
    }

    public static SceneManager Instance => Runtime.Current.Single<SceneManager>();

    public MapType mMapType { get; set; } = MapType.MT_None;

    public int CurMapID { get; set; }

    /// <summary>The player fights, or is on the way to a map, where there may be no window yet.</summary>
    public bool IsAway => currentLoad is not null || mMapType is not (MapType.MT_None or MapType.MT_City or MapType.MT_Mine or MapType.MT_CreateRole);

    /// <summary>The models of the heroes that stand in the city, which no window may release.</summary>
    public List<string> m_lstMainCityModle { get; } = [];

    /// <summary>The camera of the map; none before the first map.</summary>
    public GameCamera? mGameCamera { get => field.OrNone(); set; }

    /// <summary>Says what happens on maps of a kind, in place of what was said before.</summary>
    public void AddMode(MapType type, MapMode mode) => modes[type] = mode;

    /// <summary>Goes to a map, unless the player is on one of its kind. In the city that opens the main screen.</summary>
    public void StartLoadMap(int nMapID, MapType type)
    {
        if (type != MapType.MT_CreateRole && ModeOf(type) is null)
        {
            Log.Error($"Nobody takes over on {type} maps");
            StartLoadMap(City, MapType.MT_City);
            Message.Instance.sendNotice("Battles of this kind are not open yet.");
            return;
        }

        if (type != mMapType)
        {
            m_NeedStopMusic = (mMapType, type) is not ((MapType.MT_City, MapType.MT_Mine) or (MapType.MT_Mine, MapType.MT_City));
            OnRealStartLoadMap(nMapID, type);
            return;
        }

        if (type == MapType.MT_City)
            ReturnToMainScreen();
        Global.isLogining = false;
    }

    /// <summary>Goes to a floor of the endless tower, also from another floor.</summary>
    /// <param name="bAddQueue">Without effect: no load waits for another.</param>
    public void StartLoadMapInEndlessTower(int nMapID, MapType type, bool bAddQueue) => OnRealStartLoadMap(nMapID, type);

    /// <summary>Plays the music of the map.</summary>
    public void PlayMusic()
    {
        if (Global.mapSet.getMap(CurMapID).MapMusic is { Length: > 0 } music)
            AudioManager.Instance.playMusic(music);
    }

    private MapMode? ModeOf(MapType type) =>
        modes.GetValueOrDefault(type) ?? (DungeonManager.Instance is { CurDungeon: not null } battle && battle.Errand.Map == type ? dungeon : null);
}
