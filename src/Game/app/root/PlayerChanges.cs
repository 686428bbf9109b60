/*
 * Applies single values reported by the server to the player's record through a table from
 * attribute type to setter. Set looks the type up and runs its setter; a type without an entry
 * changes nothing, so a new attribute needs a line in the table before it is kept.
 */
using ClientCore;
using static ClientCore.ModifiedAttributeType;

namespace Game;

/// <summary>Keeps the player's record in step with what the server tells of single values.</summary>
public static class PlayerChanges
{
    /// <summary>
    /// Values are absolute and replace the old ones. Level also moves MaxVitality by the difference
    /// between the two levels' base values, which preserves whatever the player has beyond the
    /// base: if the base rises from 60 to 62, a maximum of 70 becomes 72. The right side of that
    /// tuple is evaluated before either assignment, so p.Level there is still the old level;
    /// splitting it up with Level set first would make the difference zero.
    /// </summary>
    private static readonly Dictionary<ModifiedAttributeType, Action<Player, int>> setters = new()
    {
        [MAT_Gold] = static (p, v) => p.Gold = v,
        [MAT_Gems] = static (p, v) => p.Gems = v,
        [MAT_GemsPurchased] = static (p, v) => p.GemsPurchased = v,
        [MAT_Vitality] = static (p, v) => p.Vitality = v,
        [MAT_Experience] = static (p, v) => p.Experience = v,
        [MAT_Honours] = static (p, v) => p.Honours = v,
        [MAT_SkillPoint] = static (p, v) => p.SkillPoint = v,
        [MAT_Level] = static (p, v) => (p.MaxVitality, p.Level) = (p.MaxVitality + Player.MaxVitalityAt(v) - Player.MaxVitalityAt(p.Level), v),
        [MAT_VipLevel] = static (p, v) => p.VipLevel = v,
        [MAT_BattlePoint] = static (p, v) => p.BattlePoint = v,
        [MAT_GuildContribution] = static (p, v) => p.GuildContribution = v,
        [MAT_GoldCardDrawTicket] = static (p, v) => p.GoldCardDrawTicket = v,
        [MAT_GemCardDrawTicket] = static (p, v) => p.GemsCardDrawTicket = v,
        [MAT_GoldEquipDrawTicket] = static (p, v) => p.GoldEquipDrawTicket = v,
        [MAT_GemEquipDrawTicket] = static (p, v) => p.GemsEquipDrawTicket = v,
        [MAT_EndlessTowerPoint] = static (p, v) => p.EndlessTowerPoint = v,
        [MAT_PvPSeasonPoint] = static (p, v) => p.PvPSeasonPoint = v,
        [MAT_VIPCardDrawTicket] = static (p, v) => p.VIPCardDrawTicket = v,
        [MAT_JewelFragment] = static (p, v) => p.JewelFragment = v,
        [MAT_VesmarSearchTicket] = static (p, v) => p.VesmarSearchTicket = v,
        [MAT_VesmarSearchExperience] = static (p, v) => p.VesmarSearchExperience = v,
        [MAT_VesmarSearchPoint] = static (p, v) => p.VesmarSearchPoint = v,
        [MAT_VesmarSearchTechnologyPoint] = static (p, v) => p.VesmarSearchTechnologyPoint = v,
        [MAT_TrainingPoint] = static (p, v) => p.TrainingPoint = v,
        [MAT_SummitArenaCoin] = static (p, v) => p.SummitArenaCoin = v,
        [MAT_SummitArenaPoint] = static (p, v) => p.SummitArenaPoint = v,
    };

    /// <summary>Sets a value that the record has; others are not kept.</summary>
    public static void Set(Player player, ModifiedAttributeType type, int value) => setters.GetValueOrDefault(type)?.Invoke(player, value);
}
