using System.Text.Json;
using ClientCore;
using Engine;

namespace Game;

public sealed partial class startGame
{
    /// <summary>Reads the settings of the build and of the player.</summary>
    public IEnumerator<Wait?> loadLocalAuthType()
    {
        var picture = Web.Get(ContentAddress + "BlackScreen.jpg");
        var settings = Web.Get(ContentAddress + "StartupConfig.json");
        yield return picture;
        if (picture.Picture is { } own)
            (Cover.mPicture.Picture, Cover.mPicture.Color) = (own, Color.White);
        Cover.mBlackScreenText.Text = "Initializing…";
        if (!settings.IsOver)
            yield return settings;
        if (settings.Error == WebError.None)
            Take(settings.Text);
        SetupAnalytics();
        SetupNtModule();
        SetGameSetting();
        Run(checkUpdate());
    }

    public void SetupAnalytics() => MakeSurvivor("Analytics").Add<Analytics>();

    public void SetupNtModule()
    {
        var module = MakeSurvivor("NtModule").Add<NtModule>();
        module.startup(Json.Object(
            ("ModuleType", Global.authType.ToString()), ("UseAppStore", false), ("DebugMode", IsDebugBuild)).ToString());
        GameUpdate.Instance.NtModule = module;
        if (module.getAppPackageName() is { Length: > 0 } packageName)
            Global.packageName = packageName;
        if (module.getAppVersion() is { Length: > 0 } appVersion)
            Global.version = appVersion;
    }

    public void SetGameSetting()
    {
        SystemSettings.Load();
        GameManager.Instance.setGameQuality(Global.gameQuality);
    }

    /// <summary>Asks the web interface whether this client is still good enough.</summary>
    public IEnumerator<Wait?> checkUpdate()
    {
        var product = Web.Get($"{Global.webApiUrl}productname?pn={Uri.EscapeDataString(Global.packageName)}");
        var update = Web.Get(
            $"{Global.webApiUrl}update?ver={Uri.EscapeDataString(Global.version)}&pn={Uri.EscapeDataString(Global.getFinalPackageName())}" +
            $"&t={Runtime.Single<Machine>().Platform}&r={Runtime.Random.NextSingle().ToText()}");
        Cover.mBlackScreenText.Text = "Checking for updates...";
        yield return Wait.All(product, update);
        var answer = Json.Parse(update.Text);
        if (!answer.IsObject && update.Text.Length > 0)
            Log.Error($"The answer about updates is no JSON object: {update.Text}");

        // Another program that has this address says anything.
        if (product.Text.Length > 0 && answer.IsObject)
            Global.productName = product.Text;
        var newest = answer["CurVersion"].Int;
        if (answer["NeedUpdate"].Bool && answer["UpdateUrl"].Text is { Length: > 0 } address)
        {
            Global.updateUrl = address;
            Cover.mNoticeContent.Text = $"Version ({ClientVersion.ToText(newest)}) is available. Press Accept to download the update.";
            Cover.mBlackScreenText.Object.SetActive(false);
            Cover.mNoticePage.SetActive(true);
            yield break;
        }

        if (newest > 0 && newest < ClientVersion.ToNumber(Global.version))
        {
            Global.admob = true;
            GameUpdate.Instance.NtModule?.admobInit(Runtime.Single<ServiceKeys>().AdvertisingUnit, 8, 0, 0);
        }

        Cover.mBlackScreenText.Object.SetActive(false);
        UGUI_UpdateUI.OnUpdated += onResUpdated;
        UIManager.Instance.Open(new UGUI_UpdateUI.Arguments());
    }

    public void onResUpdated()
    {
        UGUI_UpdateUI.OnUpdated -= onResUpdated;
        GameUpdate.Instance.Startup();
        Run(onStartLoading());
    }

    /// <summary>Loads the tables and opens the sign-in screen.</summary>
    public IEnumerator<Wait?> onStartLoading()
    {
        Cover.mBlackScreenText.Object.SetActive(true);
        Cover.mBlackScreenText.Text = "Loading configuration...";
        Run(Global.loadSettings());
        while (!Global.settingsLoaded)
            yield return null;
        if (mCamera.Exists())
            mCamera.IsEnabled = true;
        UIManager.Instance.OpenLoginUI(true, (_, _) => Cover.Object.SetActive(false));
    }

    private static bool IsDebugBuild
    {
        get
        {
#if DEBUG
            return true;
#else
            return false;
#endif
        }
    }

    private static SceneObject MakeSurvivor(string name) => new(name) { SurvivesScenes = true };

    private void Take(string text)
    {
        try
        {
            var settings = Global.startupConfig = StartupConfig.CreateFromJSON(text);
            if (AuthTypeConvertor.convertFromName(settings.AuthType) is var channel and not AuthType.AT_Unknown)
                Global.authType = authType = channel;
            if (settings.WebApiUrl.Length > 0)
                Global.webApiUrl = webApiUrl = settings.WebApiUrl;
        }
        catch (JsonException e)
        {
            Log.Error($"StartupConfig.json is not used: {e.Message}");
        }
    }
}
