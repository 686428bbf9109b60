using ClientCore;

namespace Game;

/// <summary>A page on which an artifact grows.</summary>
public abstract class ArtifactPage : GrowthPage
{
    public override bool Suits(Item piece) => piece.ItemType == Item.Type.T_Halidom;
}
