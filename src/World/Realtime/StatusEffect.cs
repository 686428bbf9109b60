namespace World;

/// <summary>Something that lasts on a unit for a while, good or bad.</summary>
/// <param name="By">Whose skill it was.</param>
/// <param name="Slot">Which one.</param>
/// <param name="Change">The share that it adds or takes.</param>
/// <param name="Cause">What the skill does, which may do several things of a kind.</param>
internal sealed record StatusEffect(StateKind Kind, Unit By, int Slot, float Change, double Until, SkillEffect? Cause = null)
{
    public float Change { get; set; } = Change;

    public double Until { get; set; } = Until;

    /// <summary>How many blows or skills it still serves before it ends; 0 where only time ends it.</summary>
    public int Uses { get; set; }

    /// <summary>Until when clients take it to last; they hear anew of what is given again and again.</summary>
    public double ToldUntil { get; set; }

    public bool IsSameAs(StatusEffect other) => Kind == other.Kind && By == other.By && Slot == other.Slot && Cause == other.Cause;
}
