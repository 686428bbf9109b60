/*
 * Fills the window with what the server tells of a stage: cost, enemies, stars, sweeps, attempts
 * and loot. onGetDungeonInfo is the way in; it stores the answer in mDungeonDetailInfo, which the
 * counting of sweeps reads, and then calls the Show methods, some of which write to the same
 * labels and depend on their order. The errand decides whether a ticket or stamina pays and which
 * parts apply. onNotifyModified keeps gold, gems and stamina current between such answers.
 */
using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// What the server tells of the stage.
public partial class UGUI_DungeonInfoUI
{
    private static readonly Vector2 captionAboveCost = new(0, 10);

    private static readonly Color missing = new(0.6f, 0.68f, 0.84f);

    public Label mDungeonName = null!;
    public Label mDungeonDescription = null!;
    public Label mCostVitality = null!;
    public Image mCostIcon = null!;
    public Label mCostName = null!;
    public Label mCostVitalityBtnText = null!;
    public Label mCostTenVitalityBtnText = null!;
    public Label mTenChallengeLabel = null!;
    public Label mItemNumber = null!;
    public Label[] mConditionLabels = null!;
    public Image[] mStars = null!;
    public Image mStart1 = null!;
    public Image mStart2 = null!;
    public Image mStart3 = null!;
    public SceneObject mNormalConditionPanel = null!;
    public SceneObject? raids;

    /// <summary>Grey while nothing is there to pay for a sweep.</summary>
    public Image[] mSweepButtons = null!;

    /// <summary>Says what is missing for a sweep.</summary>
    public Label mSweepHint = null!;
    public Image mChallengeButton = null!;
    public GridLayout? mItemrGrid;
    public SceneObject mItemTemplate = null!;
    public GridLayout mMonsterGrid = null!;
    public SceneObject mMonsterElement = null!;

    public Image mSky = null!;

    /// <summary>The place of the battle.</summary>
    public Image mLand = null!;

    /// <summary>The one who leads the enemies, down to the waist.</summary>
    public Image mEnemy = null!;
    public Rect mFightTextRect = null!;

    /// <summary>The sweeps that attempts and stamina allow, at most 5; 0 or less for none, −1 before the details are there.</summary>
    public int GetCurrentChallengeNum()
    {
        // Caps the result, and stands in where nothing else limits the sweeps.
        const int most = 5;
        if (mDungeonDetailInfo is not { } stage)
            return -1;
        // -1 in either number means that attempts are not limited. ChallengeNum may exceed 5 here;
        // the last line brings it down through affordable.
        var attempts = stage.ChallengeNum == -1 || stage.MaxChallengeNum == -1 ? most : stage.ChallengeNum;
        // A stage without a cost is kept from the division. With 50 stamina, a cost of 12 and 3
        // attempts, 50 / 12 gives 4 and the result is 3.
        var affordable = stage.Vitality > 0 ? Math.Min(most, (Global.player?.Vitality ?? 0) / stage.Vitality) : most;
        return Math.Min(attempts, affordable);
    }

    [Hears]
    public void onGetDungeonInfo(Dungeon.Detail detail)
    {
        // A late answer for another stage is dropped before it can close the waiting sign or
        // overwrite the details.
        if (detail.ID != mDungeonID)
            return;
        UIManager.Instance.closeWaitingUI(this);
        // A lesson that is already running is begun again only when the guide stands idle, so one
        // in progress is not disturbed.
        if (FirstStep.At(detail.ID) is { } lesson && FirstStep.IsDue(lesson) && (!GuideStepBase.Runs(lesson) || GuideUI.Instance is { IsIdle: true }))
            GuideStepBase.Begin(lesson);
        var row = DungeonSet.Instance.getDungeon(detail.ID);
        // Either side may be shorter; labels beyond the conditions keep their text.
        for (var i = 0; i < Math.Min(mConditionLabels.Length, detail.StarConditions.Count); i++)
        {
            var condition = detail.StarConditions[i];
            mConditionLabels[i].Text = condition.Type == Dungeon.StarConditionType.SCT_FinishDungeon
                ? condition.FinishDungeonCondition(detail.GameType, row.DungeonIsBoss == 1)
                : condition.ToString();
        }

        // Heroes may have grown by a sweep.
        ClientData.CardsData.getCards(false);
        // Must come before ShowSweeps, since ShowTimes and GetCurrentChallengeNum read this and
        // not the parameter.
        mDungeonDetailInfo = detail;
        mDungeonName.Text = detail.Name;
        mDungeonDescription.Text = detail.Description;
        // An errand with a ticket costs one ticket, whatever stamina the stage names.
        ShowCost(Errand.Ticket is null ? detail.Vitality : 1);
        mCostVitalityBtnText.Text = mCostVitality.Text;
        ShowMonsters(detail.Monsters, row.DungeonIcon);
        ShowSweeps(detail);
        // Has to follow ShowSweeps: both write to mSweepHint, and the level needed must have the
        // last word.
        ShowLevel(row.LevelLimitation);
        ShowAttempts(detail);
        if (Object.IsActive)
            SetEquipItemInfo(detail);
        // The scene is a map number written as text; if it is not a number, no map is read ahead.
        if (int.TryParse(row.SceneUrl, CultureInfo.InvariantCulture, out var map))
            MapLoad.ReadAhead(map);
        MapLoad.ReadAhead(detail.Monsters);
    }

