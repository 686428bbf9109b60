using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

// From the sign-in at the battle server to the way back into the city.
public sealed partial class BattleManager
{
    private const int ReadyTime = 3;

    /// <summary>So many seconds of waiting for the others need no word.</summary>
    private const float UnseenWait = 2;
    private const string Pages = "PvPBattleInfoUI";

    private bool isOnMap;

    /// <summary>None until the server has told it.</summary>
    public GameInfo? battleGameInfo { get; private set; }

    /// <summary>Who has left last; none once the battle goes on all the same.</summary>
    internal string? Leaver { get; private set; }

    /// <summary>Where the view begins.</summary>
    public Vector3 initPosition { get; private set; }

    /// <summary>The heroes and monsters of the battle. The map brings its buildings along, which can't walk; a boss needn't.</summary>
    internal IEnumerable<int> Cards => battleGameInfo?.ActorInfos
        .Where(static unit => unit.MoveSpeed > 0 || CardTemplateSet.Instance.getCardTemplate(unit.ID).IsBoss).Select(static unit => unit.ID) ?? [];

    private int mPlayerIndex { get; set; } = -1;

    private int mSelfCampID { get; set; }

    private GameType? Kind => battleGameInfo?.GameType;

    private IFightUI? Screen => GameManager.Instance.mFightUI is { } screen && UIManager.Instance.getUI("FightUI") is not null ? screen : null;

    /// <summary>The window over the battle, where it is open.</summary>
    private IPvPBattleInfoUI? mPvPBattleInfoUI => UIManager.Instance.getUI(Pages) as IPvPBattleInfoUI;

    /// <summary>Takes over the map that is there now.</summary>
    public void onEnterBattle()
    {
        var battle = Battle.Begin();
        battle.Errand = new OnlineErrand();
        battle.Online = this;
        battle.Clock.TimeScale = 1;
        Global.battleData = null;
        CameraManager.Instance.InitCameraSet();
        CameraManager.Instance.setCameraPosition(initPosition);
        ShowCamps();
        FindTowers();
        foreach (var wreck in runtime.Roots.Find("Wrecks")?.Children.Where(static child => child.Name.StartsWith("WR_", StringComparison.Ordinal)) ?? [])
            wreck.SetActive(false);
        UIManager.Instance.PreLoadUI("FightUI");
        UIManager.Instance.OpenUIAsync("FightFontUI");
        isOnMap = true;

        // The others may all have left while the map was loading.
        if (!mNeedRelogin)
            return;
        if (bNewGame && Kind == GameType.GT_DeathMatch)
            OpenPages(static pages => pages.OpenPVPBattleSelectPage());
        if (bNewGame && Kind == GameType.GT_Siege)
        {
            OpenPages(static pages => pages.ShowWaitingPage(true));
            bNewGame = false;
        }

        AwaitOthers();
    }

    /// <summary>The players have seen each other, and the fight begins.</summary>
    public void RealStartBattle()
    {
        UIManager.Instance.CloseUI(Pages);
        bNewGame = false;
        OpenScreen();
    }

    /// <summary>Leaves the battle for the city and its lobby.</summary>
    public void onBattleEnd()
    {
        Visit.Put(new BattleManager());
        UIManager.Instance.CloseUI(Pages);
        DungeonManager.Instance.releaseFightResource();
        Global.isPvPBattle = false;
        LobbyStay.Instance.ComeBack();
        SceneManager.Instance.GoHome(new OnlineErrand());
    }

    [Hears(nameof(battleClient.OnLogin))]
    private void onLogin(bool ok, int index, int campID)
    {
        if (!ok)
        {
            // Whoever has the result knows already.
            if (mNeedRelogin)
                wayOut = Message.Instance.TellNews("Battle has ended. Press Accept to quit.", onQuitClick, "Accept");
            mNeedRelogin = false;
            UIManager.Instance.closeWaitingUI(this);
            return;
        }

        (mPlayerIndex, mSelfCampID, CurActorIndex) = (index, campID, -1);
        Global.isPvPBattle = true;
        UGUI_FightUI.IsHeroCraftLeft = campID == 0;
        Log.Info("Logined to battle server.");
    }

    [Hears(nameof(battleClient.OnGameInit))]
    private void onGameInit(GameInfo info)
    {
        UIManager.Instance.closeWaitingUI(this);
        battleGameInfo = info;
        mIsFirstOpenDeathMatch = info.GameType == GameType.GT_DeathMatch;
        Log.Info($"{info.GameType}");
    }

    [Hears(nameof(battleClient.OnGameInitActorInfo))]
    private void onGameInitActorInfo(List<BattleGame.ActorInfo> listInfo) => battleGameInfo?.addActorInfo(listInfo);

