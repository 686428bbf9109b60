/*
 * Shows the badge and title at once, then lets a coroutine bring in the victory effect, the points
 * and finally the button to go on. That button's handler names the building to open in the city
 * and ends the battle.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>How the player stands in the season after a battle. From here the way leads back to the city.</summary>
public sealed class UGUI_PvPBattleInfo_RankResultUI : BattleInfoPage
{
    /// <summary>
    /// Both times are in seconds and run one after the other, so the texts and the button come
    /// after about 0.4 s.
    /// </summary>
    private const float EffectTime = 0.1f;
    private const float TextTime = 0.3f;

    public SceneObject mWinTitle = null!;
    public SceneObject mLoseTitle = null!;
    public Image ShowRankImage = null!;

    /// <summary>The badges of the tiers, the lowest first.</summary>
    public Picture[] ranksSprite = null!;
    public Label mScoreDesc = null!;
    public Label mToNextGroupDesc = null!;

    /// <summary>What a defeat has paid; a victory's page shows its rewards itself.</summary>
    public Label mConsolation = null!;
    public SceneObject NeedHideWhenMaxGroup = null!;
    public SceneObject WinEffect = null!;
    public SceneObject ContinueButton = null!;

    public static string DescribePoints(FightGame.GameResult result)
    {
        // A win with 1200 points and a change of 25 reads "Win: Points 1,200 (+25)". A loss of
        // points brings its own minus sign, so only gains get a sign added.
        var (title, change) = (result.Win ? "Win" : "Failed", result.CurSeasonPointChange);
        return change == 0 ? "Season Points stay unchanged."
            : $"{title}: Points {result.CurSeasonPoint:N0} " + (change > 0 ? $"<color=green>(+{change})</color>" : $"<color=red>({change})</color>");
    }

    public void PlayerEffect(FightGame.GameResult result)
    {
        Appear();
        // Groups count from 1 and the badges from 0: group 3 takes ranksSprite[2].
        ShowRankImage.ShowOneOf(ranksSprite, result.CurGroup - 1);
        ShowRankImage.Look = result.Win ? null : Looks.Grey;
        mWinTitle.SetActive(result.Win);
        mLoseTitle.SetActive(!result.Win);
        Run(DelayShowEffect(result));
    }

    public void onClickContinue()
    {
        // Set before the battle is ended, so the name is already there when the city loads.
        SceneManager.Instance.OpenClickUIBuidingNameAfterLoadMainCity = "DragonBuild";
        BattleManager.Instance.onBattleEnd();
    }

    private IEnumerator<Wait?> DelayShowEffect(FightGame.GameResult result)
    {
        // Clears what an earlier result may have left, since the new texts come only after the
        // waits.
        mScoreDesc.Text = mConsolation.Text = "";
        foreach (var later in new[] { NeedHideWhenMaxGroup, ContinueButton, WinEffect })
            later.SetActive(false);
        yield return Wait.Seconds(EffectTime);
        WinEffect.SetActive(result.Win);
        yield return Wait.Seconds(TextTime);
        // In the highest group there is no next one to reach, so this part stays hidden.
        NeedHideWhenMaxGroup.SetActive(!PVPSeasonConfig.isMaxGroup(result.CurGroup));
        mToNextGroupDesc.Text = $"To reach {PVPSeasonConfig.GetGroupName(result.CurGroup + 1)} <color=red>{result.PointToNextGroup:N0}</color> battle points are needed";
        mScoreDesc.Text = DescribePoints(result);
        // Only a defeat that paid something fills this line; otherwise it stays empty from the
        // start of the coroutine.
        if (result is { Win: false, Rewards.Count: > 0 })
            mConsolation.Text = $"For taking part: {string.Join(", ", Reward.Sum(result.Rewards))}";
        // Comes last, so the player can go on only once the points are shown.
        ContinueButton.SetActive(true);
    }
}
