using ClientCore;
using Engine;

namespace Game;

/// <summary>The battle that is being set up or fought.</summary>
public static partial class Global
{
    /// <summary>The set-up of the battle against the environment. Another one has other technologies.</summary>
    public static BattleData? battleData
    {
        get => OfPlayer.battleData;
        set
        {
            technologies.Clear();
            OfPlayer.battleData = value;
        }
    }

    public static BattleRecord? battleRecord { get => OfPlayer.battleRecord; set => OfPlayer.battleRecord = value; }

    /// <summary>What the record will say of each unit, by card id, in the order in which they came.</summary>
    public static OrderedDictionary<int, BattleRecord.ActorInfo> battleActors { get => OfPlayer.battleActors; set => OfPlayer.battleActors = value; }

    public static bool recordingBattle { get => OfPlayer.recordingBattle; set => OfPlayer.recordingBattle = value; }

    /// <summary>The dungeon that the host knows to be running; −1 without one.</summary>
    public static int curDungeonID { get => OfPlayer.curDungeonID; set => OfPlayer.curDungeonID = value; }

    public static List<Dungeon.StarCondition> conditions { get => OfPlayer.conditions; set => OfPlayer.conditions = value; }
    public static int curDungeonGroupID { get => OfPlayer.curDungeonGroupID; set => OfPlayer.curDungeonGroupID = value; }
    public static int curDungeonGroupChildID { get => OfPlayer.curDungeonGroupChildID; set => OfPlayer.curDungeonGroupChildID = value; }
    public static int CurrentDungeonDetaDataID { get => OfPlayer.CurrentDungeonDetaDataID; set => OfPlayer.CurrentDungeonDetaDataID = value; }

    /// <summary>The story to play on the way back to the city; −1 for none.</summary>
    public static int EndDungeonAnimationID { get => OfPlayer.EndDungeonAnimationID; set => OfPlayer.EndDungeonAnimationID = value; }

    /// <summary>The battle is decided.</summary>
    public static bool isDungeonOver { get => OfPlayer.isDungeonOver; set => OfPlayer.isDungeonOver = value; }

    /// <summary>A battle on the battle server runs: units replay its events instead of deciding anything.</summary>
    public static bool isPvPBattle { get => OfPlayer.isPvPBattle; set => OfPlayer.isPvPBattle = value; }

    public static bool isHolloksExpulsionDungeon { get => OfPlayer.isHolloksExpulsionDungeon; set => OfPlayer.isHolloksExpulsionDungeon = value; }
    public static int arenaIndex { get => OfPlayer.arenaIndex; set => OfPlayer.arenaIndex = value; }
    public static Team? arenaTeam { get => OfPlayer.arenaTeam; set => OfPlayer.arenaTeam = value; }
    public static int curFormationIndex { get => OfPlayer.curFormationIndex; set => OfPlayer.curFormationIndex = value; }
    public static float fightTimeScale { get => OfPlayer.fightTimeScale; set => OfPlayer.fightTimeScale = value; }
    public static bool isAutoFight { get => OfPlayer.isAutoFight; set => OfPlayer.isAutoFight = value; }

    /// <summary>The player holds the button of the common attack.</summary>
    public static bool AutoCommonAttack { get => OfPlayer.AutoCommonAttack; set => OfPlayer.AutoCommonAttack = value; }

    /// <summary>The player's hero may run to a target that it sees.</summary>
    public static bool AutoRun { get => OfPlayer.AutoRun; set => OfPlayer.AutoRun = value; }

    /// <summary>Lets the units that nobody steers act.</summary>
    public static bool OpenAI { get => OfPlayer.OpenAI; set => OfPlayer.OpenAI = value; }

    public static bool stopAllMove { get => OfPlayer.stopAllMove; set => OfPlayer.stopAllMove = value; }
    public static bool recordVideoState { get => OfRun.recordVideoState; set => OfRun.recordVideoState = value; }
    public static int mWCDType { get => OfPlayer.mWCDType; set => OfPlayer.mWCDType = value; }
    public static Dictionary<int, List<Reward>> siegeRewards { get => OfPlayer.siegeRewards; set => OfPlayer.siegeRewards = value; }
    public static Dictionary<int, List<Reward>> seasonRewards { get => OfPlayer.seasonRewards; set => OfPlayer.seasonRewards = value; }
    public static List<Reward> winRewards { get => OfPlayer.winRewards; set => OfPlayer.winRewards = value; }
    public static List<Reward> loseRewards { get => OfPlayer.loseRewards; set => OfPlayer.loseRewards = value; }
    public static List<BattleGame.GameType> mPvPHintRewardNumNotEnough { get => OfPlayer.mPvPHintRewardNumNotEnough; set => OfPlayer.mPvPHintRewardNumNotEnough = value; }
    public static List<WayOfTowerType> mWayOfTowerHintRewardNumNotEnough { get => OfPlayer.mWayOfTowerHintRewardNumNotEnough; set => OfPlayer.mWayOfTowerHintRewardNumNotEnough = value; }

