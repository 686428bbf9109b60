/*
 * Runs the map of the guild's dungeon and leads to the pages over it. InitMainPage blanks the map
 * and asks the server; OnGetGuildDungeons then fills it, and may do so again at any time while the
 * window is open. A click on a boss sends a request from his icon, and the answer comes back to
 * OnGetGuildDungeonInfo, which opens the battle page. The other pages are reached through the
 * window that owns them all.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The map of the guild's dungeon, where each boss shows what he has left.</summary>
public sealed partial class UGUI_GuildDungeon_MainPage : Component
{
    public Label mGuildDungeonName = null!;
    public Label mResetTime = null!;
    public Label mRemaindChallengeDungeonTimesLabel = null!;
    public SceneObject mDungeonGroup = null!;

    /// <summary>In the order of the dungeons.</summary>
    public UGUI_GuildDungeon_DungeonSceneIconTipsGrid[] mDungeonIconItemScripts = [];
    public SceneObject mClearanceDungeonRewardEffectObj = null!;

    /// <summary>
    /// Looked up at each use and possibly null, so the buttons below do nothing without an open
    /// window.
    /// </summary>
    private static UGUI_GuildDungeonUI? Window => UIManager.Instance.getUI<UGUI_GuildDungeonUI>("GuildDungeonSceneUI");

    /// <summary>Tells when the day of the dungeon begins.</summary>
    public static string ResetText(int hour, int minute) => $"Reset at {TimeInfo.OnClock(hour, minute)}{Global.ServerZone}";

    public void InitMainPage()
    {
        mRemaindChallengeDungeonTimesLabel.Text = "Attempts:";
        // The bosses stay hidden until an accepted answer arrives, so figures from an earlier
        // visit are not seen.
        mDungeonGroup.SetActive(false);
        SetClearanceDungeonRewardEffect(false);
        mResetTime.Text = ResetText(UGUI_Guild_MainPage.mDungeonResetHour, UGUI_Guild_MainPage.mDungeonResetMin);
        GameUpdate.Instance.Client?.getGuildDungeons();
    }

    /// <summary>Whether the player can open a chest.</summary>
    public void SetClearanceDungeonRewardEffect(bool state) => mClearanceDungeonRewardEffectObj.SetActive(state);

    public void OnScheduleListButtonClick() => Window?.mScheduleListPage.InitPage();

    public void OnHarmRankingButtonClick() => Window?.mHarmRankingPage.InitPage();

    public void OnClearanceDungeonGroupRewardButtonClick() => Window?.mClearanceDungeonRewardPage.InitPage();

    /// <summary>Also comes by itself while others fight.</summary>
    [Hears]
    public void OnGetGuildDungeons(
        GuildSystem.Result result, int groupID, string groupImage, string groupName, int challengeNum, bool hasReward,
        List<GuildDungeon.GuildDungeonPreviewInfo> dungeons)
    {
        // Set before the refusal check on purpose: a refused answer switches the effect off too,
        // while the rest of the map stays as it was.
        SetClearanceDungeonRewardEffect(hasReward && result == GuildSystem.Result.R_Ok);
        if (UGUI_GuildUI.IsRefused(result))
            return;

        mGuildDungeonName.Text = groupName;
        mDungeonGroup.SetActive(true);
        mRemaindChallengeDungeonTimesLabel.Text = $"Attempts: {challengeNum}";
        // Icons and dungeons are paired by position, so the order of the icons in the scene
        // decides which boss stands where.
        UIManager.Instance.Fill(mDungeonIconItemScripts, dungeons, static (icon, dungeon) => icon.Attach(dungeon));
    }

    [Hears]
    public void OnGetGuildDungeonInfo(GuildDungeon.GuildDungeonInfo dungeon)
    {
        // The answer may come late, when the window is gone or the page may not be opened; it is
        // then dropped.
        if (Window?.mBattleInfoPage is { } page && UIManager.Instance.MayOpen(page.Object))
            page.ShowBattleInfoPage(dungeon);
    }
}
