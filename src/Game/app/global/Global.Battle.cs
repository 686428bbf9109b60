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

    /// <summary>For scripts: the player sets out against the world boss, or to a dungeon around him.</summary>
    public static bool isHolloksExpulsionDungeon => Errand.Current is WorldBossErrand or BossStageErrand;

    /// <summary>The running battle is decided.</summary>
    public static bool isDungeonOver => Battle.Current?.Ending.IsWon is not null;

    /// <summary>
    /// The units that nobody steers act. Whoever shows something holds the battle by <see cref="Battle.Pause"/>; only the fight itself
    /// sets this, where it begins and ends, and scripts.
    /// </summary>
    public static bool OpenAI
    {
        get => OfBattle.OpenAI && Battle.Current is not { IsHeldUp: true };
        set => OfBattle.OpenAI = value;
    }

    private sealed partial class RunValues
    {
        public bool recordVideoState;
        public int mTotalDungeonGroupNum = 20;
    }

    private sealed partial class PlayerValues
    {
        internal BattleData? battleData;
        public BattleRecord? battleRecord;

        /// <summary>What the record will say of each unit, by card id, in the order in which they came.</summary>
        public OrderedDictionary<int, BattleRecord.ActorInfo> battleActors = [];

        public bool recordingBattle;

        /// <summary>The dungeon that the host knows to be running; −1 without one.</summary>
        public int curDungeonID = -1;

        public List<Dungeon.StarCondition> conditions = [];
        public int curDungeonGroupID;
        public int curDungeonGroupChildID;

        /// <summary>The story to play on the way back to the city; −1 for none.</summary>
        public int EndDungeonAnimationID = -1;

        /// <summary>A battle on the battle server runs: units replay its events instead of deciding anything.</summary>
        public bool isPvPBattle;

        public int arenaIndex;
        public Team? arenaTeam;
        public int curFormationIndex;
        public float fightTimeScale = 1;
        public bool isAutoFight;

        public bool stopAllMove;
        public int mWCDType;
        public Dictionary<int, List<Reward>> siegeRewards = [];
        public Dictionary<int, List<Reward>> seasonRewards = [];
        public List<Reward> winRewards = [];
        public List<Reward> loseRewards = [];
        public List<BattleGame.GameType> mPvPHintRewardNumNotEnough = [];
        public List<WayOfTowerType> mWayOfTowerHintRewardNumNotEnough = [];

        /// <summary>What the city search adds in the running battle.</summary>
        public Dictionary<VesmarSearch.TechnologyType, int> technologies = [];

        public Dictionary<int, VesmarSearch.Technology> vesmarSearchTechnologies = [];
        public Dictionary<VesmarSearch.TechnologyType, List<VesmarSearch.Technology>> vesmarSearchTechnologiesByType = [];
        public bool vesmarSearchTechnologiesReady;
    }

    private sealed partial class BattleValues
    {
        internal bool OpenAI = true;

        /// <summary>The player holds the button of the common attack.</summary>
        public bool AutoCommonAttack;

        /// <summary>The player's hero may run to a target that it sees.</summary>
        public bool AutoRun;

        /// <summary>The names of the heroes that hold a rebirth rune outside tower maps.</summary>
        public List<string> mRuneRebrithList = [];

        /// <summary>The rune that the player holds outside tower maps.</summary>
        public RuneType mCurentRuneType;

        public SceneObject? mRuneEffect;
        public DungeonRuneData mInitDungeonRuneData;
        public DungeonRuneData mRealUseDungeonRuneData;
    }
}
