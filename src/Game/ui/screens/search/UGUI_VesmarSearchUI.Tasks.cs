/*
 * Handles the task page and the level page, which work alike. A click switches the page on and
 * asks the server, the matching onGet... method fills the list, and a claim that goes through asks
 * for the same list again so that rows and hints are up to date. The level answer also feeds state
 * outside its page: mCurLevel, the shop's points and guides.
 */
using ClientCore;
using Engine;
using static ClientCore.VesmarSearch;

namespace Game;

// What there is to do in the city, and the level that all of it leads to.
public partial class UGUI_VesmarSearchUI
{
    private const string Claimed = "You have claimed this reward.";

    private static readonly Refusals<SysError> taskRefusals = new("System error.") { [SysError.E_Already] = Claimed };

    private static readonly Refusals<SysError> levelRefusals = new("System error.") { [SysError.E_Already] = Claimed, [SysError.E_Cannot] = Claimed };

    public SceneObject mTaskPage = null!;
    public RecycledList mTaskScroll = null!;

    /// <summary>Says that nothing is left to do.</summary>
    public SceneObject mNoTasks = null!;

    public SceneObject mLevelPage = null!;
    public Image mLevelHeroHead = null!;
    public Label mLevelText = null!;
    public Label mEpNumberText = null!;
    public Image mEpProcess = null!;

    /// <summary>The hero with whom stages bring more points.</summary>
    public Image mHeroImage = null!;
    public Label mHeroRateText = null!;
    public RecycledList mLevelScroll = null!;

    public void onClickTaskBtn()
    {
        mTaskPage.SetActive(true);
        Client?.getVesmarSearchTaskInfo();
    }

    public void onClickCloseTask() => mTaskPage.SetActive(false);

    /// <summary>
    /// A row without a task, or with one that isn't complete, ignores the click.
    /// </summary>
    public void onClickFinishTask(UGUI_Achievement_ItemTipsGrid row)
    {
        if (row.MyTask is { CanFinish: true } task)
            Client?.finishVesmarSearchTask(task.ID);
    }

    public void onClickLevelPage()
    {
        mLevelPage.SetActive(true);
        Client?.getVesmarSearchLevelInfo();
    }

    public void onClickCloseLevelPage() => mLevelPage.SetActive(false);

    public void onClickGetLevel(UGUI_VesmarSearchLevelElement row) => Client?.obtainVesmarSearchLevelRewards(IdOf(row.Object));

    /// <summary>
    /// Sorts and shows the tasks. If 2 and 4 of the tasks 1 to 4 can be claimed, the rows read 4,
    /// 2, 1, 3: the claimable ones are reversed, the others keep their order.
    /// </summary>
    [Hears]
    public void onGetVesmarSearchTaskInfo(List<VesmarSearch.Task> tasks)
    {
        // Whatever can be claimed comes first, the latest of it at the top.
        List<VesmarSearch.Task> rows = [.. tasks.Where(static task => task.CanFinish).Reverse(), .. tasks.Where(static task => !task.CanFinish)];
        mTaskHint.SetActive(tasks.Exists(static task => task.CanFinish));
        mNoTasks.SetActive(rows.Count == 0);
        UIManager.Instance.Fill(mTaskScroll, rows, static (UGUI_Achievement_ItemTipsGrid row, VesmarSearch.Task task) =>
        {
            row.Object.Name = $"{task.ID}";
            row.Attach(task);
        });
    }

    /// <summary>
    /// The finished task isn't taken out of the list here; the fresh answer replaces all rows.
    /// </summary>
    [Hears]
    public void onFinishVesmarSearchTask(SysError result, int taskID, List<Reward> rewards)
    {
        if (Receive(taskRefusals, result, rewards))
            Client?.getVesmarSearchTaskInfo();
    }

    [Hears]
    public void onGetVesmarSearchLevelInfo(int level, int experience, int maxExperience, List<int> mvpCardIDs, float mvpRate, List<LevelReward> levelRewards)
    {
        // Set before the check of the page, so that an answer that comes while the page is closed
        // still updates them.
        mCurLevel = mShopPage.Model.Points = level;
        guides = (mvpCardIDs, mvpRate);
        if (!mLevelPage.IsSwitchedOn)
            return;
        Global.SetHeadIcon(mLevelHeroHead, GameUpdate.Instance.getCurRoleInLocal(), Global.HeroIconResourceDirectoryPrefix);
        mLevelText.Text = $"Search Lv.{level}";
        // A maximum below 1 means there is no further level: the text says MAX and the bar is
        // full, which also avoids dividing by zero.
        mEpNumberText.Text = maxExperience < 1 ? "MAX" : $"{experience:N0}/{maxExperience:N0}";
        // The cast comes before the division: 120 of 300 gives 0.4, where whole numbers would give
        // 0.
        mEpProcess.FillAmount = maxExperience < 1 ? 1 : (float)experience / maxExperience;
        ShowGuide(mvpCardIDs, mvpRate);

        // False sorts before true and OrderBy keeps equals in place, so unclaimed prizes come
        // first in the order they were sent.
        List<LevelReward> rows = [.. levelRewards.OrderBy(static reward => reward.Obtained)];
        mLevelHint.SetActive(rows.Exists(reward => !reward.Obtained && reward.Level <= level));
        // Not static like the one for tasks, because each row needs the player's level to tell
        // what is reached.
        UIManager.Instance.Fill(mLevelScroll, rows, (UGUI_VesmarSearchLevelElement row, LevelReward reward) => row.Show(reward, level));
    }

    [Hears]
    public void onObtainVesmarSearchLeveLRewards(SysError result, int level, List<Reward> rewards)
    {
        if (Receive(levelRefusals, result, rewards))
            Client?.getVesmarSearchLevelInfo();
    }

    /// <summary>
    /// Shows only the first of the heroes. With none, both picture and text are hidden, and the
    /// return keeps heroes[0] from failing.
    /// </summary>
    private void ShowGuide(List<int> heroes, float rate)
    {
        mHeroImage.SetActive(heroes.Count > 0);
        mHeroRateText.SetActive(heroes.Count > 0);
        if (heroes.Count == 0)
            return;
        var look = HeroLook.Of(heroes[0]);
        Run(Global.loadHalfBodyTextureTo(mHeroImage, look.Painting));
        // Invariant, so that a rate of 1.5 reads "1.5x" even where the system writes a decimal
        // comma.
        mHeroRateText.Text = FormattableString.Invariant(
            $"Clear the Search Dungeon using <color=#FFE120>{look.Name}</color> to receive <color=#FFE120>{rate}x</color> Search Points.");
    }
}