    /// <summary>The names of the heroes that hold a rebirth rune outside tower maps.</summary>
    public static List<string> mRuneRebrithList { get => OfPlayer.mRuneRebrithList; set => OfPlayer.mRuneRebrithList = value; }

    /// <summary>The rune that the player holds outside tower maps.</summary>
    public static RuneType mCurentRuneType { get => OfPlayer.mCurentRuneType; set => OfPlayer.mCurentRuneType = value; }

    public static SceneObject? mRuneEffect { get => OfPlayer.mRuneEffect; set => OfPlayer.mRuneEffect = value; }
    public static DungeonRuneData mInitDungeonRuneData { get => OfPlayer.mInitDungeonRuneData; set => OfPlayer.mInitDungeonRuneData = value; }
    public static DungeonRuneData mRealUseDungeonRuneData { get => OfPlayer.mRealUseDungeonRuneData; set => OfPlayer.mRealUseDungeonRuneData = value; }

    /// <summary>What the city search adds in the running battle.</summary>
    public static Dictionary<VesmarSearch.TechnologyType, int> technologies { get => OfPlayer.technologies; set => OfPlayer.technologies = value; }

    public static Dictionary<int, VesmarSearch.Technology> vesmarSearchTechnologies { get => OfPlayer.vesmarSearchTechnologies; set => OfPlayer.vesmarSearchTechnologies = value; }
    public static Dictionary<VesmarSearch.TechnologyType, List<VesmarSearch.Technology>> vesmarSearchTechnologiesByType { get => OfPlayer.vesmarSearchTechnologiesByType; set => OfPlayer.vesmarSearchTechnologiesByType = value; }
    public static bool vesmarSearchTechnologiesReady { get => OfPlayer.vesmarSearchTechnologiesReady; set => OfPlayer.vesmarSearchTechnologiesReady = value; }
    public static int mTotalDungeonGroupNum { get => OfRun.mTotalDungeonGroupNum; set => OfRun.mTotalDungeonGroupNum = value; }

    private sealed partial class RunValues
    {
        public bool recordVideoState;
        public int mTotalDungeonGroupNum = 20;
    }

    private sealed partial class PlayerValues
    {
        public BattleData? battleData;
        public BattleRecord? battleRecord;
        public OrderedDictionary<int, BattleRecord.ActorInfo> battleActors = [];
        public bool recordingBattle;
        public int curDungeonID = -1;
        public List<Dungeon.StarCondition> conditions = [];
        public int curDungeonGroupID;
        public int curDungeonGroupChildID;
        public int CurrentDungeonDetaDataID;
        public int EndDungeonAnimationID = -1;
        public bool isDungeonOver;
        public bool isPvPBattle;
        public bool isHolloksExpulsionDungeon;
        public int arenaIndex;
        public Team? arenaTeam;
        public int curFormationIndex;
        public float fightTimeScale = 1;
        public bool isAutoFight;
        public bool AutoCommonAttack;
        public bool AutoRun;
        public bool OpenAI = true;
        public bool stopAllMove;
        public int mWCDType;
        public Dictionary<int, List<Reward>> siegeRewards = [];
        public Dictionary<int, List<Reward>> seasonRewards = [];
        public List<Reward> winRewards = [];
        public List<Reward> loseRewards = [];
        public List<BattleGame.GameType> mPvPHintRewardNumNotEnough = [];
        public List<WayOfTowerType> mWayOfTowerHintRewardNumNotEnough = [];
        public List<string> mRuneRebrithList = [];
        public RuneType mCurentRuneType;
        public SceneObject? mRuneEffect;
        public DungeonRuneData mInitDungeonRuneData;
        public DungeonRuneData mRealUseDungeonRuneData;
        public Dictionary<VesmarSearch.TechnologyType, int> technologies = [];
        public Dictionary<int, VesmarSearch.Technology> vesmarSearchTechnologies = [];
        public Dictionary<VesmarSearch.TechnologyType, List<VesmarSearch.Technology>> vesmarSearchTechnologiesByType = [];
        public bool vesmarSearchTechnologiesReady;
    }
}
