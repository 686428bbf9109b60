using Engine;

namespace Game;

/// <summary>The dungeon of the player's guild: a map of the bosses whom all members wear down together.</summary>
public sealed partial class UGUI_GuildDungeonUI : UGUI_UIBase
{
    public UGUI_GuildDungeon_MainPage mMainPage = null!;
    public UGUI_GuildDungeon_BattleInfoPage mBattleInfoPage = null!;
    public UGUI_GuildDungeon_ScheduleListPage mScheduleListPage = null!;
    public UGUI_GuildDungeon_HarmRankingPage mHarmRankingPage = null!;
    public UGUI_GuildDungeon_ClearanceDungeonRewardPage mClearanceDungeonRewardPage = null!;
    public UGUI_Guild_GuildDungeonRulePage mRulePage = null!;

    /// <summary>The pages over the map.</summary>
    public SceneObject[] mInitDisableObjs = [];

    public override void OpenWindow()
    {
        base.OpenWindow();

        // Below the pages, whose questions cover it.
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = mMainPage.Object.SiblingIndex + 1;
        foreach (var page in mInitDisableObjs)
            page.SetActive(false);
        mMainPage.Listen(WhileOpen);
        mScheduleListPage.Listen(WhileOpen);
        mHarmRankingPage.Listen(WhileOpen);
        mClearanceDungeonRewardPage.Listen(WhileOpen);
        mMainPage.InitMainPage();
    }

    public void OnClickExitGuildDungeon() => LeadBack();

    public void onClickRulePage() => mRulePage.InitPage();
}
