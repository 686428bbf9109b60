using ClientCore;
using Engine;
using static ClientCore.ActivityDungeon.Type;
using static ClientCore.Card.SubType;
using static Game.DungeonArrayType;

namespace Game;

/// <summary>The team of one kind of battle above, the player's heroes below.</summary>
public sealed partial class UGUI_DungeonArray_MainPage : FadingPage
{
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

    private int mTeamCheckMemebersIndex;

    /// <summary>The places of the team; the first one leads.</summary>
    public UGUI_DungeonArray_HeroTipsGrid[] mTeamCheckMemebers => mTeamCheckMemebersIndex switch
    {
        1 => mCheckTeamTypeModel01,
        5 => mCheckTeamTypeModel05,
        6 => mCheckTeamTypeModel06,
        _ => mCheckTeamTypeModel00,
    };

    private static DungeonArrayType Mode => UGUI_DungeonArrayUI.dungeonArrayType;

    public void InitMainPage()
    {
        Run(HandleCrossFadeColor());
        canGoToPvP = true;
        (isTeamRestored, isDefenceKnown, mainTeam) = (false, false, null);
        InitTeamType();
        mCurrentCardType = -1;
        mcurrentShowCardType = 0;
        mMineCards = null;
        mAllCards = [];
        mCardItemObj.SetActive(false);
        mTipsToggle[0].SetSilently(true);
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
        if (Mode == DAT_MineExploit)
        {
            Client?.getMineCards();
            CalculateBattlePoint();
            return;
        }

        RestoreTeam();
        UpdateMemberList(mcurrentShowCardType);
    }

    [Hears]
    public void onGetMineCards(List<Card> cards)
    {
        mMineCards = cards;
        mCurrentCardType = -1;
        UpdateMemberList(mcurrentShowCardType);
    }

    public void OnSelectTips(Toggle theScript)
    {
        if (!theScript.IsOn)
            return;
        UIManager.Instance.PlayerAudioOnClickButton();
        mcurrentShowCardType = Math.Max(0, Array.IndexOf(filters, theScript.Object.Name));
        UpdateMemberList(mcurrentShowCardType);
    }

    /// <summary>True for a hero whom the dungeon doesn't admit.</summary>
    public bool Filter(UGUI_DungeonArray_HeroTipsGrid script) => UGUI_DungeonArrayUI.sActivityDungeonType switch
    {
        T_StrengthOnly => script.MyCard?.CardSubType != ST_Defense,
        T_AgilityOnly => script.MyCard?.CardSubType != ST_Support,
        T_IntellectOnly => script.MyCard?.CardSubType != ST_Attack,
        _ => false,
    };

    private void InitTeamType()
    {
        mMineExtraCapacityShowObj.SetActive(Mode == DAT_MineExploit);
        mMineExtraCapacityNextBattlePointLabel.Show("");
        (mTeamCheckMemebersIndex, var places, var button, var isBig, var front, var mid) = Mode switch
        {
            DAT_PvPBattle => (1, 1, "", true, "", ""),
            DAT_PvPBattleDeathMatch => (5, 5, "", false, "", "Choose your hero"),
            DAT_ArenaDefence => (6, 6, "Save", false, "", ""),
            DAT_ArenaAttack or DAT_FriendFight => (2, 3, "", true, "", ""),
            DAT_MineExploit => (4, 3, "Hunt", true, "Hunt", ""),
            DAt_MineRobDefense => (2, 3, "Save", true, "", ""),
            DAT_HeroCraft_PVAI => (6, 6, "", false, "", ""),
            _ => (0, 3, "", true, "", "Auto"),
        };
        setTeamTypeMode(places);
        setFightBtn(button.Length == 0, button);
        setFightFormatText(isBig, front, mid, "");
    }

    private void setTeamTypeMode(int nNum)
    {
        foreach (var place in (ReadOnlySpan<UGUI_DungeonArray_HeroTipsGrid>)
                 [.. mCheckTeamTypeModel00, .. mCheckTeamTypeModel01, .. mCheckTeamTypeModel05, .. mCheckTeamTypeModel06])
            place.SetActive(false);
        foreach (var place in nNum switch { 1 => mCheckTeamTypeModel01, 5 => mCheckTeamTypeModel05, 6 => mCheckTeamTypeModel06, _ => mCheckTeamTypeModel00 })
            place.SetActive(true);
    }

    private void setFightBtn(bool bImage, string szText)
    {
        mFightImgBtn.SetActive(bImage);
        mFightTextBtn.SetActive(!bImage);
        mFightTextBtnText.Text = szText;
    }

    private void setFightFormatText(bool bBigText, string szFront, string szMid, string szBack)
    {
        (mTextFront.Text, mTextMid.Text, mTextBack.Text) = bBigText ? (szFront, szMid, szBack) : ("", "", "");
        (mSmallTextFront.Text, mSmallTextMid.Text) = bBigText ? ("", "") : (szFront, szMid);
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
