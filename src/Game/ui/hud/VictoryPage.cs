/*
 * Plays the results of a won battle as a timed sequence. Unfold is the coroutine that leads: it
 * empties the page, fills it with gains, heroes and rewards in one go, then reveals them with
 * waits between. The reward cells are laid out by their grids, pushed aside by MoveAside and slid
 * back one at a time by BringIn, so these two have to stay a pair. ShowConditions fills the star
 * rows separately. Meanwhile onHurry may speed up the clock that the whole game shares, and
 * EndUnfolding sets it back.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.AttributeType;

namespace Game;

/// <summary>The page of a victory, which comes in step by step: stars, conditions, experience, rewards, and the way on.</summary>
public sealed class VictoryPage : Component
{
    /// <summary>
    /// Both the length of one cell's slide and the pause before the next, so cells come in one
    /// after another: five take about 1.5 seconds.
    /// </summary>
    private const float RewardPace = 0.3f;
    private const float CountingTime = 0.8f;

    /// <summary>The time scale that brings the rest of the page within a few frames.</summary>
    private const double Hurry = 40;

    /// <summary>
    /// Shares its height of 22 with the place below, so the conditions leave straight to the side.
    /// </summary>
    private static readonly Vector2 conditionsPlace = new(-6, 22);
    private static readonly Vector3 conditionsGone = new(1485, 22, 0);
    private static readonly Vector3 continueBesideAgain = new(135, 0, 0);

    /// <summary>Takes all presses while there is more to come.</summary>
    private SceneObject mWinUnfolding = null!;
    private SceneObject mWinRecordBtn = null!;
    private Label mWinLabel = null!;
    private Label mWinExpLabel = null!;
    private Label mWinTeamGrade = null!;
    private UGUI_ProgressBar mTeamExpBar = null!;
    private SceneObject mTopStarsWinPage = null!;

    /// <summary>What the missing stars are for, once the list of conditions has made way for the rewards.</summary>
    private SceneObject mWinMissed = null!;
    private Label mWinMissedLabel = null!;
    private Rect mShowWinTween = null!;
    private SceneObject[] mWinConditions = null!;
    private Label[] mWinConditionsLabels = null!;
    private SceneObject[] mWinConditionsStars = null!;
    private SceneObject[] mWinConditionsBlankStars = null!;
    private SceneObject[] mWinConditionsTopStars = null!;
    private SceneObject[] mWinConditionsTopBlankStars = null!;
    private AudioSource mStarAudio = null!;
    private GridLayout mWinHeroGrid = null!;
    private SceneObject mWinHeroElement = null!;
    private GridLayout mWinGrid = null!;
    private SceneObject mWinElement = null!;

    /// <summary>Copied for what only the first victory over a boss brings.</summary>
    private SceneObject mWinTrophyElement = null!;
    private GridLayout mWinExtraGrid = null!;
    private SceneObject mWinExtraElement = null!;
    private SceneObject mExtraTitle = null!;
    private SceneObject mSingleWinPageButtons = null!;
    private SceneObject mWinContinueButton = null!;
    private SceneObject mWinCycleButton = null!;

    /// <summary>There is more to come, and the player may be in a hurry.</summary>
    public bool IsUnfolding => mWinUnfolding.IsActive;

    private static Errand Errand => UGUI_FightUI.Errand;

    /// <summary>
    /// Looked up through the parents at each use; the page has to lie beneath a UGUI_FightUI, or
    /// the lookup gives null.
    /// </summary>
    private UGUI_FightUI Screen => Object.GetInParents<UGUI_FightUI>()!;

    public IEnumerator<Wait?> Unfold(Dungeon.Settlement won)
    {
        ClearPage();
        ShowTeamGains(won);
        ShowStars();
        var heroes = AddHeroes(won);
        AddRewards(won);
        mExtraTitle.SetActive(false);
        // The grids are still enabled for this frame and can lay out the new cells. MoveAside then
        // shifts each from the place it was given.
        yield return null;
        MoveAside(mWinGrid);
        MoveAside(mWinExtraGrid);
        yield return Wait.Seconds(2);

        if (Errand.HasConditions)
            TweenPosition.Begin(mShowWinTween.Object, RewardPace, conditionsGone).Easing = Easing.In;
        foreach (var (cell, gain) in heroes)
        {
            cell.mExpProgress.PlayAnimation(gain.BeginExpPercent, gain.EndExpPercent, gain.LevelUpNum, 0.6f, 0.3f);
            cell.HeroLevelColorChangeEffect(gain.LevelUpNum);
        }

        // With no heroes there are no bars to wait for, and the wait is zero.
        yield return Wait.Seconds(heroes.Count > 0 ? UGUI_ProgressBar.AnimationTotalTime : 0);
        // An iterator of Wait can't yield another iterator, so the steps are passed on by hand.
        // The second grid therefore starts only when the first is done.
        for (var steps = BringIn(mWinGrid); steps.MoveNext();)
            yield return steps.Current;
        // The hidden template doesn't count, so the title appears only over real extra rewards.
        mExtraTitle.SetActive(mWinExtraGrid.Object.Children.Count(static cell => cell.IsSwitchedOn) > 0);
        for (var steps = BringIn(mWinExtraGrid); steps.MoveNext();)
            yield return steps.Current;

        // Comes before the buttons, so that they appear with the clock at normal speed and nothing
        // taking the presses.
        EndUnfolding();
        mWinRecordBtn.SetActive(true);
        mSingleWinPageButtons.SetActive(true);
        var canRepeat = Errand.CanBeRepeated(isWon: true);
        mWinCycleButton.SetActive(canRepeat);
        // Alone, the button sits at the origin; with the repeat button shown it moves 135 to the
        // right.
        mWinContinueButton.LocalPosition = canRepeat ? continueBesideAgain : Vector3.Zero;
    }

    /// <summary>Writes the conditions of the stage and lets the stars land that were earned.</summary>
    public void ShowConditions()
    {
        var met = 0;
        var missed = new List<string>();
        for (var i = 0; i < mWinConditions.Length; i++)
        {
            // Rows beyond the list of conditions get null: with two conditions and three rows, the
            // third is hidden and counts as unmet, but not as missed.
            var condition = Global.conditions.ElementAtOrDefault(i);
            mWinConditions[i].SetActive(condition is not null);
            var isMet = condition is not null && Screen.displayOneCondition(mWinConditionsLabels[i], condition, true);
            mWinConditionsStars[i].SetActive(isMet);
            mWinConditionsBlankStars[i].SetActive(!isMet);
            met += isMet ? 1 : 0;
            if (condition is not null && !isMet)
                missed.Add(Screen.Told(condition));
        }

        mWinMissed.SetActive(missed.Count > 0);
        mWinMissedLabel.Text = string.Join('\n', missed.Select(static m => $"Star missed: {m}"));

        // The stars at the top fill from the first on, whichever conditions were met: with the
        // first and third met, the first two light up. The blank ones stay on beneath.
        UGUI_FightUI.ShowAll(mWinConditionsTopBlankStars);
        for (var i = 0; i < mWinConditionsTopStars.Length; i++)
        {
            // Hidden first, so that its entrance plays again.
            mWinConditionsTopStars[i].SetActive(false);
            mWinConditionsTopStars[i].SetActive(i < met);
        }
    }

    /// <summary>Whoever has seen enough gets all the rest at once.</summary>
    public void onHurry() => Clock.TimeScale = Hurry;

    public void EndUnfolding()
    {
        // Whoever stops Unfold before its end has to call this too, or the cover keeps taking
        // presses and a hurried clock stays at forty times its speed.
        mWinUnfolding.SetActive(false);
        Clock.TimeScale = 1;
    }

    private void onStarLands() => mStarAudio.PlaySound();

    private void ClearPage()
    {
        UGUI_FightUI.HideAll([mWinRecordBtn, mSingleWinPageButtons, mWinHeroElement, mWinElement, mWinTrophyElement, mWinExtraElement]);
        // A run broken off between MoveAside and BringIn leaves its grids disabled, and new cells
        // would not be laid out.
        foreach (var grid in (ReadOnlySpan<GridLayout>)[mWinHeroGrid, mWinGrid, mWinExtraGrid])
        {
            grid.IsEnabled = true;
            UIManager.Instance.ClearNoActiveChildElment(grid);
        }

        mWinMissed.SetActive(false);
        Object.SetActive(true);
        mWinUnfolding.SetActive(true);
    }

    private void ShowTeamGains(Dungeon.Settlement won)
    {
        // Both counts run beside Unfold, not within it; at 0.8 seconds they end during its wait of
        // two seconds.
        Run(CountUp(mWinLabel, "", won.Gold));
        Run(CountUp(mWinExpLabel, "+", won.Experience));
        mWinTeamGrade.Text = $"Lv.{Global.player?.Level}";
        mTeamExpBar.OnDesdrawAnimation();
        mTeamExpBar.PlayAnimation(won.PlayerBeginExpPercent, won.PlayerEndExpPercent, won.PlayerLevelUpNum, 0.6f, 0.3f);
    }

    private void ShowStars()
    {
        mTopStarsWinPage.SetActive(Errand.HasConditions);
        mShowWinTween.SetActive(Errand.HasConditions);
        if (!Errand.HasConditions)
            return;
        // A slide left from an earlier victory could carry the panel off again after it is put
        // back in its place.
        mShowWinTween.Get<TweenPosition>()?.Destroy();
        mShowWinTween.Position = conditionsPlace;
        Screen.displayWinConditions();
    }

    private List<(UGUI_DungeonWinHeroGradeUpEffect Cell, Card.ExperienceInfo Gain)> AddHeroes(Dungeon.Settlement won)
    {
        // Each cell is kept with its gain, because Unfold plays the bars only later. Until then a
        // cell shows the state before the battle: a hero now at level 12 who rose by 2 starts at
        // 10.
        var heroes = new List<(UGUI_DungeonWinHeroGradeUpEffect, Card.ExperienceInfo)>();
        foreach (var gain in won.CardExpInfo.Take(UGUI_FightUI.MaxMember))
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mWinHeroElement, $"{gain.CardID}").Get<UGUI_DungeonWinHeroGradeUpEffect>()!;
            cell.Attach(gain.CardID, gain.CardQuality, gain.CardStar, gain.CurLevel);

            // The hero may have come anew from the server already.
            cell.BeginAt(gain.CurLevel - gain.LevelUpNum);
            cell.SetExpValueAdded(won.CardExperience);

            // No hero outgrows the player.
            if (gain is { LevelUpNum: 0, BeginExpPercent: >= 1 })
                cell.expValueAdded.Show("EXP full");
            cell.mExpProgress.FillAmount = gain.BeginExpPercent;
            heroes.Add((cell, gain));
        }

        return heroes;
    }

    private void AddRewards(Dungeon.Settlement won)
    {
        // Cells come in by their order in the grid, so the order of adding here is the order of
        // the reveal. Amounts of zero get no cell.
        if (won.ChallengeCoin > 0)
            Add(mWinElement, AT_ChallengeCoin, won.ChallengeCoin);
        if (won.CurHolloksExpulsionScoreChaged > 0)
            Add(mWinElement, AT_HolloksExpulsion, won.CurHolloksExpulsionScoreChaged).mRecommondAddLabel.Show(UGUI_HolloksExpulsionUI.BonusOfTeam());

        // What only the first victory over a boss brings comes last.
        var isFirst = DungeonManager.Instance.CurDungeon is { DungeonIsBoss: 1, ID: var stage } && ClientData.DungeonData.IsUnbeaten(stage);
        // Holds only while the stage still counts as unbeaten, so this has to run before the
        // victory is entered there. Otherwise the set is empty and all rewards use the plain cell.
        var trophies = isFirst ? won.Rewards.Select(Reward.KindOf).ToHashSet() : [];
        // Items and rewards of one kind are summed into a single cell. False sorts before true and
        // the sort is stable: if A of A, B, C is a trophy, the order becomes B, C, A.
        foreach (var reward in Reward.Sum([.. won.Items.Select(AsReward), .. won.Rewards]).OrderBy(reward => trophies.Contains(Reward.KindOf(reward))))
        {
            var cell = Add(trophies.Contains(Reward.KindOf(reward)) ? mWinTrophyElement : mWinElement);
            cell.Attach(reward);
            cell.mRecommondAddLabel.Show(Errand.BonusOn(reward.Type));
        }

        if (won.GoldBySceneObj > 0)
            Add(mWinExtraElement, AT_Gold, won.GoldBySceneObj);
        if (won.GemsBySceneObj > 0)
            Add(mWinExtraElement, AT_Gems, won.GemsBySceneObj);
        foreach (var reward in Reward.Sum(won.ItemsBySceneObj.Select(AsReward)))
            Add(mWinExtraElement).Attach(reward);

        static Reward AsReward(Item item) => new IReward(AT_Item, item.ItemType, item.ID, item.Num);
    }

    /// <summary>
    /// The copy is named after the number of children beside the template, so the template needs a
    /// parent. A template without a reward cell inside makes First throw.
    /// </summary>
    private static UGUI_BaseRewardTipsGrid Add(SceneObject template) =>
        UIManager.Instance.AddChildElementByTemplete(template, $"{template.Parent!.ChildCount}").GetInChildren<UGUI_BaseRewardTipsGrid>().First();

    private static UGUI_BaseRewardTipsGrid Add(SceneObject template, AttributeType type, int amount)
    {
        var cell = Add(template);
        cell.Attach(new NReward(type, amount));
        cell.mRewardInfoCountValueLabel.Show($"{amount}");
        return cell;
    }

    private void MoveAside(GridLayout grid)
    {
        // Disabled first, since a working layout could put the cells back. Running this twice
        // without BringIn between would shift them twice.
        grid.IsEnabled = false;
        foreach (var cell in grid.Object.Children.Where(static cell => cell.IsSwitchedOn))
            cell.LocalPosition += Screen.mWinItemGridOffset;
    }

    private IEnumerator<Wait?> BringIn(GridLayout grid)
    {
        // A copy of the list, because the loop lasts over many frames and the children may change
        // meanwhile.
        foreach (var cell in grid.Object.Children.ToArray())
        {
            if (!cell.IsSwitchedOn)
                continue;
            // Takes off the same offset that MoveAside added: a cell moved from 100 to 600 ends at
            // 100 again.
            TweenPosition.Begin(cell, RewardPace, cell.LocalPosition - Screen.mWinItemGridOffset).Easing = Easing.Out;
            yield return Wait.Seconds(RewardPace);
        }

        // Only after the last cell has had its time, or the layout would set waiting cells in
        // place without their slide.
        grid.IsEnabled = true;
        UIManager.Instance.ReCalculateGridRect(grid);
    }

    private IEnumerator<Wait?> CountUp(Label label, string sign, int number)
    {
        var begin = Clock.Time;
        while (Clock.Time < begin + CountingTime)
        {
            // The share of time passed gives the share of the number, cut to a whole: halfway,
            // 1,001 shows as 500.
            label.Text = $"{sign}{(int)(number * ((Clock.Time - begin) / CountingTime)):N0}";
            yield return null;
        }

        // The loop ends before the share is known to have reached 1, so the exact number is
        // written last.
        label.Text = $"{sign}{number:N0}";
    }
}
