using ClientCore;

namespace Game;

// The window in which the player arrives in the city.
public sealed partial class SceneManager
{
    private const int SignInLevel = 13;

    public NextNormalDungeonOver nextNormalDungeonOver { get; set; }

    /// <summary>What the main screen opens after a battle; empty for nothing.</summary>
    public string ResultGotoCitySelectType { get; set; } = "";

    /// <summary>The building whose window opens after the next arrival; empty for none.</summary>
    public string OpenClickUIBuidingNameAfterLoadMainCity { get; set; } = "";

    /// <summary>The player is told the news of this server.</summary>
    internal static bool HasNews => GuideManager.Instance.IsCompleteBaseGuide(Global.player?.Level ?? 0) && Global.features.Contains(GameFeature.GF_MineText);

    private static bool WantsNews => Global.isLogining && HasNews;

    private static bool IsTutorialRunning => GameUpdate.Instance.Get<GuideStepBase>() is not null;

    /// <summary>Leads from a battle to the city, and there to where the player set out from.</summary>
    internal void GoHome(Errand errand)
    {
        WayBack.Current.Errand = errand;
        StartLoadMap(City, MapType.MT_City);
    }

    private void EnterCity()
    {
        Global.isPvPBattle = false;
        LobbyStay.Instance.OfferTeam();
        if (Global.EndDungeonAnimationID != -1)
        {
            StoryDialogUI.isBgAlpha = false;
            StoryDialogUI.ShowDialog(Global.EndDungeonAnimationID, null);
        }

        var (errand, next) = (WayBack.Current.Errand, nextNormalDungeonOver);
        (WayBack.Current.Errand, nextNormalDungeonOver) = (null, NextNormalDungeonOver.None);
        if (errand is null || ResultGotoCitySelectType.Length > 0 || (next == NextNormalDungeonOver.None && errand.Home is null))
        {
            Arrive();
            return;
        }

        errand.Return(isAgain: next == NextNormalDungeonOver.Cycle);
        if (errand.Newcomer is { } hero)
            UIManager.Instance.Open(new UGUI_ContinuePage.Arguments { mCard = hero, isOnTheWay = true });

        // The same errand may be set out on again.
        errand.Newcomer = null;
        GameUpdate.Instance.DetectionHasGuildInvitation();
    }

    private void Arrive()
    {
        if (!WantsNews)
        {
            AskForSignInRewards();
            UIManager.Instance.OpenUIAsync("MainUI", (_, window) =>
            {
                OpenTarget(window);
                TellTutorials();
            });
        }
        else if (!IsTutorialRunning)
        {
            UIManager.Instance.OpenUIAsync("SystemNoticeUI");
        }

        GameUpdate.Instance.DetectionHasGuildInvitation();
    }

    /// <summary>For a player who is in the city already.</summary>
    private void ReturnToMainScreen()
    {
        PlayMusic();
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
            GameUpdate.Instance.OfferPresents();
    }
}
