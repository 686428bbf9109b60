using Engine;

namespace Game;

// What more than one area of the window works with.
public partial class UGUI_FightUI
{
    internal const int MaxMember = 3;

    private PlacedActor steered;

    /// <summary>The hero that the player steers; it stays after its death until its figure is gone.</summary>
    public ActorBase? mMainActor { get => steered.Actor; private set => steered = new PlacedActor(value); }

    public string szCurMainActorName { get; private set; } = "";

    /// <summary>The heroes with a head, by the names of their objects.</summary>
    public OrderedDictionary<string, ActorHeadInfo> mDict { get; } = [];

    /// <summary>The player's heroes in the order of their heads.</summary>
    public List<ActorBase> mActorList { get; private set; } = [];

    /// <summary>The buttons of the steered hero's skills, by key.</summary>
    public Dictionary<int, UGUI_FightUISkillElement> mSkillDict { get; } = [];

    /// <summary>The button that the tutorial waits for; empty when all may be pressed.</summary>
    public string FightUIGuideStr { get; private set; } = "";

    /// <summary>False while the finger rests on the zone that calls a cast off.</summary>
    public bool canCast { get; set; } = true;

    /// <summary>The joystick steers, or the keys in its place.</summary>
    public bool mbPress { get; private set; }

    public SceneObject? bottomRight;

    /// <summary>What shows while the battle is fought; a result hides it.</summary>
    private List<SceneObject> mFightCommonObjs = null!;

    IReadOnlyList<SceneObject> IFightUI.mFightCommonObjs => mFightCommonObjs;

    /// <summary>The player's hero, as long as it can do anything.</summary>
    internal ActorBase? Hero => mMainActor is { mIsAlive: true } hero ? hero : null;

    /// <summary>Every opening: controls, heads, buffs and bars as they are before a battle, nothing locked or lit.</summary>
    private void RestControls()
    {
        mDict.Clear();
        mMainActor = null;
        szCurMainActorName = "";
        FightUIGuideStr = "";
        HideOrShowPlayerController(true);
        RestJoystick();
        RestSkills();
        RestBars();
        setRelifeText(-1);
        mManualState = false;
    }

    /// <summary>Every closing: lets go of what is pressed and forgets the boss that was shown.</summary>
    private void ReleaseControls()
    {
        foreach (var button in ActionButtons)
            button.Cancel();
        HideSkillEffect();
        onHideSkillDesc();
        LetGoOfJoystick();
        Global.AutoRun = Global.AutoCommonAttack = false;
        mCurrentShowBossLifeActorBass = null;
    }
}
