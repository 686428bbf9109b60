/*
 * Sets up the page for the current errand and fills it as the server's answers arrive.
 * InitMainPage resets everything and locks the filters; onGetCards then sorts the heroes, restores
 * the team and builds the list. For a mine the list waits for one more answer, onGetMineCards,
 * because the marks depend on who is away. The filter number in mcurrentShowCardType is shared by
 * the toggles, the list and the errand's role.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The team of one kind of battle above, the player's heroes below.</summary>
public sealed partial class UGUI_DungeonArray_MainPage : FadingPage
{
    /// <summary>
    /// The position of a name is its filter number: 0 for all, then the value of CardSubType plus
    /// 1. mTipsToggle is indexed by the same number, so both must keep this order.
    /// </summary>
    private static readonly string[] filters =
        ["AllOwnedHeroButton-Toggle", "DefenseTypeHeroButton-Toggle", "ForceProductionTypeHeroButton-Toggle", "AssistTypeHeroButton-Toggle"];

    public Toggle[] mTipsToggle = null!;
    public UGUI_DungeonArray_HeroTipsGrid[] mCheckTeamTypeModel00 = null!;
    public UGUI_DungeonArray_HeroTipsGrid[] mCheckTeamTypeModel01 = null!;
    public UGUI_DungeonArray_HeroTipsGrid[] mCheckTeamTypeModel05 = null!;
    public UGUI_DungeonArray_HeroTipsGrid[] mCheckTeamTypeModel06 = null!;
    public Button mFightImgBtn = null!;
    public Button mFightTextBtn = null!;
    public Label mFightTextBtnText = null!;
    public Label mTextFront = null!;
    public Label mTextMid = null!;
    public Label mTextBack = null!;
    public Label mSmallTextFront = null!;
    public Label mSmallTextMid = null!;

    /// <summary>Said where others go in the place of the main team.</summary>
    public SceneObject mSupportHint = null!;

    /// <summary>The places of the team; the first one leads.</summary>
    public UGUI_DungeonArray_HeroTipsGrid[] mTeamCheckMemebers => Errand.TeamPage.Places switch
    {
        1 => mCheckTeamTypeModel01,
        5 => mCheckTeamTypeModel05,
        6 => mCheckTeamTypeModel06,
        _ => mCheckTeamTypeModel00,
    };

    /// <summary>
    /// Read anew at each use, so the window's errand must be set before InitMainPage runs.
    /// </summary>
    private static Errand Errand => UGUI_DungeonArrayUI.Errand;

    public void InitMainPage()
    {
        Run(HandleCrossFadeColor());
        (isTeamRestored, keptTeam) = (false, null);
        // Must come before ClearTeamCheckMemebers, which relies on the places chosen for this
        // errand.
        InitTeamType();
        // No filter has this number, so the first ShowHeroes counts as new and spreads the cells
        // over several frames.
        mCurrentCardType = -1;
        // An errand for one role begins with that role's filter: a role of value 0 gives filter 1,
        // no role gives 0.
        mcurrentShowCardType = Errand.Role is { } only ? 1 + (int)only : 0;
        mMineCards = null;
        mAllCards = [];
        mCardItemObj.SetActive(false);
        mTipsToggle[mcurrentShowCardType].SetSilently(true);
        // ShowHeroes unlocks the filters again; until then there is no list to filter.
        SetTipsToggleInteractable(false);
        UIManager.Instance.ClearNoActiveChildElment(mOwnCardGroup);
        ClearTeamCheckMemebers();
        mLabelBattlePoint.Text = "0";
    }

    /// <summary>The heroes come whenever anybody asked for them.</summary>
    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    public void onGetCards(List<Card> mycards)
    {
        mAllCards = [.. mycards.Order(Comparer<Card>.Create(Card.SortCard))];
        // Heroes already placed are exchanged for their present state, since this answer may come
        // long after the team was chosen and their battle points may differ.
        foreach (var place in mTeamCheckMemebers.Where(static place => place.GetAttachState()))
            place.Attach(Owned.Now(place.MyCard), true);
        CalculateBattlePoint();
        if (Errand.TeamPage.IsForMine)
        {
            // The list is built in onGetMineCards instead. Built now, it would mark all heroes as
            // mining.
            Client?.getMineCards();
            return;
        }

        // The team comes first, so that Mark finds it when ShowHeroes makes the cells.
        RestoreTeam();
        ShowHeroes(mcurrentShowCardType);
    }

    [Hears]
    public void onGetMineCards(List<Card> cards)
    {
        mMineCards = cards;
        ShowHeroes(mcurrentShowCardType);
    }

    public void OnSelectTips(Toggle theScript)
    {
        if (!theScript.IsOn)
            return;
        UIManager.Instance.PlayerAudioOnClickButton();
        // A toggle with an unknown name gives -1, which becomes 0 and shows all heroes.
        mcurrentShowCardType = Math.Max(0, Array.IndexOf(filters, theScript.Object.Name));
        UpdateMemberList(mcurrentShowCardType);
    }

    private void InitTeamType()
    {
        var page = Errand.TeamPage;
        mMineExtraCapacityShowObj.SetActive(page.IsForMine);
        mMineExtraCapacityNextBattlePointLabel.Show("");
        // The hint needs a role and somebody in the main team beyond the errand's places: with 3
        // places, a hero at index 3 or later. Before the main team is known it stays hidden.
        mSupportHint.SetActive(Errand.Role is not null && UGUI_FormationMainUI.mInfos?.Skip(Errand.Places).Any(static place => place.CardIndex != -1) == true);
        // All four layouts are hidden first, because the one in use is among them and is switched
        // on again just below.
        foreach (var place in (ReadOnlySpan<UGUI_DungeonArray_HeroTipsGrid>)
                 [.. mCheckTeamTypeModel00, .. mCheckTeamTypeModel01, .. mCheckTeamTypeModel05, .. mCheckTeamTypeModel06])
            place.SetActive(false);
        foreach (var place in mTeamCheckMemebers)
            place.SetActive(true);
        // Without a caption the picture button is shown, otherwise the one with text.
        mFightImgBtn.SetActive(page.Button.Length == 0);
        mFightTextBtn.SetActive(page.Button.Length > 0);
        mFightTextBtnText.Text = page.Button;

        // Five places and more leave less room for words.
        var isBig = page.Places <= 3;
        (mTextFront.Text, mTextMid.Text) = isBig ? (page.Front, page.Middle) : ("", "");
        (mSmallTextFront.Text, mSmallTextMid.Text) = isBig ? ("", "") : (page.Front, page.Middle);
    }

    private void SetTipsToggleInteractable(bool bInteractable)
    {
        foreach (var toggle in mTipsToggle)
            toggle.IsInteractable = bInteractable;
    }

    private void ClearTeamCheckMemebers()
    {
        foreach (var place in mTeamCheckMemebers)
            place.ClearCard();
    }
}
