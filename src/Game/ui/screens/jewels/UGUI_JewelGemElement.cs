using Engine;

namespace Game;

/// <summary>A jewel slot of the chosen hero, or what an attribute has gained.</summary>
public sealed class UGUI_JewelGemElement : JewelCell
{
    public Label? mAttriBefore;
    public Label? mAttriAfter;
    public Label? mAttriPlus;
}
