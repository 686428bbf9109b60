using ClientCore;
using Engine;
using static ClientCore.GuildSkill.GuildSkillType;

namespace Game;

/// <summary>Shows a skill of the guild, or one that each member raises.</summary>
public sealed class UGUI_GuildSkillItem : Component
{
    public Image skillIcon = null!;
    public Label skillName = null!;
    public Label skillLevel = null!;
    public Label skillEffect = null!;

    /// <summary>What the next level takes.</summary>
    public Label upgradeConsume = null!;

    /// <summary>Why it can't be raised.</summary>
    public Label openLevel = null!;
    public SceneObject upgradeButton = null!;

    public int SkillID { get; set; }

    public void Attach(GuildSkill skill, int guildLevel)
    {
        SkillID = skill.SkillID;
        skillIcon.Show($"SkillIcon/{skill.Icon}");
        skillName.Text = skill.Name;
        skillLevel.Text = skill.Type == GST_GuildMemberSkill ? $"Level: {skill.Level}/{skill.LevelMax}" : $"Level: {skill.Level}";
        skillEffect.Text = skill.Desc.Replace(@"\n", "\n");

        // Members can't raise what belongs to all of them.
        var isOwn = skill.Type != GST_GuildSkill;
        var obstacle = guildLevel < skill.UnlockLevel ? $"Opens at organization level {skill.UnlockLevel}."
            : skill is { Level: > 0, Costs: [] } ? "Already the highest level."
            : null;
        upgradeConsume.Text = isOwn && skill.Costs.Select(TextOf).OfType<string>().ToArray() is { Length: > 0 } costs ? $"Cost: {string.Join(", ", costs)}" : "";
        openLevel.SetActive(isOwn && obstacle is not null);
        openLevel.Text = obstacle ?? "";
        upgradeButton.SetActive(isOwn && obstacle is null);
    }

    /// <summary>None for a thing that nobody knows.</summary>
    private static string? TextOf(Reward cost)
    {
        if (cost is IReward item && ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID).ID == -1)
            return null;
        var look = RewardLook.Of(cost);
        return $"{look.Name} <color=yellow>x{look.Amount:N0}</color>";
    }
}
