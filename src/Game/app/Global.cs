using ClientCore;
using Engine;

namespace Game;

/// <summary>What many parts of the running game share.</summary>
public static class Global
{
    /// <summary>A battle on the battle server runs: units replay its events instead of deciding anything.</summary>
    public static bool isPvPBattle { get => Now.IsPvPBattle; set => Now.IsPvPBattle = value; }

    /// <summary>The battle is decided.</summary>
    public static bool isDungeonOver { get => Now.IsDungeonOver; set => Now.IsDungeonOver = value; }

    /// <summary>The scripted first battle runs.</summary>
    public static bool isInGuideDungeon { get => Now.IsInGuideDungeon; set => Now.IsInGuideDungeon = value; }

    public static bool isDamageShowOnlyCurrent { get => Now.IsDamageShowOnlyCurrent; set => Now.IsDamageShowOnlyCurrent = value; }

    public static bool isAudioOpen { get => Now.IsAudioOpen; set => Now.IsAudioOpen = value; }

    /// <summary>The player holds the button of the common attack.</summary>
    public static bool AutoCommonAttack { get => Now.AutoCommonAttack; set => Now.AutoCommonAttack = value; }

    /// <summary>The player's hero may run to a target that it sees.</summary>
    public static bool AutoRun { get => Now.AutoRun; set => Now.AutoRun = value; }

    public static bool isAutoFight { get => Now.IsAutoFight; set => Now.IsAutoFight = value; }

    /// <summary>Lets the units that nobody steers act.</summary>
    public static bool OpenAI { get => Now.OpenAI; set => Now.OpenAI = value; }

    public static bool stopAllMove { get => Now.StopAllMove; set => Now.StopAllMove = value; }

    public static bool recordVideoState { get => Now.RecordVideoState; set => Now.RecordVideoState = value; }

    /// <summary>The names of the heroes that hold a rebirth rune outside tower maps.</summary>
    public static List<string> mRuneRebrithList => Now.RuneRebirths;

    /// <summary>The features that the server switched on for the player.</summary>
    public static List<GameFeature> features => Now.Features;

    /// <summary>The artifact effect to show under a hero, by the hero's id.</summary>
    public static Dictionary<int, int> cardHalidomEffectDictionary => Now.HalidomEffects;

    /// <summary>The set-up of the running battle against the environment. Another one has other technologies.</summary>
    public static BattleData? battleData
    {
        get => Now.BattleData;
        set
        {
            technologies.Clear();
            Now.BattleData = value;
        }
    }

    /// <summary>What the city search adds in the running battle, per 10,000.</summary>
    public static Dictionary<VesmarSearch.TechnologyType, int> technologies => Now.Technologies;

    private static Values Now => Runtime.Current.Single<Values>();

    private sealed class Values
    {
        public bool IsPvPBattle;
        public bool IsDungeonOver;
        public bool IsInGuideDungeon;
        public bool IsDamageShowOnlyCurrent = true;
        public bool IsAudioOpen = true;
        public bool AutoCommonAttack;
        public bool AutoRun;
        public bool IsAutoFight;
        public bool OpenAI;
        public bool StopAllMove;
        public bool RecordVideoState;
        public readonly List<string> RuneRebirths = [];
        public readonly List<GameFeature> Features = [];
        public readonly Dictionary<int, int> HalidomEffects = [];
        public BattleData? BattleData;
        public readonly Dictionary<VesmarSearch.TechnologyType, int> Technologies = [];
    }
}
