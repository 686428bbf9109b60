/*
 * Offers two gallery entries that each load a hero, one through a view in a canvas window and one
 * standing in the scene. List only describes them; when one is run, Show first prepares the live
 * window with the content's folder and then hands the scene to WithTables. Both scenes look their
 * hero up in the card tables through Hero, so they can't run before those are filled.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The two ways of looking at a hero: in a window and in the scene.</summary>
public sealed class HeroModelExhibits : IExhibits
{
    public const string Preview = "hero preview";

    private const string Halo = "Halo_ember";

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        new Exhibit("window", Preview, () => Show(content.Folder, ShowPreview)),
        new Exhibit("scene", "standing hero", () => Show(content.Folder, ShowStanding)),
    ];

    private static void Show(string folder, Action show)
    {
        LiveWindow.Prepare(Runtime.Current, folder);
        LiveWindow.WithTables(show);
    }

    private static void ShowPreview()
    {
        var window = new SceneObject("window", CanvasRoot.Current.Object) { Layer = Canvas.InterfaceLayer };
        window.Add(new Canvas { SortingOrder = 100 });
        var view = Runtime.Current.Single<Packages>().Resource<SceneObject>("ui/gallery/heroview")!.Clone(window).FirstInChildren<UGUI_HeroModelTexture>()!;
        // Without this feature checkHeroEffect returns at once, so it is switched on before the
        // hero is loaded.
        Global.features.Add(GameFeature.GF_HalidomEffect);
        view.LoadHeroModle(new Card { ID = Hero("Axe") });
        view.showHeroEffectPreview(Halo);
    }

    private static void ShowStanding()
    {
        Stage.Set(new Vector3(0, 1, 0), 4);
        var place = new SceneObject("place");
        var view = place.Add(new UGUI_HeroModleInUI { mHeroAnchor = new SceneObject("anchor", place) });
        view.setScale(1);
        view.LoadHeroModle(Hero("WindRunner"), true, true);
    }

    /// <summary>
    /// Matches the whole model path, so "Axe" finds the row with "heroes/Axe"; First throws when no
    /// row has it.
    /// </summary>
    private static int Hero(string name) => CardTemplateSet.Instance.Cards.Values.First(c => c.ModelUrl == "heroes/" + name).ID;
}
