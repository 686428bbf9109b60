/*
 * Fills the detail window from the handbook when the player doesn't own the hero. InitHandBook
 * draws everything from mHandBookInfo without asking for a card, and TurnCollection picks a
 * neighbour in the handbook list and draws again.
 */
namespace Game;

// A hero whom the player doesn't have.
public partial class UGUI_HeroDetailInfoUI
{
    /// <summary>Their skills, in place of those that can be taught.</summary>
    public UGUI_HandBookDetailInfo handBook = null!;

    public static bool mIsHandBookWindow => !mIsHaveCard;

    private void InitHandBook()
    {
        ShowTabs(0);
        ShowWays(null);
        // Tabs and ways are reset even if no hero is known, so they don't stay as they were for a
        // card.
        if (mHandBookInfo is not { } hero)
            return;
        var row = hero.tmpTemplate;
        cardName.Text = row.Name;
        mHalo.Color = HeroLook.Of(row).Tint;
        cardLevel.Text = "";
        SetMarks(row.SubType, row.CampType);
        handBook.LoadHandBookSkillData();
        handBook.SetUI();
        heroFragmentSource.ShowCollection(hero);
        heroAttributes.SetCardAttributesHandBook(hero);
        show3D();
        mSwitchBtn.SetActive(row.Qualifications >= SpecialAptitude);
        heroModleInUI.LoadHeroModle(row.ID, false);
        SetStar(row.Star);
        SetQualification(row.Qualifications);
    }

    private void TurnCollection(int step)
    {
        var heroes = UGUI_HandBook.mAllHeroList;
        if (heroes.Count == 0)
            return;
        // Wraps at both ends: with 10 heroes, a step of -1 from 0 leads to 9.
        mHandBookInfo = heroes[(UGUI_HandBook.mCurHeroIndex + step + heroes.Count) % heroes.Count];
        InitHandBook();
        // An open source page is handed an empty list, as its entries were for the hero before.
        if (IsShown(mSourcePage))
            ShowSources([]);
    }
}
