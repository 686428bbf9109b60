using ClientCore;

namespace Game;

internal static class SkillUpgrades
{
    extension(Skill skill)
    {
        /// <summary>Does more than at first. The table says so by a chance above 0.</summary>
        public bool IsUpgraded => skill.Percent > 0;
    }
}
