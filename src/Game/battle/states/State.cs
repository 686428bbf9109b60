using ClientCore;
using Engine;

namespace Game;

/// <summary>A state that a skill component puts on everyone whom it reaches.</summary>
/// <param name="Damage">Of every tick of a poison.</param>
/// <param name="Effect">How strong it is; what the number means is up to the kind.</param>
/// <param name="HitEffect">Shown on the target for as long as the state lasts.</param>
public sealed record State(
    int CasterInstanceID, StateEffetType Type, int Damage, float Effect, float EffectTime, int SkillID,
    SceneObject? HitEffect, ActorBase? Caster, Skill? Skill);
