namespace World;

/// <summary>Where a skill carries whoever casts it, as his kit does where no battle server decides.</summary>
public sealed class SkillWay
{
    /// <summary>How far ahead. Below 0 he goes back, once he has struck.</summary>
    public float Ahead;

    /// <summary>He ends before the enemy whom he casts it at, if that one is nearer.</summary>
    public bool IsAtEnemy;

    /// <summary>Only while this one of a hero of two fights, 1 or 2.</summary>
    public int Partner;
}
