using ClientCore;

namespace World;

/// <summary>What skills that act by themselves do on the battle server, and what others do besides their <see cref="CastEffects"/>. How strong, how long and how often, their rows say.</summary>
public sealed class PassiveRules
{
    /// <summary>What jewels, gear, fame and spirits bring acts alike for everybody.</summary>
    public Dictionary<Skill.Type, List<PassiveEffect>> Kinds = [];

    /// <summary>By the skill of a hero without its level.</summary>
    public Dictionary<int, List<PassiveEffect>> Heroes = [];

    /// <summary>What a unit does by itself, with the skill that it comes from.</summary>
    internal List<(Skill Skill, PassiveEffect Effect)> Of(BattleGame.ActorInfo unit) =>
    [
        .. unit.Skills.Concat(unit.ExtraSkills).SelectMany(
            skill => Heroes.GetValueOrDefault(skill.ID / 100) ?? Kinds.GetValueOrDefault(skill.SkillType) ?? [],
            static (skill, effect) => (skill, effect)).Where(static own => !own.effect.IsGrown || own.skill.Percent > 0)
    ];
}
