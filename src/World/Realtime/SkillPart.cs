using ClientCore;

namespace World;

/// <summary>One thing that a skill of a unit does, and what is known of it in this battle.</summary>
internal sealed class SkillPart(Skill skill, SkillEffect effect)
{
    /// <summary>Clients know the skills of a hero by their slots, and those that he has gained by none.</summary>
    public int Slot { get; } = skill.SkillType == Skill.Type.T_Normal ? Unit.SlotOf(skill) : Match.AttackSlot;

    /// <summary>Whether it belongs to a skill that is cast, and only to what that one does.</summary>
    public bool IsCast => Slot is not (Match.AttackSlot or Unit.PassiveSlot);

    public Skill Skill => skill;

    public SkillEffect Effect => effect;

    public double ReadyAt { get; set; }

    /// <summary>How many of its moments have come since it acted, with each enemy or with all.</summary>
    public Dictionary<Unit, int> Counts { get; } = [];
}
