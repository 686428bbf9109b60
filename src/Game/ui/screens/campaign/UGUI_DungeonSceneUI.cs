using ClientCore;
using Engine;
using static ClientCore.Dungeon.Type;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>The map of a chapter with its stages, the list of the chapters beside it, and what their stars earn.</summary>
public sealed partial class UGUI_DungeonSceneUI : UGUI_UIBase
{
    private static readonly FeatureGate purgatory = new(ESystemOnOffType.SOFT_PurgatoryDungeonOpenLevel, "Nightmare mode unlocks at Lv.{0}.");

    public SceneObject? mUpPartResaurce;
    public Image mNormalBtn = null!;
    public Image mHeroBtn = null!;
    public Image? mHardBtn;
    public Picture mSelectSprite = null!;
    public Picture mHeroSelectSprite = null!;
    public Picture mPurgatorySelectSprite = null!;
    public SceneObject mHeroLock = null!;
    public SceneObject mHardLock = null!;

    public Dungeon.Type dungeonType { get; private set; } = T_Normal;

    private static ClientDungeonData Data => ClientData.DungeonData;

    /// <summary>The stage of the common mode that opens the hard one; none once it was won.</summary>
    private static SDungeonOpenInfo? HeroKey => SystemsOnOff.Instance.StageBefore(ESystemOnOffDungeonType.SOFDP_HardDungeon);

    public override void InitUI()
    {
        base.InitUI();
        foreach (var way in (ReadOnlySpan<UGUI_DungeonSceneElement[]>)[mSceneElements, mHeroSceneElements, mPurgatorySceneElements])
        {
            for (var i = 1; i < way.Length; i++)
                way[i - 1].LeadTo(way[i]);
        }
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        firstOpenUI = true;
        taught = default;
        if (levelAtArrival == 0)
            levelAtArrival = Global.player?.Level ?? 0;
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        Client?.getDisposableCommodities((int)DisposableShop.Type.T_Dungeon);
        var mode = Global.achieveGuildType switch
        {
            AchieveGuildToDungeon.AGTD_HeroDungeon when TellLocked() => T_Normal,
            AchieveGuildToDungeon.AGTD_HeroDungeon => T_Hero,
            AchieveGuildToDungeon.AGTD_NormalDungeon or AchieveGuildToDungeon.AGTD_NormalDungeonGroup => T_Normal,
            _ => dungeonType,
        };

        // The chapter that was shown in the other mode may be locked in this one.
        if (mode != dungeonType)
            (dungeonType, nCurSelIndex, Global.DungeonScenceUIneedResetPage) = (mode, -1, true);
        Global.achieveGuildType = AchieveGuildToDungeon.AGTD_None;
        if (!mGotoDungeonPageByGroupIDState)
            InitMainPageInfo();
        GuideStepBase.TryComplete("GuideStep3.TryCompleteStep7", "GuideStep6.TryCompleteStep14", "GuideStep8.TryCompleteStep2");
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        Global.achieveDungeonID = -1;
    }

    public override void OnLogout()
    {
        mChatperElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mChapterGrid);
        (mCurNewNormal, mCurNewHard, mCurNewPurgatory, nCurSelIndex) = (-1, -1, -1, -1);
        dungeonType = T_Normal;
        mDungeonGroups = [];
    }

    /// <summary>Asks for what has changed, and shows what is known until it is there.</summary>
    public void InitMainPageInfo()
    {
        var isNewestWanted = Global.DungeonScenceUIneedResetPage;
        if (Data.IsAllDataUpdated() && Data.GetAllDungeonGroups() is not null)
            onAllDungeonDataUpdated();
        Global.DungeonScenceUIneedResetPage = isNewestWanted;
        Data.UpdateAllInfo();
        ShowMode(dungeonType);
    }

    /// <summary>After a battle; the chapter follows from what is open now.</summary>
    public void GotoDungeonPageByGroupID(int ID, bool IsCompelGoto)
    {
        InitMainPageInfo();
        mGotoDungeonPageByGroupIDState = false;
    }

    /// <param name="type">0 for the common mode, 1 for the hard one, 2 for the nightmare.</param>
    public void onClickChangeDungeonType(int type)
    {
        firstOpenUI = true;
        switch (type)
        {
            case 1 when TellLocked():
                GuideStepBase.TryComplete("GuideHeroDungeon.TryCompleteStep6");
                break;
            case 1:
                // The lesson is about the first of them all, which lies in the first chapter.
                var isTaught = GuideStepBase.Runs("GuideHeroDungeon");
                GuideStepBase.TryComplete("GuideHeroDungeon.TryCompleteStep4");
                if (isTaught)
                    onSelectChapter(0, T_Hero);
                else
                    ChangeMode(T_Hero);
                break;
            case 2:
                if (purgatory.LetPass())
                    ChangeMode(T_Purgatory);
                break;
            default:
                ChangeMode(T_Normal);
                break;
        }
    }

    public void onClickExitDungeonScene()
    {
        LeadBack();
        TeachAfterLeaving();
    }

    /// <summary>Tells what opens the hard mode, unless it is open.</summary>
    private static bool TellLocked()
    {
        if (HeroKey is not { } key)
            return false;
        Message.Instance.sendNotice($"Pass {key.Description} in normal mode to unlock hard mode.");
        return true;
    }

    /// <summary>Pressing the mode that is shown leaves the chapter alone.</summary>
    private void ChangeMode(Dungeon.Type type)
    {
        if (type != dungeonType)
            onSelectChapter(NewestOf(type) is >= 0 and var newest ? newest : nCurSelIndex, type);
    }

    private void ShowMode(Dungeon.Type type)
    {
        mNormalBtn.OverridePicture = type is T_Hero or T_Purgatory ? null : mSelectSprite;
        mHeroBtn.OverridePicture = type == T_Hero ? mHeroSelectSprite : null;
        mHardBtn?.OverridePicture = type == T_Purgatory ? mPurgatorySelectSprite : null;
        mHeroLock.SetActive(HeroKey is not null);
        mHardLock.SetActive(!purgatory.IsOpen);
    }
}
