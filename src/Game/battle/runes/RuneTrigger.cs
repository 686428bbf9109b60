using Engine;

namespace Game;

/// <summary>A rune on the ground, which a hero takes by touching it. The effect "Rune" has one of each kind, of which one is shown.</summary>
public sealed class RuneTrigger : Component
{
    public RuneType mRuneType = RuneType.RT_Recover;

    /// <summary>What is seen on the heroes whom it helps.</summary>
    public SceneObject? mRuneEffect;

    /// <summary>What it does outside battles over lanes, where time decides.</summary>
    public Global.DungeonRuneData Data { get; private set; }

    /// <summary>The place where it lies.</summary>
    public SceneObject? Place => Object.Parent?.Parent;

    /// <summary>Lets runes of all kinds lie below a place, none of them to be seen yet.</summary>
    public static SceneObject? Put(SceneObject place)
    {
        var runes = GameManager.Instance.getEffect("Rune")?.Clone(place);
        if (runes is not null)
            Show(runes, RuneType.RT_None);
        return runes;
    }

    /// <summary>Shows the rune of one kind and hides the others.</summary>
    public static void Show(SceneObject runes, RuneType kind, Global.DungeonRuneData data = default)
    {
        runes.SetActive(true);
        foreach (var rune in runes.GetInChildren<RuneTrigger>(withInactive: true).ToArray())
        {
            rune.Data = data;
            rune.Object.SetActive(rune.mRuneType == kind);
        }
    }

    protected override void OnContactEnter(SceneObject other)
    {
        if (Global.isPvPBattle || other.Get<ActorBase>() is not { IsHero: true, mIsAlive: true } hero)
            return;
        if (Battle.Current?.Towers is { } towers)
            towers.HandOnRune(this, hero);
        else if (hero is { IsPlayerSide: true, mIsVision: false })
            DungeonManager.Instance.HandOnRune(this, hero);
        else
            return;
        Object.SetActive(false);
    }
}
