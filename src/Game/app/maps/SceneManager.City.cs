using ClientCore;

namespace Game;

// The window in which the player arrives in the city.
public sealed partial class SceneManager
{
    private const int SignInLevel = 13;

    // The first one that is set counts; the others wait for the next arrival.
    private static readonly (Func<bool> IsBack, Action Forget, string Main, string Window)[] waysBack =
    [
        (static () => Global.IsBackFromArena, static () => Global.IsBackFromArena = false, "ArenaSelectUI", "ArenaUI"),
        (static () => Global.IsBackFromSummitArena, static () => Global.IsBackFromSummitArena = false, "ArenaSelectUI", "FeedingGroundBattleUI"),
        (static () => Global.IsBackFromHunting, static () => Global.IsBackFromHunting = false, "MineMainUI", "HuntingUI"),
        (static () => Global.IsBackFromWroldBoss, static () => Global.IsBackFromWroldBoss = false, "WorldBossUI", "WorldBossUI"),
        (static () => Global.IsBackFromGuildDungeon, static () => Global.IsBackFromGuildDungeon = false, "MainUI", "GuildDungeonSceneUI"),
        (static () => Global.IsBackFromPVP, static () => Global.IsBackFromPVP = false, "MainUI", "PvPBattleUI"),
        (static () => Global.IsBackFromWayOfTower, static () => Global.IsBackFromWayOfTower = false, "MainUI", "WayOfTower"),
    ];

    public NextNormalDungeonOver nextNormalDungeonOver { get; set; }

    /// <summary>What the main screen opens after a battle; empty for nothing.</summary>
    public string ResultGotoCitySelectType { get; set; } = "";

    /// <summary>The building whose window opens after the next arrival; empty for none.</summary>
    public string OpenClickUIBuidingNameAfterLoadMainCity { get; set; } = "";

    /// <summary>The player is told the news of this server.</summary>
    internal static bool HasNews => GuideManager.Instance.IsCompleteBaseGuide(Global.player?.Level ?? 0) && Global.features.Contains(GameFeature.GF_MineText);

    private static bool WantsNews => Global.isLogining && HasNews;

    private static bool IsTutorialRunning => GameUpdate.Instance.Get<GuideStepBase>() is not null;

    private void EnterCity()
    {
        Global.isPvPBattle = false;
        if (Global.EndDungeonAnimationID != -1)
        {
            StoryDialogUI.isBgAlpha = false;
            StoryDialogUI.ShowDialog(Global.EndDungeonAnimationID, null);
        }

        if (nextNormalDungeonOver == NextNormalDungeonOver.None)
        {
            Arrive();
        }
        else
        {
            var errand = DungeonManager.Instance.Errand;
            errand.Return(isAgain: nextNormalDungeonOver == NextNormalDungeonOver.Cycle);
            nextNormalDungeonOver = NextNormalDungeonOver.None;
            if (errand.Newcomer is { } hero)
                UIManager.Instance.Open(new UGUI_ContinuePage.Arguments { mCard = hero, isOnTheWay = true });
        }
    }

    /// <summary>Opens the screen that the player came from, else the main screen.</summary>
    internal void Arrive()
    {
        if (Array.Find(waysBack, static way => way.IsBack()) is { Window: not null } way)
        {
            way.Forget();
            OpenAsMain(way.Main, way.Window);
        }
        else if (!WantsNews)
        {
            AskForSignInRewards();
            OpenAsMain("MainUI", "MainUI", (_, window) =>
            {
                OpenTarget(window);
                TellTutorials();
            });
        }
        else if (!IsTutorialRunning)
        {
            OpenAsMain("MainUI", "SystemNoticeUI");
        }

        GameUpdate.Instance.DetectionHasGuildInvitation();
        LobbyStay.Instance.OfferTeam();
    }

    /// <summary>For a player who is in the city already.</summary>
    private void ReturnToMainScreen()
    {
        PlayMusic();
        Global.mCurrentMainUI = "MainUI";
        if (WantsNews && !IsTutorialRunning)
        {
            UIManager.Instance.OpenUIAsync("SystemNoticeUI");
            return;
        }

        AskForSignInRewards();
        UIManager.Instance.OpenUIAsync("MainUI", (_, window) =>
        {
            UIManager.Instance.MoveAllLoadedUIBack();
            OpenTarget(window);
        });
    }

    private void OpenTarget(UIBase main)
    {
        if (ResultGotoCitySelectType.Length > 0)
            main.Object.Send("FightingFinishedAndOpenTatgetUI", ResultGotoCitySelectType);
        ResultGotoCitySelectType = "";
    }

    private void TellTutorials()
    {
        if (Global.player is { } player)
            GuideManager.Instance.Trigger(GuideDef.EGuideTriggerType.EGT_PARAMS_TRIGGER, player.Level, "MainTask");
        if (OpenClickUIBuidingNameAfterLoadMainCity.Length > 0)
            OpenClickUIBuidingNameAfterLoadMainCity = "";
        else
            GuideManager.Instance.Trigger(GuideDef.EGuideTriggerType.EGT_STRING_TRIGGER, 0, "MainTask");
    }

    private static void AskForSignInRewards()
    {
        var isReady = Global.player?.Level is > SignInLevel || Global.player?.Level == SignInLevel && Global.GuideSign;
        if (isReady && Global.isLogining && !UGUI_SignUI.IsSignedToday)
            GameUpdate.Instance.Client?.getActivityInfo(EventID.SignIn);
    }
}
