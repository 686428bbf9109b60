/*
 * Sets the window up for the kind of battle being fought, using tables that pair each kind with
 * the objects it hides and an optional extra step. OpenMode picks the entry, from onlineModes on
 * the battle server and from modes otherwise, hides its list and then runs its SetUp. The steps
 * for single kinds share ShowTeam and switch on what their battle needs. A kind without an entry
 * hides nothing and gets no extra step.
 */
using Engine;
using static ClientCore.BattleGame;

namespace Game;

// What each kind of battle shows and leaves out. A template puts an object into the lists of those that do without it.
public partial class UGUI_FightUI
{
    /// <summary>
    /// The tables are static while the lists belong to a window, so the functions are handed the
    /// window instead of capturing one.
    /// </summary>
    private static readonly Dictionary<GameType, Mode> onlineModes = new()
    {
        [GameType.GT_Normal] = new(static ui => ui.mPvPDisableList),
        [GameType.GT_Tower] = new(static ui => ui.mPvPDisableList, static ui => ui.mKillsObject.SetActive(true)),
        [GameType.GT_Solo] = new(static ui => ui.mPvPDisableList, static ui => ui.mKillsObject.SetActive(true)),
        [GameType.GT_Defense] = new(static ui => ui.mPvPDisableList),
        [GameType.GT_DeathMatch] = new(static ui => ui.mPvPDeathMatchDisableList, static ui => ui.mPvPDeathMatchFight.SetActive(true)),
        [GameType.GT_Siege] = new(static ui => ui.mPvPSiegeDisableList, static ui => ui.OpenSiege()),
        [GameType.GT_Boss] = new(static ui => ui.mPvPAttachBossDisableList),
        [GameType.GT_Herocraft] = new(static ui => ui.mPvPHeroescraft_PVP_DisableList, static ui => ui.ShowPvPHeroesCraftTop()),
        [GameType.GT_SingleTower] = new(static ui => ui.mPvPHeroescraft_PVP_DisableList, static ui => ui.mPvPSingleTowerFight.SetActive(true)),
    };

    /// <summary>
    /// Must stand above modes: static fields are initialised in the order they are written, and
    /// modes reads this one while it is built.
    /// </summary>
    private static readonly Mode arena = new(static ui => ui.mArenaDisableList, static ui => ui.OpenArena()) { IsWatched = true };

    /// <summary>
    /// The entries derived from arena replace only SetUp, so they keep its hidden list and stay
    /// watched battles.
    /// </summary>
    private static readonly Dictionary<MapType, Mode> modes = new()
    {
        [MapType.MT_Dungeon] = new(static ui => ui.HiddenOnStages, static ui => ui.OpenStage()),
        [MapType.MT_Arena] = arena,
        [MapType.MT_HolloksExpulsion] = arena,
        [MapType.MT_GuildBattle] = arena,
        [MapType.MT_HeroesCraft_PVAI] = arena with { SetUp = static ui => ui.OpenCraft() },
        [MapType.MT_SummitArena] = arena with { SetUp = static ui => ui.OpenSummit() },
        [MapType.MT_Guide] = new(static ui => ui.mGuideDisableList, static ui => ui.OpenFirstBattle()),
        [MapType.MT_MinePillage] = new(static ui => ui.mPillageDisableList, static ui => ui.OpenPillage()),
    };

    /// <summary>
    /// These lists start empty, so a template that leaves one out simply hides nothing for it.
    /// </summary>
    private SceneObject[] mOneTowerMapDisableList = [];
    private SceneObject[] mTwoTowerMapDisableList = [];
    private SceneObject[] mCommonFightDisableList = [];
    private SceneObject[] mArenaDisableList = [];
    private SceneObject[] mHeroesCrafDisableList = [];
    private SceneObject[] mPvPSiegeDisableList = [];
    private SceneObject[] mPvPDeathMatchDisableList = [];
    private SceneObject[] mPvPDisableList = [];
    private SceneObject[] mPvPAttachBossDisableList = [];
    private SceneObject[] mPvPHeroescraft_PVP_DisableList = [];
    private SceneObject[] mGuideDisableList = [];
    private SceneObject[] mPillageDisableList = [];