    public void modifyInfo()
    {
        if (Global.player is not { } player)
            return;
        goldValue.Show($"{player.Gold:N0}");
        gemValue.Show($"{player.Gems:N0}");
        vitalityValue.Show($"{player.Vitality}/{player.MaxVitality}");
    }

    [Hears]
    public void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        switch (attrType)
        {
            case ModifiedAttributeType.MAT_Gold:
                goldValue.Show($"{absValue:N0}");
                break;
            case ModifiedAttributeType.MAT_Gems:
                gemValue.Show($"{absValue:N0}");
                break;
            // Stamina limits the sweeps, so their number and total cost are worked out again.
            case ModifiedAttributeType.MAT_Vitality:
                ShowTimes();
                vitalityValue.Show($"{absValue}/{Global.player?.MaxVitality}");
                break;
        }
    }

    /// <summary>
    /// Shows the land of the stage's map and tints sky and land with the colors of that map's sky.
    /// A scene that is no number changes nothing, and without a sky both keep their colors.
    /// </summary>
    private void ShowPlace()
    {
        if (!int.TryParse(DungeonSet.Instance.getDungeon(mDungeonID).SceneUrl, CultureInfo.InvariantCulture, out var map))
            return;
        mLand.Show($"place/{MapLoad.NameOf(map)}");
        if (Runtime.Single<Packages>().Resource<Sky>($"skybox/{Global.mapSet.getMap(map).SkyBox}") is { } sky)
            (mSky.Color, mLand.Color) = (sky.Color, sky.Light);
    }

    private void ShowCost(int cost)
    {
        mCostIcon.Show(Errand.Ticket ?? "Icon/Icon_Vitality");
        mCostName.Object.SetActive(Errand.Ticket is null);
        // A cost of 0 hides the whole cost display, and the caption of the button moves down from
        // 10 to the middle.
        mCostVitality.Object.Parent?.SetActive(cost != 0);
        mCostVitality.Text = cost != 0 ? $"{cost}" : "";
        mFightTextRect.Position = cost != 0 ? captionAboveCost : Vector2.Zero;
    }

    /// <param name="leader">The head that the stage has on the map.</param>
    private void ShowMonsters(List<int> monsters, string leader)
    {
        // Rows with a negative ID get no cell.
        UIManager.Instance.Fill(
            mMonsterGrid, mMonsterElement, "monster", monsters.Select(CardTemplateSet.Instance.getCardTemplate).Where(static row => row.ID >= 0),
            static (UGUI_BaseTipsGrid cell, CardTemplate row) => cell.SetIcon(Global.HeroIconResourceDirectoryPrefix, row.HeadUrl));
        // The picture made for the map comes first, the half body of the same name second; if
        // neither is found, the image is hidden.
        mEnemy.OverridePicture = Runtime.Single<Pictures>().Find($"map/leader_{leader}") ?? Global.loadHalfBodySprite(leader);
        mEnemy.SetActive(mEnemy.OverridePicture is not null);
    }

    private void ShowSweeps(Dungeon.Detail stage)
    {
        if (!Errand.HasConditions)
            return;
        SetSrartsLevel(stage.Star, stage.StarFlags);
        // SetSrartsLevel has just set raids and the hint for a stage that can be swept, so they
        // are hidden after it, not before.
        if (!Errand.CanBeSwept)
        {
            raids?.SetActive(false);
            mSweepHint.SetActive(false);
            return;
        }

        ShowTimes();
        mItemNumber.Text = $"Remaining Sweep attempts: {stage.RaidsItemNumOwned}";
        foreach (var button in mSweepButtons)
            button.Look = stage.RaidsItemNumOwned > 0 || sweepingForGems.IsOpen ? null : Looks.Grey;
        // The lesson begins only where a sweep could follow at once: all stars, an attempt left, a
        // ticket owned and the function open.
        if (stage is { Star: >= AllStars, CanChallenge: true, RaidsItemNumOwned: > 0 } && sweeping.IsOpen)
            GuideStepBase.BeginLesson("GuideSweep.TryCompleteStep1");
    }

    private void ShowTimes()
    {
        // When no sweep is possible, or the details are missing, the button still names 5. At a
        // cost of 12, 3 possible sweeps give "Sweep x3" and 36, none gives "Sweep x5" and 60.
        var times = GetCurrentChallengeNum() is > 0 and var allowed ? allowed : 5;
        mTenChallengeLabel.Text = $"Sweep x{times}";
        // Without details the product is null and the label stays empty.
        mCostTenVitalityBtnText.Text = $"{times * mDungeonDetailInfo?.Vitality}";
    }

    /// <summary>Tells whoever comes too early when to come back.</summary>
    private void ShowLevel(int needed)
    {
        // Without a player this is false and the stage counts as open.
        var isTooEarly = Global.player?.Level < needed;
        mChallengeButton.Look = isTooEarly ? Looks.Grey : null;
        if (!isTooEarly)
            return;
        mSweepHint.SetActive(true);
        mSweepHint.Text = $"This stage opens at Lv.{needed}. Battles, sweeps and quests bring experience.";
    }

    /// <summary>
    /// Puts every star and condition back to not won, so that SetSrartsLevel only has to light
    /// those that are.
    /// </summary>
    private void GreyStars()
    {
        foreach (var part in (ReadOnlySpan<Graphic>)[mStart1, mStart2, mStart3, .. mStars])
            part.Look = Looks.Grey;
        foreach (var label in mConditionLabels)
            label.Color = missing;
    }

    private void SetSrartsLevel(int star, uint flags)
    {
        GreyStars();
        Image[] large = [mStart1, mStart2, mStart3];
        for (var i = 0; i < large.Length; i++)
        {
            // Bit i stands for star i, counted from the lowest: flags of 5 are 101 in binary and
            // light the first and third star. The same index is used for mStars and the labels, so
            // each needs an entry for every bit that can be set.
            if ((flags >> i & 1) == 0)
                continue;
            large[i].Look = mStars[i].Look = null;
            mConditionLabels[i].Color = Color.White;
        }

        // The number of stars decides on sweeping, while the flags above decide only which stars
        // are lit.
        var canSweep = star >= 3 && sweeping.IsOpen;
        raids?.SetActive(canSweep);
        mSweepHint.SetActive(!canSweep);
        mSweepHint.Text = sweeping.IsOpen ? "With 3 stars you can sweep this stage." : sweeping.Reason;
        mNormalConditionPanel.SetActive(true);
        mHolloksExpulsionRemainObject.SetActive(false);
        mDungeonDescription.Object.LocalPosition = placeOfDescription;
    }

    private void ShowAttempts(Dungeon.Detail stage)
    {
        // A maximum of -1 or 0 hides the panel, and a count of -1 is written as 0 below.
        mLastTimePanel?.SetActive(stage.MaxChallengeNum >= 1);
        mChallengeNum.Text = $"{Math.Max(0, stage.ChallengeNum)}";
        // An errand that needs no attempts leaves the button as it was when the stage cannot be
        // challenged.
        if (stage.CanChallenge)
            mBtnBuyChallengeNum.SetActive(false);
        else if (Errand.NeedsAttempts)
            mBtnBuyChallengeNum.SetActive(true);
    }

    /// <summary>
    /// Builds the loot anew at each answer, extra rewards before the ordinary items; a window
    /// without the grid skips it.
    /// </summary>
    private void SetEquipItemInfo(Dungeon.Detail stage)
    {
        if (mItemrGrid is null)
            return;
        UIManager.Instance.ClearNoActiveChildElment(mItemrGrid);
        foreach (var reward in stage.ExtraReward)
            UIManager.Instance.AddChildElementByTemplete(mItemTemplate, $"{reward.Type}").Get<UGUI_BaseRewardTipsGrid>()?.Attach(reward);
        foreach (var loot in stage.Items)
            UIManager.Instance.AddChildElementByTemplete(mItemTemplate, $"{loot.ID}").Get<UGUI_BaseRewardTipsGrid>()?.Attach(loot.Type, loot.ID);
        mItemrGrid.SetActive(true);
    }
}
