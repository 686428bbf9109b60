using Engine;

namespace Game;

/// <summary>What acts on a hero, beside its head.</summary>
public sealed class UGUI_FightStateUI : Component
{
    public Image[] mSkillIcons = null!;
    public Label[] mSkillNumTexts = null!;
    public Image[] mSkillColddowns = null!;
    public Image[] mSkillColor = null!;
}
