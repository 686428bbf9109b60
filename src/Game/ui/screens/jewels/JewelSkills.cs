using ClientCore;

namespace Game;

/// <summary>What a hero's jewels make together.</summary>
public static class JewelSkills
{
    /// <summary>Skills of one family are the same skill, stronger or weaker.</summary>
    public static int FamilyOf(int skill) => skill / 1000;

    /// <summary>Whether the skill of a group acts. Of one family only the strongest does, of equal ones that of the last group.</summary>
    public static bool Acts(JewelSystem.SlotGroup group, IEnumerable<JewelSystem.SlotGroup> all) =>
        all.Where(other => other.SkillID != -1 && FamilyOf(other.SkillID) == FamilyOf(group.SkillID)).MaxBy(static other => (TierOf(other.SkillID), other.Type)) == group;

    /// <summary>Whether a group of jewels makes this skill, as strong as it may be.</summary>
    public static bool Carries(JewelSystem.SlotGroup group, JewelSystem.SkillInfo skill) =>
        group.SkillID != -1 && skill.Skills.Count > 0 && FamilyOf(skill.Skills.GetAt(0).Value) == FamilyOf(group.SkillID);

    /// <summary>The best jewel for each kind, of those that the group holds and those of the bag; none where one is missing.</summary>
    public static List<Item?> BestFor(JewelSystem.SkillInfo skill, JewelSystem.SlotGroup group, IEnumerable<Item> bag)
    {
        var free = group.Jewels.Select(static slot => slot.item).OfType<Item>().Concat(bag).ToList();
        return [.. skill.Jewels.Select(Take)];

        Item? Take(int kind)
        {
            var best = free.Where(jewel => jewel.RefiningLevel == kind).MaxBy(static jewel => (jewel.Quality, jewel.EnchantLevel));
            free.Remove(best!);
            return best;
        }
    }

    /// <summary>The skill that these jewels make; the worst of them says how strong it is.</summary>
    public static int SkillFor(JewelSystem.SkillInfo skill, IEnumerable<Item?> jewels)
    {
        var worst = jewels.OfType<Item>().Select(static jewel => jewel.Quality).DefaultIfEmpty(1).Min();
        return skill.Skills.TryGetValue(worst, out var id) ? id : skill.Skills.Values.FirstOrDefault();
    }

    private static int TierOf(int skill) => skill % 1000 / 100;
}
