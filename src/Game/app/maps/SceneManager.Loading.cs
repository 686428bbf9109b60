using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

public sealed partial class SceneManager
{
    private const string Blank = "map/blank";
    private const int HiddenLayer = 14;
    private const int SecondPatch = 2;

    private MapLoad? currentLoad;

    /// <summary>What belongs to the map, and ends when the player leaves it.</summary>
    internal Scope OnMap { get; } = new();

    /// <summary>Leaves the map behind and goes to another one, whatever its kind.</summary>
    public void OnRealStartLoadMap(int nMapID, MapType type)
    {
        (CurMapID, mMapType) = (nMapID, type);
        Global.isInCityMap = false;
        ReleaseCurScene();
        if (type != MapType.MT_HolloksExpulsion)
            UGUI_FightUI.mBossLifeBarCount = UGUI_FightUI.UsualBossLifeBars;
        currentLoad = new MapLoad();
        OnMap.Run(GameUpdate.Instance, DownloadMap(currentLoad));
    }

    /// <summary>Ends all that belongs to the map and its windows.</summary>
    public void ReleaseCurScene()
    {
        UIManager.Instance.CloseAllUI();
        if (m_NeedStopMusic)
            AudioManager.Instance.StopPlay();
        m_lstMainCityModle.Clear();
        GameManager.Instance.releaseAllEffect();
        foreach (var actor in ActorManager.Instance.mDungeonStoryActors.Values)
            actor.Destroy();
        ActorManager.Instance.mDungeonStoryActors.Clear();
        UIManager.Instance.mHorseUI?.CloseWindow();
        GameObjectPoolMgr.Instance.ReleaseAll();
        Global.cameraMover.Forget();
        OnMap.Dispose();
    }

    /// <summary>Forgets the map that the player is on, or on the way to. The next way leads to any map, even of the same kind.</summary>
    public void TurnBack()
    {
        mMapType = MapType.MT_None;
        if (currentLoad is null)
            return;
        currentLoad = null;
        OnMap.Dispose();
        HideCover();
    }

    private static void HideCover()
    {
        var cover = UIManager.Instance.mLoadingUI;
        cover?.Object.SetActive(false);
        cover?.setProcessBar(0);
        GameProcess.Current.IsHurried = false;
    }

    private IEnumerator<Wait?> DownloadMap(MapLoad load)
    {
        if (NeedsSecondPatch())
        {
            var isUpdated = false;
            void Updated() => isUpdated = true;
            OnMap.Add(() => UGUI_UpdateUI.OnUpdated += Updated, () => UGUI_UpdateUI.OnUpdated -= Updated);
            UIManager.Instance.Open(new UGUI_UpdateUI.Arguments { downloadMode = UGUI_UpdateUI.Mode.Patch2 });
            yield return Wait.Until(() => isUpdated);
        }

        // What those need to know who fight side by side for the first time.
        if (mMapType == MapType.MT_PVP && UGUI_PvPBattleUI.mEnterType == UGUI_PvPBattleUI.TypeEnter.PvEEnter)
            UGUI_LoadingUI.mShowTipsIndex = 0;
        var cover = UIManager.Instance.mLoadingUI;
        cover?.Object.SetActive(true);
        cover?.startProcessBar();
        GameProcess.Current.IsHurried = true;
        foreach (var card in ModeOf(mMapType)?.Cards?.Invoke() ?? [])
            load.Prepare(card);

        yield return Load(Blank, "blank");

        // Nobody sees a pause here. Without it the holes that large pictures leave grow with every battle.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        var name = MapLoad.NameOf(CurMapID);
        while (true)
        {
            var scene = Load($"map/{name}", name);
            yield return scene;
            if (scene.Scene is not null)
                break;
            Log.Error($"{name}: {scene.Error}");
            var isCity = mMapType == MapType.MT_City;

            // Whoever has no player yet is at home nowhere.
            var canGoHome = mMapType is not (MapType.MT_City or MapType.MT_Guide or MapType.MT_CreateRole);
            var question = Message.Instance.Ask(
                $"The way to {(isCity ? "the city" : "the next place")} could not be loaded.", "Try again", canGoHome ? "To the city" : "Sign out");
            OnMap.Add(question);
            yield return question;
            if (question.IsAccepted)
                continue;
            if (canGoHome)
                DungeonManager.Instance.onLeaveDungeon();
            else
                GameUpdate.Instance.DealLogout();
            yield break;
        }

        yield return Wait.Until(() => load.HasModels && cover?.mIsFinish != false && Global.settingsLoaded);
        LoadedMap();

        // Whoever took over may be on the way to another map already.
        if (currentLoad != load)
            yield break;
        currentLoad = null;
        HideCover();
        Global.isLogining = false;
    }

    /// <summary>Loads a scene that stays until the next way to a map begins.</summary>
    private SceneLoad Load(string package, string scene)
    {
        var load = runtime.Single<SceneLoader>().Load(package, scene);
        OnMap.Add(() =>
        {
            load.Cancel();
            runtime.Single<Packages>().Release(package);
        });
        return load;
    }

    private bool NeedsSecondPatch() => mMapType is not (MapType.MT_City or MapType.MT_CreateRole)
        && SystemsOnOff.Instance.GetSystemOpenLevel(ESystemOnOffType.SOFT_ClientPatch2) is > 0 and var level
        && Global.player?.Level >= level && !GameUpdate.Instance.checkPatch(SecondPatch);

    private void LoadedMap()
    {
        if (!AudioManager.Instance.mAudioSource.IsPlaying)
            PlayMusic();
        loadSkyBox(Global.mapSet.getMap(CurMapID).SkyBox);
        if (mMapType == MapType.MT_CreateRole)
        {
            UIManager.Instance.OpenUIAsync("CreatePlayerNameUI");
            return;
        }

        if (GameUpdate.Instance.Get<GuideAutoFight>() is { } lessonOfBattleBefore)
        {
            GuideUI.Instance?.ClearAll();
            lessonOfBattleBefore.Destroy();
        }

        UIManager.Instance.mHorseUI?._OpenWindow();
        Global.stopAllMove = false;
        if (runtime.Roots.Find("GameCamera")?.Get<GameCamera>() is { } camera)
        {
            mGameCamera = camera;
            CameraManager.Instance.mCameraFollow = true;
            if (camera.mCameraList.Length > 0)
                camera.mCameraList[0].LayerMask &= ~(1 << HiddenLayer);
        }

        Global.isInCityMap = mMapType == MapType.MT_City;
        ModeOf(mMapType)?.Enter();
    }

    /// <summary>Puts the map under its sky.</summary>
    private void loadSkyBox(string name)
    {
        if (Camera.Main is not { } camera || name.Length == 0)
            return;
        var package = $"skybox/{name}";
        var load = runtime.Single<Packages>().Load<Sky>(package, name);
        OnMap.Add(() => runtime.Single<Packages>().Release(package));
        load.Then(sky =>
        {
            if (sky is not null && camera.Exists())
                camera.Sky = sky;
        });
    }
}
