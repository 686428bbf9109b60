using Engine;

namespace Game;

// What more than one area of the window works with.
public partial class UGUI_FightUI
{
    /// <summary>The hero that the player steers.</summary>
    public ActorBase? mMainActor { get; private set; }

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

    /// <summary>A finger is on the joystick.</summary>
    public bool mbPress { get; private set; }

    /// <summary>What shows while the battle is fought; a result hides it.</summary>
    private List<SceneObject> mFightCommonObjs = null!;

    IReadOnlyList<SceneObject> IFightUI.mFightCommonObjs => mFightCommonObjs;

    MapType IFightUI.fightMapType => fightMapType;
}
