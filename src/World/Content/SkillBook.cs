using ClientCore;

namespace World;

/// <summary>What skills do to anybody on the battle server. How strong, how long and how often, their rows in the table say.</summary>
public sealed class SkillBook
{
    /// <summary>What jewels, gear, fame and spirits bring acts alike for everybody.</summary>
    public Dictionary<Skill.Type, List<SkillEffect>> Kinds = [];

    /// <summary>By the skill of a hero without its level.</summary>
    public Dictionary<int, List<SkillEffect>> Heroes = [];

    /// <summary>How skills strike, by the same number.</summary>
    public Dictionary<int, StrikeKind> Strikes = [];

    /// <summary>Where they carry whoever casts them, by the same number.</summary>
    public Dictionary<int, SkillWay> Ways = [];

    /// <summary>What the skills of a unit do.</summary>
    internal List<(Skill Skill, SkillEffect Effect)> Of(BattleGame.ActorInfo unit) =>
    [
        .. unit.Skills.Concat(unit.ExtraSkills).SelectMany(
            skill => Heroes.GetValueOrDefault(skill.ID / 100) ?? Kinds.GetValueOrDefault(skill.SkillType) ?? [],
            static (skill, effect) => (skill, effect)).Where(static own => !own.effect.IsGrown || own.skill.Percent > 0)
    ];
}
