using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Lists what is in a box while the player holds it. It belongs to one holder at a time: whoever gets false leaves
/// the closing to the other.
/// </summary>
public sealed class UGUI_DungeonScene_GetRewardByStarDetailInfoPage : Component
{
    private const float PopTime = 0.2f;

    private static readonly Vector3 small = new(0.6f, 0.6f, 1);

    public TweenScale mScaler = null!;

    /// <summary>The heading of boxes that a number opens.</summary>
    public SceneObject? starReward;

    /// <summary>Stands in that heading where the number is one of stars.</summary>
    public SceneObject? mStarIcon;

    /// <summary>The heading of boxes that a stage opens.</summary>
    public Label? levelReward;
    public Label? mStarNumValueLabel;
    public GridLayout mContentManagerGroup = null!;

    /// <summary>The resting cell of the list.</summary>
    public SceneObject mContentItemObj = null!;

    /// <summary>What moves and grows.</summary>
    public Rect offsetTransform = null!;
    public Vector2 panelRect = new(660, 370);

    private bool mCurrentShowState;

    public bool ShowPage(Dungeon.StarReward theStarRewardInfo) =>
        Show(theStarRewardInfo.Rewards, $"Reach <size=36>{theStarRewardInfo.Star,2}</size>      to claim.", Vector2.Zero, isOfStars: true);

    public bool ShowPageByGuildDonated(GuildSystem.GuildDonationdRewardDetail? theGuildDonationdRewardDetail) =>
        theGuildDonationdRewardDetail is { } tier
        && Show(tier.Rewards, $"Organization Contribution reaches {tier.NeedContribution:N0} to claim.", null);

    public bool ShowDailyAchiPage(Achievement.DailyActiveReward dailyReward) => Show(
        dailyReward.Rewards, $"Total Activity Points at <color=#FFE300FF><size=36>{dailyReward.Point}</size></color>", Vector2.Zero);

    /// <param name="touchSpot">Where the box is, which the list leaves free.</param>
    public bool ShowLevelReward(Dungeon.BoxReward boxReward, Vector3 touchSpot)
    {
        var stage = DungeonSet.Instance.getDungeon(boxReward.DungeonID);
        if (mCurrentShowState || stage.ID == -1)
            return false;
        starReward?.SetActive(false);
        levelReward.SetActive(true);
        levelReward.Show($"Pass {stage.Name} to claim.");
        offsetTransform.Scale = 1;
        offsetTransform.Position = Vector2.Zero;
        offsetTransform.Position = Beside(new Pose(touchSpot, Quaternion.Identity, Vector3.One).RelativeTo(offsetTransform.Object.WorldPose).Position);
        AttachContent(boxReward.Rewards);
        return true;
    }

    public void ExitPage()
    {
        if (!Object.IsActive)
        {
            OnOpenWindowAnimationOver(null);
            return;
        }

        mScaler.Receiver = Object;
        mScaler.FinishMessage = nameof(OnOpenWindowAnimationOver);
        mScaler.PlayReverse();
    }

    public void OnOpenWindowAnimationOver(object? obj)
    {
        mCurrentShowState = false;
        Object.SetActive(false);
    }

    /// <summary>A window that closes takes the list along.</summary>
    protected override void OnDisable() => mCurrentShowState = false;

    /// <param name="place">None leaves it where it is.</param>
    private bool Show(List<Reward> rewards, string condition, Vector2? place, bool isOfStars = false)
    {
        if (mCurrentShowState)
            return false;
        starReward?.SetActive(true);
        mStarIcon?.SetActive(isOfStars);
        levelReward.SetActive(false);
        mStarNumValueLabel.Show(condition);
        offsetTransform.Position = place ?? offsetTransform.Position;
        AttachContent(rewards);
        return true;
    }

    /// <summary>Above the finger, to its left, to its right or below, whichever has room.</summary>
    private Vector2 Beside(Vector3 finger)
    {
        var (half, edge) = (panelRect / 2, new Vector2(Global.screenWidth, Global.screenHeight) / 2);
        if (MathF.Abs(finger.X) >= half.X || MathF.Abs(finger.Y) >= half.Y)
            return Vector2.Zero;
        return finger.Y + panelRect.Y < edge.Y ? new Vector2(0, finger.Y + half.Y)
            : finger.X - panelRect.X > -edge.X ? new Vector2(finger.X - half.X, 0)
            : finger.X + panelRect.X < edge.X ? new Vector2(finger.X + half.X, 0)
            : finger.Y - panelRect.Y > -edge.Y ? new Vector2(0, finger.Y - half.Y)
            : Vector2.Zero;
    }

    private void AttachContent(List<Reward> rewards)
    {
        Object.SetActive(true);
        mScaler.FinishMessage = "";
        (mScaler.from, mScaler.to, mScaler.Duration) = (small, Vector3.One, PopTime);
        mScaler.PlayForward();
        mScaler.ResetToBeginning();

        mContentItemObj.SetActive(false);
        var cells = mContentManagerGroup.Object.GetInChildren<UGUI_BaseRewardTipsGrid>(withInactive: true).ToArray();
        for (var i = 0; i < Math.Max(rewards.Count, cells.Length - 1); i++)
        {
            var cell = i + 1 < cells.Length
                ? cells[i + 1]
                : UIManager.Instance.AddChildElementByTemplete(mContentItemObj, $"RewardIcon{i:D2}").Get<UGUI_BaseRewardTipsGrid>()!;
            cell.SetActive(i < rewards.Count);
            if (i < rewards.Count)
                cell.Attach(rewards[i]);
        }

        mCurrentShowState = true;
    }
}