    /// <summary>Goes to the map. Whoever is there already, and was cut off, gets all units anew.</summary>
    [Hears(nameof(battleClient.OnGameInitActorInfoEnd))]
    private void onGameInitActorInfoEnd()
    {
        if (battleGameInfo is not { } game)
            return;
        if (!isOnMap)
        {
            SceneManager.Instance.StartLoadMap(Global.mBattleGameMapID > 0 ? Global.mBattleGameMapID : game.MapID, MapType.MT_PVP);
            return;
        }

        ClearField();

        // It opens anew with the units, and nothing is seen twice or stays locked.
        UIManager.Instance.CloseUI("FightUI");
        AwaitOthers();
    }

    /// <summary>Tells the server that the player is there. The fight begins once everybody is.</summary>
    private void AwaitOthers()
    {
        battleClient?.gameLoaded();

        // These two have a page that says so.
        if (Kind is GameType.GT_DeathMatch or GameType.GT_Siege)
            return;
        var others = battleGameInfo?.FighterInfos.FindAll(static fighter => fighter.UUID != Global.player?.UUID);
        UIManager.Instance.showWaitingUI($"Waiting for {(others is [var rival] ? Label.Plain(rival.Name) : "the others")}…", UnseenWait, this);
    }

    [Hears(nameof(battleClient.OnGameStart))]
    private void onGameStart()
    {
        UIManager.Instance.closeWaitingUI(this);
        mPvPBattleInfoUI?.ShowWaitingPage(false);
        if (!bNewGame)
            OpenScreen();
        else if (Kind != GameType.GT_DeathMatch && battleGameInfo is { } game)
            OpenPages(pages => pages.ShowBattleCountDownPage(game), RealStartBattle);
    }

    [Hears(nameof(battleClient.OnGameOver))]
    private void onGameOver(int winCampID) => mNeedRelogin = false;

    [Hears(nameof(battleClient.OnLeaveGame))]
    private void onLeaveGame(string playerUUID)
    {
        if (playerUUID != Global.player?.UUID && battleGameInfo?.FighterInfos.Find(fighter => fighter.UUID == playerUUID) is { } gone)
            Leaver = Label.Plain(gone.Name);
    }

    /// <summary>Whoever was the last player of his side has ended the battle by leaving it. That is told with its result.</summary>
    private void GoOnWithoutLeaver()
    {
        if (Leaver is not null)
            Message.Instance.sendNotice($"Player {Leaver} has left the match, and will be replaced by AI.", true);
        Leaver = null;
    }

    /// <summary>The game server has booked the battle.</summary>
    [Hears]
    private void onFGNotifyGameFinished(FightGame.GameResult result)
    {
        mNeedRelogin = false;
        wayOut?.Dispose();
        Global.AutoCommonAttack = false;
        UIManager.Instance.CloseUI("FightUI");
        UIManager.Instance.closeWaitingUI(this);
        if (battleGameInfo is not { } game)
        {
            onBattleEnd();
            return;
        }

        OpenPages(pages =>
        {
            pages.CloseSingleTowerRebirthCDPage();
            if (result.Win)
                pages.ShowBattleFinishWinPage(result, game, deathMatchInfo);
            else
                pages.ShowBattleFinishLosePage(result, game, deathMatchInfo);
        }, onBattleEnd);
    }

    private void onQuitClick(bool isClickOk, bool isSelect)
    {
        GameUpdate.Instance.Client?.fgLeaveTeam();
        onBattleEnd();
        (Global.mBattleGameMapID, Global.battleGameIndex, Global.svrBattleHostname, Global.svrBattleHostport) = (-1, -1, "", -1);
    }

    /// <summary>Shows the battle screen.</summary>
    private void OpenScreen() => UIManager.Instance.OpenUIAsync("FightUI", (_, _) =>
    {
        if (Screen is not { } screen)
            return;
        if (Kind is GameType.GT_Siege or GameType.GT_Boss && battleGameInfo!.GameStatus == enumGameStatus.S_Init)
            Battle.Current?.Run(CountIn(screen));
        else
            InitHeroesCraftActorIcon(1);
        ShowOwnUnits(screen);
    });

    /// <summary>Counts until the server lets anybody act. An impatient hero stays where the server has him.</summary>
    private IEnumerator<Wait?> CountIn(IFightUI screen)
    {
        yield return Wait.Until(() => PvPMainActor is not null);
        using var patience = PvPMainActor?.Hold(Held.Helpless);
        for (var count = screen.showReadyCount(ReadyTime); count.MoveNext();)
            yield return count.Current;
    }

    /// <summary>Opens the window over the battle.</summary>
    /// <param name="without">Done where the game has no such window.</param>
    private static void OpenPages(Action<IPvPBattleInfoUI> show, Action? without = null)
    {
        if (!UIManager.Instance.Has(Pages))
        {
            without?.Invoke();
            return;
        }

        UIManager.Instance.OpenUIAsync(Pages, (_, window) =>
        {
            if (window is IPvPBattleInfoUI pages)
                show(pages);
            else
                without?.Invoke();
        });
    }
}
