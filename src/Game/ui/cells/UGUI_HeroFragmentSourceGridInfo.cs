using Engine;

namespace Game;

/// <summary>A line of what a star brings: words, or a skill before and after it.</summary>
public sealed class UGUI_HeroFragmentSourceGridInfo : Component
{
    public Image? headIcon;
    public Label? name;
    public Label? state;
    public Image? mOtherIcon;
    public Label? mOtherName;
    public Label? openLevelDescription;
    public Label? mStarNum;
}
