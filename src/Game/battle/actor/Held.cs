namespace Game;

/// <summary>What a unit is held to, for as long as anybody holds it; see <see cref="ActorBase.Hold"/>.</summary>
[Flags]
public enum Held
{
    None = 0,

    /// <summary>It takes no step.</summary>
    Still = 1,

    /// <summary>It neither attacks nor casts.</summary>
    Peaceful = 2,

    /// <summary>Others can't choose it as a target.</summary>
    OutOfReach = 4,

    /// <summary>Common attacks do nothing to it.</summary>
    PhysicalImmune = 8,

    /// <summary>Neither skills nor debuffs do anything to it.</summary>
    SkillImmune = 16,

    /// <summary>It refuses debuffs.</summary>
    StateImmune = 32,

    /// <summary>Nothing harms it.</summary>
    AllImmune = 64,

    /// <summary>It can do nothing.</summary>
    Helpless = Still | Peaceful,
}
