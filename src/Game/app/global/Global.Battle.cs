using ClientCore;
using Engine;

namespace Game;

/// <summary>The battle that is being set up or fought.</summary>
public static partial class Global
{
    /// <summary>The set-up of the battle against the environment. Another one has other technologies.</summary>
    public static BattleData? battleData
    {
        get => Now.battleData;
        set
        {
            technologies.Clear();
            Now.battleData = value;
        }
    }

    public static BattleRecord? battleRecord { get => Now.battleRecord; set => Now.battleRecord = value; }

    /// <summary>What the record will say of each unit, by card id, in the order in which they came.</summary>
    public static OrderedDictionary<int, BattleRecord.ActorInfo> battleActors { get => Now.battleActors; set => Now.battleActors = value; }

    public static bool recordingBattle { get => Now.recordingBattle; set => Now.recordingBattle = value; }

    /// <summary>The dungeon that the host knows to be running; −1 without one.</summary>
    public static int curDungeonID { get => Now.curDungeonID; set => Now.curDungeonID = value; }

    public static List<Dungeon.StarCondition> conditions { get => Now.conditions; set => Now.conditions = value; }
    public static int curDungeonGroupID { get => Now.curDungeonGroupID; set => Now.curDungeonGroupID = value; }
    public static int curDungeonGroupChildID { get => Now.curDungeonGroupChildID; set => Now.curDungeonGroupChildID = value; }
    public static int CurrentDungeonDetaDataID { get => Now.CurrentDungeonDetaDataID; set => Now.CurrentDungeonDetaDataID = value; }

    /// <summary>The story to play on the way back to the city; −1 for none.</summary>
    public static int EndDungeonAnimationID { get => Now.EndDungeonAnimationID; set => Now.EndDungeonAnimationID = value; }

    /// <summary>The battle is decided.</summary>
    public static bool isDungeonOver { get => Now.isDungeonOver; set => Now.isDungeonOver = value; }

    /// <summary>A battle on the battle server runs: units replay its events instead of deciding anything.</summary>
    public static bool isPvPBattle { get => Now.isPvPBattle; set => Now.isPvPBattle = value; }

    public static bool isHolloksExpulsionDungeon { get => Now.isHolloksExpulsionDungeon; set => Now.isHolloksExpulsionDungeon = value; }
    public static int arenaIndex { get => Now.arenaIndex; set => Now.arenaIndex = value; }
    public static Team? arenaTeam { get => Now.arenaTeam; set => Now.arenaTeam = value; }
    public static int curFormationIndex { get => Now.curFormationIndex; set => Now.curFormationIndex = value; }
    public static float fightTimeScale { get => Now.fightTimeScale; set => Now.fightTimeScale = value; }
    public static bool isAutoFight { get => Now.isAutoFight; set => Now.isAutoFight = value; }

    /// <summary>The player holds the button of the common attack.</summary>
    public static bool AutoCommonAttack { get => Now.AutoCommonAttack; set => Now.AutoCommonAttack = value; }

    /// <summary>The player's hero may run to a target that it sees.</summary>
    public static bool AutoRun { get => Now.AutoRun; set => Now.AutoRun = value; }

    /// <summary>Lets the units that nobody steers act.</summary>
    public static bool OpenAI { get => Now.OpenAI; set => Now.OpenAI = value; }

    public static bool stopAllMove { get => Now.stopAllMove; set => Now.stopAllMove = value; }
    public static bool recordVideoState { get => Now.recordVideoState; set => Now.recordVideoState = value; }
    public static int mWCDType { get => Now.mWCDType; set => Now.mWCDType = value; }
    public static Dictionary<int, List<Reward>> siegeRewards { get => Now.siegeRewards; set => Now.siegeRewards = value; }
    public static Dictionary<int, List<Reward>> seasonRewards { get => Now.seasonRewards; set => Now.seasonRewards = value; }
    public static List<Reward> winRewards { get => Now.winRewards; set => Now.winRewards = value; }
    public static List<Reward> loseRewards { get => Now.loseRewards; set => Now.loseRewards = value; }
    public static List<BattleGame.GameType> mPvPHintRewardNumNotEnough { get => Now.mPvPHintRewardNumNotEnough; set => Now.mPvPHintRewardNumNotEnough = value; }
    public static List<WayOfTowerType> mWayOfTowerHintRewardNumNotEnough { get => Now.mWayOfTowerHintRewardNumNotEnough; set => Now.mWayOfTowerHintRewardNumNotEnough = value; }

    /// <summary>The names of the heroes that hold a rebirth rune outside tower maps.</summary>
    public static List<string> mRuneRebrithList { get => Now.mRuneRebrithList; set => Now.mRuneRebrithList = value; }

    /// <summary>The rune that the player holds outside tower maps.</summary>
    public static RuneType mCurentRuneType { get => Now.mCurentRuneType; set => Now.mCurentRuneType = value; }

    public static SceneObject? mRuneEffect { get => Now.mRuneEffect; set => Now.mRuneEffect = value; }
    public static DungeonRuneData mInitDungeonRuneData { get => Now.mInitDungeonRuneData; set => Now.mInitDungeonRuneData = value; }
    public static DungeonRuneData mRealUseDungeonRuneData { get => Now.mRealUseDungeonRuneData; set => Now.mRealUseDungeonRuneData = value; }

    /// <summary>What the city search adds in the running battle.</summary>
    public static Dictionary<VesmarSearch.TechnologyType, int> technologies { get => Now.technologies; set => Now.technologies = value; }

    public static Dictionary<int, VesmarSearch.Technology> vesmarSearchTechnologies { get => Now.vesmarSearchTechnologies; set => Now.vesmarSearchTechnologies = value; }
    public static Dictionary<VesmarSearch.TechnologyType, List<VesmarSearch.Technology>> vesmarSearchTechnologiesByType { get => Now.vesmarSearchTechnologiesByType; set => Now.vesmarSearchTechnologiesByType = value; }
    public static bool vesmarSearchTechnologiesReady { get => Now.vesmarSearchTechnologiesReady; set => Now.vesmarSearchTechnologiesReady = value; }
    public static int mTotalDungeonGroupNum { get => Now.mTotalDungeonGroupNum; set => Now.mTotalDungeonGroupNum = value; }

    private sealed partial class Values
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
        public bool recordVideoState;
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
        public int mTotalDungeonGroupNum = 20;
    }
}
