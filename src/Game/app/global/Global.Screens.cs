using Engine;

namespace Game;

/// <summary>The way between the screens, and the city's scene.</summary>
public static partial class Global
{
    /// <summary>The screen that the way back leads to.</summary>
    public static string mCurrentMainUI { get => Now.mCurrentMainUI; set => Now.mCurrentMainUI = value; }

    public static LoadUIType MainUILoadUIType { get => Now.MainUILoadUIType; set => Now.MainUILoadUIType = value; }

    public static bool IsBackFromWroldBoss { get => Now.IsBackFromWroldBoss; set => Now.IsBackFromWroldBoss = value; }
    public static bool IsBackFromArena { get => Now.IsBackFromArena; set => Now.IsBackFromArena = value; }
    public static bool IsBackFromSummitArena { get => Now.IsBackFromSummitArena; set => Now.IsBackFromSummitArena = value; }
    public static bool IsBackFromGuildDungeon { get => Now.IsBackFromGuildDungeon; set => Now.IsBackFromGuildDungeon = value; }
    public static bool IsBackFromPVP { get => Now.IsBackFromPVP; set => Now.IsBackFromPVP = value; }
    public static bool IsBackFromWayOfTower { get => Now.IsBackFromWayOfTower; set => Now.IsBackFromWayOfTower = value; }
    public static bool IsBackFromHunting { get => Now.IsBackFromHunting; set => Now.IsBackFromHunting = value; }
    public static bool isInCityMap { get => Now.isInCityMap; set => Now.isInCityMap = value; }
    public static bool DungeonScenceUIneedResetPage { get => Now.DungeonScenceUIneedResetPage; set => Now.DungeonScenceUIneedResetPage = value; }

    /// <summary>The camera of the city is being put back.</summary>
    public static bool isWaitResetCamera { get => Now.isWaitResetCamera; set => Now.isWaitResetCamera = value; }

    public static List<string> mLockCameraUIList { get => Now.mLockCameraUIList; set => Now.mLockCameraUIList = value; }
    public static CameraMover cameraMover { get => Now.cameraMover; set => Now.cameraMover = value; }
    public static DoubleadrCache doubleadrCache { get => Now.doubleadrCache; set => Now.doubleadrCache = value; }

    public static SceneObject? mMainCityDrawScene { get => Now.mMainCityDrawScene.OrNone(); set => Now.mMainCityDrawScene = value; }
    public static SceneObject[] mDrawEffects { get => Now.mDrawEffects; set => Now.mDrawEffects = value; }
    public static SceneObject? mDrawEffectWhite { get => Now.mDrawEffectWhite.OrNone(); set => Now.mDrawEffectWhite = value; }
    public static SceneObject? mDrawDoor { get => Now.mDrawDoor.OrNone(); set => Now.mDrawDoor = value; }
    public static Animator? mCameraAnimator { get => Now.mCameraAnimator.OrNone(); set => Now.mCameraAnimator = value; }
    public static SceneObject? mLimitDrawScene { get => Now.mLimitDrawScene.OrNone(); set => Now.mLimitDrawScene = value; }
    public static SceneObject? mLimitDrawObject { get => Now.mLimitDrawObject.OrNone(); set => Now.mLimitDrawObject = value; }
    public static SceneObject? mEquipScene { get => Now.mEquipScene.OrNone(); set => Now.mEquipScene = value; }
    public static SceneObject? mEquipUpgradeEffect { get => Now.mEquipUpgradeEffect.OrNone(); set => Now.mEquipUpgradeEffect = value; }
    public static SceneObject? mEquipUpStarEffect { get => Now.mEquipUpStarEffect.OrNone(); set => Now.mEquipUpStarEffect = value; }
    public static List<SceneObject> mMainCityPlayers { get => Now.mMainCityPlayers; set => Now.mMainCityPlayers = value; }

    /// <summary>The screen in units of the interface.</summary>
    public static float screenWidth { get => Now.screenWidth; set => Now.screenWidth = value; }

    public static float screenHeight { get => Now.screenHeight; set => Now.screenHeight = value; }

    /// <summary>Interface units a pixel.</summary>
    public static float screenScale { get => Now.screenScale; set => Now.screenScale = value; }

    private sealed partial class Values
    {
        public string mCurrentMainUI = "MainUI";
        public LoadUIType MainUILoadUIType;
        public bool IsBackFromWroldBoss;
        public bool IsBackFromArena;
        public bool IsBackFromSummitArena;
        public bool IsBackFromGuildDungeon;
        public bool IsBackFromPVP;
        public bool IsBackFromWayOfTower;
        public bool IsBackFromHunting;
        public bool isInCityMap;
        public bool DungeonScenceUIneedResetPage = true;
        public bool isWaitResetCamera;
        public List<string> mLockCameraUIList = [];
        public CameraMover cameraMover = new();
        public DoubleadrCache doubleadrCache = new();
        public SceneObject? mMainCityDrawScene;
        public SceneObject[] mDrawEffects = [];
        public SceneObject? mDrawEffectWhite;
        public SceneObject? mDrawDoor;
        public Animator? mCameraAnimator;
        public SceneObject? mLimitDrawScene;
        public SceneObject? mLimitDrawObject;
        public SceneObject? mEquipScene;
        public SceneObject? mEquipUpgradeEffect;
        public SceneObject? mEquipUpStarEffect;
        public List<SceneObject> mMainCityPlayers = [];
        public float screenWidth;
        public float screenHeight;
        public float screenScale;
    }
}
