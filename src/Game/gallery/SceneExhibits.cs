namespace Game;

/// <summary>Small scenes that play by themselves.</summary>
public sealed class SceneExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
        [new Exhibit("scene", "Warrior and dummy", () => _ = new ProofScene(content.Read))];
}
