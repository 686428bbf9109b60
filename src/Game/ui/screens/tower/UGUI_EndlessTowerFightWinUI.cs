/*
 * Shows the outcome of a won floor and moves the climb on without a press. OpenWindow fills the
 * message, the heroes and the rewards from the shared EndlessTowerData, then starts GoOn. That
 * routine waits for Rest seconds and hands over to DoNext, which releases the finished fight,
 * starts the next dungeon and closes the window, in that order.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A floor is won. The next one begins by itself after a moment.</summary>
public sealed class UGUI_EndlessTowerFightWinUI : UGUI_UIBase
{
    private const int MostHeroes = 3;
    private const double Rest = 4;

    public GridLayout mHeroGrid = null!;
    public SceneObject mHeroTemeplete = null!;
    public GridLayout mRewardGrid = null!;
    public SceneObject mRewardTemplete = null!;
    public Label mCongratulationsText = null!;

    private static EndlessTowerData Tower => EndlessTowerData.Instance;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // With floor 12, a higher top and a jump of 3, the text tells of the skipped stages and
        // names Stage 13 as the next.
        mCongratulationsText.Text = Congratulate(Tower.CurrentStage ?? 0, Tower.EndlessTowerInfo?.MaxStage ?? 0, Tower.JumpFloor);
        // The fallen are left out before the limit applies, so a dead hero at the front takes none
        // of the three places.
        var standing = Tower.GetTeam().Where(static hero => hero.CurLife > 0).Take(MostHeroes);
        UIManager.Instance.Fill(mHeroGrid, mHeroTemeplete, "hero", standing, static (UGUI_EndlessTowerHeroTipsGrid cell, Card hero) => cell.SelfAttach(hero));
        UIManager.Instance.Fill(mRewardGrid, mRewardTemplete, "reward", Tower.DungeonReward, static (UGUI_EndlessTowerRewardTipsGrid cell, Reward reward) =>
        {
            cell.Attach(reward);
            if (Tower.HasChest)
                cell.PlayRandomAnimation();
        });

        Run(GoOn());
    }

    /// <param name="jump">How many floors were skipped.</param>
    internal static string Congratulate(int floor, int top, int jump) => (floor == top, jump > 0) switch
    {
        (true, false) => "Congrats! You have passed all stages!",
        (true, true) => $"Stage cleared quickly. Skipping {Texts.Count(jump, "stage")}! Congrats! You have cleared all stages!",
        (false, false) => $"Congrats! You have passed Stage {floor}!",
        (false, true) => $"Stage cleared quickly. Skipping {Texts.Count(jump, "stage")} and moving to Stage {floor + 1}.",
    };

    private void DoNext()
    {
        DungeonManager.Instance.releaseFightResource();
        Tower.StartNextDungeon();
        CloseSelf();
    }

    private IEnumerator<Wait?> GoOn()
    {
        yield return Wait.Seconds(Rest);
        DoNext();
    }
}
