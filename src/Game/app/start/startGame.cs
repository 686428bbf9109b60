/*
 * Prepares everything that the start-up routine relies on and then starts it. OnCreate puts the
 * build's settings into Global, makes the standing windows and switches the camera off, and only
 * then runs loadLocalAuthType, which leads on through checkUpdate to the sign-in screen. The order
 * matters, since that routine writes on Cover and may replace values in Global.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Brings the game from its first scene to the sign-in screen. Its fields are the build's settings.</summary>
public sealed partial class startGame : Component
{
    private const float FirstMoneyFactor = 40;

    public bool recordVideoState;

    /// <summary>The base address of the web interface, which ends with a slash.</summary>
    public string webApiUrl = "";
    public AuthType authType = AuthType.AT_Internal;
    public string version = typeof(startGame).Assembly.GetName().Version!.ToString(3);
    public LoadUIType MainUILoadtype = LoadUIType.LT_3D;
    public bool OpenGuide = true;

    private Camera? mCamera;
    private UGUI_BlackScreen? mBlackScreenScript;

    /// <summary>
    /// Null until MakeStandingWindows has run, so nothing may use it earlier.
    /// </summary>
    private UGUI_BlackScreen Cover => mBlackScreenScript!;

    private Web Web => Runtime.Single<Web>();

    /// <summary>Where start-up files are fetched from.</summary>
    private string ContentAddress => Runtime.Single<LaunchSettings>().ContentAddress;

    protected override void OnCreate()
    {
        Object.SetParent(null);
        Object.SurvivesScenes = true;
        if (GameUpdate.Find() is null)
            Add<GameUpdate>();
        // Looks the name up at each call, so tables loaded later count; an unknown id gives empty
        // text.
        Reward.SpecialEquipmentName = static id => Global.specialEquipmentHandBooks.GetValueOrDefault(id)?.Name ?? "";
        SetFirstValues();
        MakeStandingWindows();
        mCamera = Camera.Main;
        // onStartLoading switches it on again once the settings are loaded.
        mCamera?.IsEnabled = false;
        Run(loadLocalAuthType());
    }

    private void SetFirstValues()
    {
        // An address in the launch settings beats the field; one in StartupConfig.json later beats
        // both.
        if (Runtime.Single<LaunchSettings>().WebApiUrl is { Length: > 0 } address)
            webApiUrl = address;
        Global.authType = authType;
        Global.webApiUrl = webApiUrl;
        Global.version = version;
        Global.deviceID = Runtime.Single<Machine>().Identifier;
        Global.recordVideoState = recordVideoState;
        Global.OpenGuide = OpenGuide;
        Global.MainUILoadUIType = MainUILoadtype;
        Global.moneyFactor = FirstMoneyFactor;
    }

    /// <summary>Makes the windows that are never opened by name but always there.</summary>
    private void MakeStandingWindows()
    {
        var windows = UIManager.Instance;
        mBlackScreenScript = windows.MakeStanding<UGUI_BlackScreen>("BlackScreen") ?? throw new InvalidOperationException("The content has no window BlackScreen.");
        mBlackScreenScript.Object.SetActive(true);
        windows.mLoadingUI = windows.MakeStanding<UGUI_LoadingUI>("LoadingUI");
        windows.mWaitingUI = windows.MakeStanding<UGUI_WaitingUI>("WaitingUI");
        windows.mHorseUI = windows.MakeStanding<HorseUI>("HorseUI");
        windows.MakeStanding("TouchUI");
        windows.mUIBackGround = windows.MakeStanding("UIBackGround");
        windows.mUIBackGround?.SetActive(false);
    }
}
