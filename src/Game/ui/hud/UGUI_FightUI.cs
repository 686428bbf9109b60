using Engine;

namespace Game;

/// <summary>
/// The screen of every kind of battle. It stays from one battle to the next and is only hidden, so each opening sets it
/// up anew.
/// </summary>
public partial class UGUI_FightUI : UGUI_UIBase, IFightUI
{
    private static Battle? Fight => Battle.Current;

    private static bool IsEndlessTower => Fight?.EndlessTower is not null;

    private static bool IsGuildDungeon => Fight?.GuildDungeon is not null;

    private static ClientCore.Dungeon? CurDungeon => Fight?.Dungeon?.CurDungeon;

    /// <summary>The way of the battle is told by its towers.</summary>
    private static bool IsTowerMap => Lanes > 0;

    private static int Lanes => Fight?.Dungeon?.Rules?.Lanes ?? 0;

    internal static Errand Errand => Fight?.Errand ?? DungeonManager.Instance.Errand;

    public override void InitUI()
    {
        base.InitUI();
        DeleteSkillButtonAudio();
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        ShowAll(mFightCommonObjs);
        ShowAll(HiddenSomewhere);
        RestNotices();
        RestLabels();
        RestResults();
        RestRunes();
        RestMap();
        RestOnline();
        RestSummit();
        HideAll([mZeroSkipBtn, mGuideEffect]);
        OpenConditions();
        RestControls();
        OpenMode();
        ShowFloor();
        ShowAutoFight();
    }

    public override void CloseWindow()
    {
        ReleaseControls();
        mArenaReadyCount.SetActive(false);
        actorKillBannerInfo.Clear();
        if (mWinPage.IsUnfolding)
            mWinPage.EndUnfolding();
        base.CloseWindow();
    }

    public override void OnReconnected() => Errand.OnReconnected();

    /// <summary>The buttons to fight with make no sound of their own.</summary>
    public void DeleteSkillButtonAudio()
    {
        foreach (var button in bottomRight?.GetInChildren<Button>(withInactive: true) ?? [])
            button.Clicked -= PlayerAudioOnClickButton;
    }

    /// <summary>Works once in a second for as long as the window is seen.</summary>
    public IEnumerator<Wait?> ProcessBySecond()
    {
        while (true)
        {
            if (Errand.HasConditions && !Global.isPvPBattle)
                displayConditions();
            UseRuneAlone();
            yield return Wait.Seconds(1);
        }
    }

    protected override void OnCreate() => GameManager.Instance.mFightUI = this;

    protected override void OnEnable() => Run(ProcessBySecond());

    protected override void OnDisable() => StopRoutine(nameof(ProcessBySecond));

    protected override void OnFrame()
    {
        CheckHideContidionInfo();
        ShowNextHero();
    }

    protected override void OnDestroy()
    {
        if (GameManager.Instance.mFightUI == this)
            GameManager.Instance.mFightUI = null;
    }

    internal static void ShowAll(IEnumerable<SceneObject?> objects)
    {
        foreach (var obj in objects)
            obj?.SetActive(true);
    }

    internal static void HideAll(IEnumerable<SceneObject?> objects)
    {
        foreach (var obj in objects)
            obj?.SetActive(false);
    }
}
