using Engine;

namespace Game;

/// <summary>What units ask and tell a battle over towers.</summary>
public interface IDungeonTowerType
{
    /// <summary>The effects of held rebirth runes, by the ids of the units' scene objects.</summary>
    IDictionary<int, SceneObject> mRuneRebrithEffectDic { get; }

    /// <summary>The effects of other held runes, by the ids of the units' scene objects.</summary>
    IDictionary<int, SceneObject> mRuneEffectDic { get; }

    /// <summary>The places of runes; none on a map without them.</summary>
    SceneObject? mObjRuneParent { get; }

    /// <summary>The runes that lie there.</summary>
    List<SceneObject> GetActiveRunes();

    void onSelfHeroDead(ActorBase hero, ActorBase? killer);

    void onEnemyHeroDead(ActorBase hero, ActorBase? killer);

    void onKillActor(ActorBase? caster, ActorBase target);

    /// <summary>Uses the rune that a hero holds.</summary>
    void UseRune(ActorBase actor);

    void SetRuneEffect(SceneObject obj, ActorBase actor, float endTime);

    /// <summary>A hero has touched a rune.</summary>
    void HandOnRune(RuneTrigger rune, ActorBase hero);

    /// <summary>Tells the battle screen how far both sides have come.</summary>
    void ShowEarnings();
}
