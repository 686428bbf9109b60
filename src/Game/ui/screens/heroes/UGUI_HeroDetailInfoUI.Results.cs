namespace Game;

// What a step of growth brought.
public partial class UGUI_HeroDetailInfoUI
{
    public UGUI_HeroGrowNormal heroGrowNormal = null!;

    /// <summary>For a new quality that brings a skill.</summary>
    public UGUI_HeroGrowRequireSkill heroGrowRequireSkill = null!;
    public UGUI_HeroGrowRequireSkill heroRiseStarPanel = null!;

    /// <summary>For a higher aptitude.</summary>
    public UGUI_HeroGrowNormal heroAwaken = null!;

    private void CloseResults()
    {
        foreach (var panel in new[] { heroGrowNormal, heroGrowRequireSkill, heroRiseStarPanel, heroAwaken })
            panel.SetActive(false);
    }
}
