using ClientCore;

namespace World;

/// <summary>Something that a unit does by itself, and what is known of it in this battle.</summary>
internal sealed class Passive(Skill skill, PassiveEffect effect)
{
    /// <summary>Clients know the passive skill of a hero by its slot, and those that he has gained by none.</summary>
    public int Slot { get; } = Unit.SlotOf(skill) == Unit.PassiveSlot ? Unit.PassiveSlot : Match.AttackSlot;

    public Skill Skill => skill;

    public PassiveEffect Effect => effect;

    public double ReadyAt { get; set; }

    /// <summary>How many of its moments have come since it acted, with each enemy or with all.</summary>
    public Dictionary<Unit, int> Counts { get; } = [];
}
