using Engine;

namespace Game;

/// <summary>The way between the screens, and the city's scene.</summary>
public static partial class Global
{
    /// <summary>The screen in units of the interface.</summary>
    public static float screenWidth => screenScale * Runtime.Current.Single<Display>().Width;

    /// <inheritdoc cref="screenWidth"/>
    public static float screenHeight => screenScale * Runtime.Current.Single<Display>().Height;

    /// <summary>Interface units a pixel, whatever size the window has now.</summary>
    public static float screenScale => Runtime.Current.Single<Display>().UnitsPerPixel;

    /// <summary>The screen that the way back leads to.</summary>
    public static string mCurrentMainUI { get => WayBack.Current.End; set => WayBack.Current.End = value; }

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
        public DoubleadrCache doubleadrCache = new();
        public bool DungeonScenceUIneedResetPage = true;

        /// <summary>The camera of the city is being put back.</summary>
        public bool isWaitResetCamera;
    }
}
