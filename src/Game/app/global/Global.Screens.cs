using Engine;

namespace Game;

/// <summary>The way between the screens, and the city's scene.</summary>
public static partial class Global
{
    /// <summary>The screen that the way back leads to.</summary>
    public static string mCurrentMainUI { get => OfPlayer.mCurrentMainUI; set => OfPlayer.mCurrentMainUI = value; }

    public static LoadUIType MainUILoadUIType { get => OfRun.MainUILoadUIType; set => OfRun.MainUILoadUIType = value; }

    public static bool IsBackFromWroldBoss { get => OfPlayer.IsBackFromWroldBoss; set => OfPlayer.IsBackFromWroldBoss = value; }
    public static bool IsBackFromArena { get => OfPlayer.IsBackFromArena; set => OfPlayer.IsBackFromArena = value; }
    public static bool IsBackFromSummitArena { get => OfPlayer.IsBackFromSummitArena; set => OfPlayer.IsBackFromSummitArena = value; }
    public static bool IsBackFromGuildDungeon { get => OfPlayer.IsBackFromGuildDungeon; set => OfPlayer.IsBackFromGuildDungeon = value; }
    public static bool IsBackFromPVP { get => OfPlayer.IsBackFromPVP; set => OfPlayer.IsBackFromPVP = value; }
    public static bool IsBackFromWayOfTower { get => OfPlayer.IsBackFromWayOfTower; set => OfPlayer.IsBackFromWayOfTower = value; }
    public static bool IsBackFromHunting { get => OfPlayer.IsBackFromHunting; set => OfPlayer.IsBackFromHunting = value; }
    public static bool isInCityMap { get => OfRun.isInCityMap; set => OfRun.isInCityMap = value; }
    public static bool DungeonScenceUIneedResetPage { get => OfPlayer.DungeonScenceUIneedResetPage; set => OfPlayer.DungeonScenceUIneedResetPage = value; }

    /// <summary>The camera of the city is being put back.</summary>
    public static bool isWaitResetCamera { get => OfPlayer.isWaitResetCamera; set => OfPlayer.isWaitResetCamera = value; }

    public static List<string> mLockCameraUIList { get => OfRun.mLockCameraUIList; set => OfRun.mLockCameraUIList = value; }
    public static CameraMover cameraMover { get => OfRun.cameraMover; set => OfRun.cameraMover = value; }
    public static DoubleadrCache doubleadrCache { get => OfPlayer.doubleadrCache; set => OfPlayer.doubleadrCache = value; }

    public static SceneObject? mMainCityDrawScene { get => OfRun.mMainCityDrawScene.OrNone(); set => OfRun.mMainCityDrawScene = value; }
    public static SceneObject[] mDrawEffects { get => OfRun.mDrawEffects; set => OfRun.mDrawEffects = value; }
    public static SceneObject? mDrawEffectWhite { get => OfRun.mDrawEffectWhite.OrNone(); set => OfRun.mDrawEffectWhite = value; }
    public static SceneObject? mDrawDoor { get => OfRun.mDrawDoor.OrNone(); set => OfRun.mDrawDoor = value; }
    public static Animator? mCameraAnimator { get => OfRun.mCameraAnimator.OrNone(); set => OfRun.mCameraAnimator = value; }
    public static SceneObject? mLimitDrawScene { get => OfRun.mLimitDrawScene.OrNone(); set => OfRun.mLimitDrawScene = value; }
    public static SceneObject? mLimitDrawObject { get => OfRun.mLimitDrawObject.OrNone(); set => OfRun.mLimitDrawObject = value; }
    public static SceneObject? mEquipScene { get => OfRun.mEquipScene.OrNone(); set => OfRun.mEquipScene = value; }
    public static SceneObject? mEquipUpgradeEffect { get => OfRun.mEquipUpgradeEffect.OrNone(); set => OfRun.mEquipUpgradeEffect = value; }
    public static SceneObject? mEquipUpStarEffect { get => OfRun.mEquipUpStarEffect.OrNone(); set => OfRun.mEquipUpStarEffect = value; }
    public static List<SceneObject> mMainCityPlayers { get => OfRun.mMainCityPlayers; set => OfRun.mMainCityPlayers = value; }

    /// <summary>The screen in units of the interface.</summary>
    public static float screenWidth => screenScale * Runtime.Current.Single<Display>().Width;

    /// <inheritdoc cref="screenWidth"/>
    public static float screenHeight => screenScale * Runtime.Current.Single<Display>().Height;

    /// <summary>Interface units a pixel, whatever size the window has now.</summary>
    public static float screenScale => Runtime.Current.Single<Display>().UnitsPerPixel;

    private sealed partial class RunValues
    {
        public LoadUIType MainUILoadUIType;
        public bool isInCityMap;
        public List<string> mLockCameraUIList = [];
        public CameraMover cameraMover = new();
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
    }

    private sealed partial class PlayerValues
    {
        public string mCurrentMainUI = "MainUI";
        public DoubleadrCache doubleadrCache = new();
        public bool IsBackFromWroldBoss;
        public bool IsBackFromArena;
        public bool IsBackFromSummitArena;
        public bool IsBackFromGuildDungeon;
        public bool IsBackFromPVP;
        public bool IsBackFromWayOfTower;
        public bool IsBackFromHunting;
        public bool DungeonScenceUIneedResetPage = true;
        public bool isWaitResetCamera;
    }
}
