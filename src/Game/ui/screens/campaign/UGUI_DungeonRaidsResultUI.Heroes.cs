/*
 * Shows the heroes of a sweep and lets their experience bars grow. The first run builds a cell for
 * each gain through AddHero; later runs find that cell again by MyCardID, and Grow plays the gain
 * on it. While IsGrowing holds, OnFrame keeps the next run back.
 */
using ClientCore;
using Engine;

namespace Game;

// The heroes that took part, whose experience grows with each run.
public partial class UGUI_DungeonRaidsResultUI
{
    /// <summary>
    /// At the highest level the notice appears above this share, so 0.99 shows it and 0.98 does
    /// not.
    /// </summary>
    private const float NearlyFull = 0.98f;
    private const float SinglePass = 0.2f;
    private const float WholeLevel = 0.1f;

    public GridLayout mMemberGrid = null!;
    public SceneObject mMemberTemplate = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualifications = null!;

    private bool IsGrowing => Members.Any(static m => m.mExpProgress.IsPlayingAnimation);

    private IEnumerable<UGUI_MemberExpUpTipsGrid> Members => mMemberGrid.Object.GetInChildren<UGUI_MemberExpUpTipsGrid>();

    private static void Grow(UGUI_MemberExpUpTipsGrid cell, Card.ExperienceInfo gain)
    {
        // A bar still moving is not started again, but level and notice below are set all the
        // same.
        if (cell.mExpProgress.IsPlayingAnimation)
            Log.Error("UIExpBar.IsPlayingAnimation");
        else
            cell.mExpProgress.PlayAnimation(gain.BeginExpPercent, gain.EndExpPercent, gain.LevelUpNum, SinglePass, WholeLevel);
        // The held cards take the new level here, without being fetched again.
        foreach (var card in ClientData.CardsData.Cards.Where(c => c.ID == gain.CardID))
            card.Level = gain.CurLevel;
        cell.SetLevel(gain.CurLevel);
        cell.mMaxExpNotice.SetActive(gain.CurLevel >= Global.player?.MaxLevel && gain.EndExpPercent > NearlyFull);
    }

    private void ShowHeroes(List<Card.ExperienceInfo> gains, bool isFirst)
    {
        if (isFirst)
            UIManager.Instance.ClearNoActiveChildElment(mMemberGrid);
        for (var i = 0; i < gains.Count; i++)
        {
            var gain = gains[i];
            // From the second run on, a hero without a cell is passed over.
            if ((isFirst ? AddHero(gain, i) : Members.FirstOrDefault(m => m.MyCardID == gain.CardID)) is { } cell)
                Grow(cell, gain);
        }
    }

    private UGUI_MemberExpUpTipsGrid AddHero(Card.ExperienceInfo gain, int place)
    {
        var cell = UIManager.Instance.AddChildElementByTemplete(mMemberTemplate, $"{place}").Get<UGUI_MemberExpUpTipsGrid>()!;
        // A hero not among the held cards gets its look from the ID and its quality from the gain.
        var look = ClientData.CardsData.GetCardByID(gain.CardID) is { } card
            ? HeroLook.Of(card) : HeroLook.Of(gain.CardID) with { Quality = gain.CardQuality };
        cell.MyCardID = gain.CardID;
        cell.mIcon.ShowPicture(look.Body, isNativeSize: true);
        cell.mQualityImage.Show(HeroLook.FrameOf(look.Quality));
        cell.mQualificationImage.ShowOneOf(mQualifications, look.Grade, isNativeSize: true);
        cell.mStarImage.FitStars(gain.CardStar);
        return cell;
    }
}