    /// <summary>
    /// Looked up when the mode opens, not when the table is built, because the answer depends on
    /// the lanes of the current battle.
    /// </summary>
    private SceneObject[] HiddenOnStages => Lanes switch
    {
        1 => mOneTowerMapDisableList,
        2 => mTwoTowerMapDisableList,
        _ => mCommonFightDisableList,
    };

    /// <summary>
    /// Joins the lists without removing duplicates, so an object in several lists turns up several
    /// times. A new list has to be added here too.
    /// </summary>
    private IEnumerable<SceneObject> HiddenSomewhere =>
    [
        .. mOneTowerMapDisableList, .. mTwoTowerMapDisableList, .. mCommonFightDisableList, .. mArenaDisableList, .. mHeroesCrafDisableList,
        .. mPvPSiegeDisableList, .. mPvPDeathMatchDisableList, .. mPvPDisableList, .. mPvPAttachBossDisableList,
        .. mPvPHeroescraft_PVP_DisableList, .. mGuideDisableList, .. mPillageDisableList,
    ];

    /// <param name="Hidden">What this kind of battle does without.</param>
    /// <param name="SetUp">What else is peculiar to it.</param>
    private sealed record Mode(Func<UGUI_FightUI, SceneObject[]> Hidden, Action<UGUI_FightUI>? SetUp = null)
    {
        /// <summary>Every hero fights by itself, and the player only watches.</summary>
        public bool IsWatched { get; init; }
    }

    private void OpenMode()
    {
        mAutoFightBtn.SetActive(!Global.isPvPBattle);
        Mode? mode;
        if (Global.isPvPBattle)
        {
            mode = OnlineGame is { } game ? onlineModes.GetValueOrDefault(game) : null;
            // Runs even if the game is unknown, and before the hiding below, so the mode's list
            // has the last word on what this switches on.
            OpenOnline();
        }
        else
        {
            mode = modes.GetValueOrDefault(fightMapType);
        }

        HideAll(mode?.Hidden(this) ?? []);
        // Comes after the hiding, so that a step such as showing mKillsObject isn't undone by the
        // list.
        mode?.SetUp?.Invoke(this);
    }

    private void OpenOnline()
    {
        hideInfoBtn();
        setKillNum(true, 0);
        setKillNum(false, 0);
        ShowTeam();
        updateSkillBtns();
        SetChargeSliderActive(false, 0);
    }

    private void OpenStage()
    {
        ShowTeam();
        // RT_None leaves the hero's own rune type alone. The type is set before the hero is handed
        // to ShowRuneOf below.
        if (Global.mCurentRuneType != RuneType.RT_None && mMainActor is not null)
            mMainActor.mHaveRuneType = Global.mCurentRuneType;
        if (IsTowerMap)
        {
            OpenMap();
            mRuneObj.SetActive(true);
            Fight?.Towers?.ShowEarnings();
            MobaLevelShowGuide();
        }
        else if (mMainActor is not null)
        {
            ShowRuneOf(mMainActor);
        }

        updateSkillBtns();
        // With automatic fighting on, this passes true only while AutoFightKeptBy is null, and
        // false otherwise. With it off, nothing is called.
        if (Global.isAutoFight)
            SetAutoFight(AutoFightKeptBy is null);

        displayConditions();
    }

    private void OpenArena()
    {
        ShowPanel(false);
        ShowTeam();
    }

    private void OpenPillage()
    {
        ShowPanel(false);
        ShowTeam();
        updateSkillBtns();
    }

    /// <summary>The tutorial brings in one button after the other.</summary>
    private void OpenFirstBattle()
    {
        SetChargeSliderActive(false, 0);
        // This setting is global, not the window's. While it is off, a monster guide doesn't close
        // by itself, as CloseMonsterGuideOnceRead waits for it.
        Global.isAutoFight = false;
        HideSkillBtns();
        mZeroSkipBtn.SetActive(true);
    }

    /// <summary>
    /// ShowComing also calls this, for a hero whose name isn't in mDict yet.
    /// </summary>
    public void ShowTeam()
    {
        ReloadActorDict();
        updateHeadIcon();
    }
}
