using System.Numerics;
using Engine;

namespace Game;

/// <summary>The place where the heroes stand whom windows show, out of sight of the scene, and the camera that sees them.</summary>
public sealed class UIModelManager : Component
{
    private const int PictureSize = 1024;

    /// <summary>The height of a figure that just fills the picture, in metres.</summary>
    private const float RoomyHeight = 2.2f;

    public SceneObject mUIModelTransform = null!;
    public Camera mUIModelCamera = null!;

    private readonly List<SceneObject> heroes = [];
    private Vector3 eye;

    /// <summary>The one place, made when first asked for.</summary>
    public static UIModelManager Instance => Runtime.Current.Single<Place>().Manager.OrNone() ?? Make();

    /// <summary>What the camera sees, for all images alike.</summary>
    public Picture renderTexture { get; private set; } = null!;

    /// <summary>Puts a hero in front of the camera. The one before waits unseen until this one leaves.</summary>
    internal void Enter(SceneObject hero)
    {
        heroes.Remove(hero);
        heroes.Add(hero);
        ShowLast();
    }

    internal void Leave(SceneObject hero)
    {
        if (!heroes.Remove(hero))
            return;
        hero.SetActive(false);
        ShowLast();
    }

    protected override void OnCreate()
    {
        Runtime.Single<Place>().Manager = this;
        renderTexture = mUIModelCamera.TakePictures(PictureSize, PictureSize);
        eye = mUIModelCamera.Object.LocalPosition;
    }

    private static UIModelManager Make()
    {
        var place = Runtime.Current.Single<Packages>().Resource<SceneObject>("scenes/HeroStage")!.Clone();
        place.SurvivesScenes = true;
        return place.Get<UIModelManager>()!;
    }

    private void ShowLast()
    {
        heroes.RemoveAll(static h => !h.Exists());
        foreach (var hero in heroes)
            hero.SetActive(hero == heroes[^1]);
        if (heroes is not [.., var seen])
            return;
        mUIModelCamera.Object.LocalPosition = eye * MathF.Max(1, HeightOf(seen) / RoomyHeight);
        mUIModelCamera.Object.Snap();
    }

    private static float HeightOf(SceneObject hero) =>
        hero.GetInChildren<ModelRenderer>().Select(static r => r.Model?.Height ?? 0).DefaultIfEmpty().Max();

    private sealed class Place
    {
        public UIModelManager? Manager;
    }
}
