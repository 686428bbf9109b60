using ClientCore;
using Engine;

namespace Game;

// The heroes that took part, whose experience grows with each run.
public partial class UGUI_DungeonRaidsResultUI
{
    private const float SpecialAptitude = 15;
    private const float NearlyFull = 0.98f;
    private const float SinglePass = 0.2f;
    private const float WholeLevel = 0.1f;
    private const int StarWidth = 29;
    private const int StarHeight = 28;

    public GridLayout mMemberGrid = null!;
    public SceneObject mMemberTemplate = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualifications = null!;

    private bool IsGrowing => Members.Any(static m => m.mExpProgress.IsPlayingAnimation);

    private IEnumerable<UGUI_MemberExpUpTipsGrid> Members => mMemberGrid.Object.GetInChildren<UGUI_MemberExpUpTipsGrid>();

    private static void Grow(UGUI_MemberExpUpTipsGrid cell, Card.ExperienceInfo gain)
    {
        if (cell.mExpProgress.IsPlayingAnimation)
            Log.Error("UIExpBar.IsPlayingAnimation");
        else
            cell.mExpProgress.PlayAnimation(gain.BeginExpPercent, gain.EndExpPercent, gain.LevelUpNum, SinglePass, WholeLevel);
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
            if ((isFirst ? AddHero(gain, i) : Members.FirstOrDefault(m => m.MyCardID == gain.CardID)) is { } cell)
                Grow(cell, gain);
        }
    }

    private UGUI_MemberExpUpTipsGrid AddHero(Card.ExperienceInfo gain, int place)
    {
        var cell = UIManager.Instance.AddChildElementByTemplete(mMemberTemplate, $"{place}").Get<UGUI_MemberExpUpTipsGrid>()!;
        var row = CardTemplateSet.Instance.getCardTemplate(gain.CardID);
        var card = ClientData.CardsData.GetCardByID(gain.CardID);
        var aptitude = card?.Qualifications ?? row.Qualifications;
        if (cell.mIcon is { } portrait)
        {
            portrait.OverridePicture = Global.loadHalfBodySprite((aptitude > SpecialAptitude ? "vip" : "") + row.HeadUrl);
            portrait.SetNativeSize();
        }

        cell.mStarImage?.Rect.Size = new(StarWidth * gain.CardStar, StarHeight);
        cell.MyCardID = gain.CardID;
        cell.mQualityImage.Show(
            $"{Global.QualityBorderResourceDirectoryPrefix}/Common_{Card.GetRoundHeroQualityBorderNamePrefix(card?.Quality ?? gain.CardQuality)}");
        if (cell.mQualificationImage is { } mark)
        {
            mark.OverridePicture = mQualifications.ElementAtOrDefault(Card.GetCardAptitudeInt(aptitude));
            mark.SetNativeSize();
        }

        return cell;
    }
}
