/*
 * Lists the events of the day and keeps their cooldowns running. OpenWindow forgets the chosen
 * event, hides the panels, asks for the list and starts CountDown. onGetActivityDungeonTypeInfo
 * turns the answer into cells and asks for the first rewards of those that can be entered. When a
 * cooldown ends, CountDown asks again, and the cells are built anew. mActiveTypes holds the
 * present cells, in which the code for the levels looks up events.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The events of the day. Each has its difficulties, and each of these a reward for its first victory.</summary>
public sealed partial class UGUI_ActiveDungeonUI : UGUI_UIBase
{
    /// <summary>The event that is about a great enemy.</summary>
    internal const int BossEvent = 5;

    /// <summary>
    /// Kept in the order of the answer; moving closed events to the end changes only their place on
    /// the screen.
    /// </summary>
    private readonly List<UGUI_CavernTypeElement> mActiveTypes = [];

    public GridLayout mCavernsGrid = null!;
    public SceneObject mCavernTemplate = null!;
    public SceneObject? mUpPartResaurce;

    public SceneObject mReadmmePanel = null!;
    public Label mReadmeDesc = null!;
    public GridLayout mReadmeAwardGrid = null!;
    public Label mReadmeAwardTitle = null!;
    public SceneObject mReadmeAwardTemplete = null!;

    public override void OpenWindow()
    {
        // Otherwise an answer about levels could be taken for an event chosen at an earlier
        // opening.
        mCurrentActiveityDungeonInfo = null;
        base.OpenWindow();
        mLevelReward.Listen(WhileOpen);
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        mCavernTemplate.SetActive(false);
        onCloseSubPanel();
        Ask();
        Run(CountDown());
    }

    [Hears]
    public void onGetActivityDungeonTypeInfo(List<ActivityDungeon.Info> infos)
    {
        // Emptied together with the grid, so that CountDown reaches only cells of the new list.
        mActiveTypes.Clear();
        UIManager.Instance.ClearNoActiveChildElment(mCavernsGrid);
        // Refreshes the remembered attempts of the event shown last; 0 when the list does not
        // contain it.
        attemptsLeft = infos.Find(static info => info.ID == lastEvent)?.ChallengeNum ?? 0;
        var open = 0;
        foreach (var info in infos)
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mCavernTemplate, $"{info.ID}").Get<UGUI_CavernTypeElement>()!;
            cell.Attach(info);
            // Only events that are not closed take a number. If the third of five is closed, the
            // names are Act0, Act1, Act-1, Act2 and Act3.
            cell.cavernButton.Object.Name = info.Open == SysError.E_NotOpen ? "Act-1" : $"Act{open++}";
            mActiveTypes.Add(cell);
            if (cell.cavernButton.IsEnabled)
                Client?.getActivityDungeonFirstRewardInfo(info.ID);
        }

        // Each cell goes to the very end in its turn, so the one moved last stands last. False
        // sorts before true, which leaves the closed events behind those that are merely locked or
        // used up.
        foreach (var cell in mActiveTypes.Where(static cell => cell.IsLast).OrderBy(static cell => cell.CavernInfo.Open == SysError.E_NotOpen))
            cell.Object.SiblingIndex = int.MaxValue;
        // The cells carry new data, so the chosen event is selected again by its ID. This renews
        // the open levels and asks for them once more.
        if (mSelectLevelPanel.IsActive && mActiveTypes.Find(cell => cell.CavernInfo.ID == mCurrentActiveityDungeonInfo?.ID) is { } chosen)
            onClickToSelctLevel(chosen);
    }

    /// <summary>Tells what an event is about, and what may be found there.</summary>
    public void onClickForReadme(UGUI_CavernTypeElement cell)
    {
        mReadmmePanel.SetActive(true);
        mReadmeAwardTitle.SetActive(cell.CavernInfo.Items.Count > 0);
        // The text holds line breaks as a backslash and an n, which become real ones here.
        mReadmeDesc.Text = cell.CavernInfo.Description.Replace("\\n", "\n").Replace("；", "");
        UIManager.Instance.Fill(
            mReadmeAwardGrid, mReadmeAwardTemplete, "loot", cell.CavernInfo.Items, static (UGUI_BaseRewardTipsGrid prize, Dungeon.Loot loot) => prize.Attach(loot.Type, loot.ID));
    }

    /// <summary>
    /// Also called by a level element before it leads to the stage.
    /// </summary>
    public void onCloseSubPanel()
    {
        mSelectLevelPanel.SetActive(false);
        mLevelReward.Object.SetActive(false);
        mReadmmePanel.SetActive(false);
    }

    public void onClickExcitUI() => LeadBack();

    private static void Ask() => Client?.getActivityDungeonTypeInfo();

    /// <summary>What has cooled down is asked for anew.</summary>
    private IEnumerator<Wait?> CountDown()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);

            // All of them count down, so none may be left out after the first that is over.
            if (mActiveTypes.Count(static cell => cell.CountDown()) > 0)
                Ask();
            // Follows the countdown of the cells, so that the label shows the same second as the
            // chosen cell.
            ShowCooldown();
        }
    }
}
