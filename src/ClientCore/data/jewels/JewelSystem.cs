namespace ClientCore;

/// <summary>The jewels that heroes wear.</summary>
public static partial class JewelSystem
{
    /// <summary>The order by number of jewels, then by id, the highest first.</summary>
    public static int SortJewelSkill(SkillInfo a, SkillInfo b) =>
        (b.Jewels.Count, b.ID).CompareTo((a.Jewels.Count, a.ID));
}
