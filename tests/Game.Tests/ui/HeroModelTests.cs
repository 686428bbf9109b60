/*
 * Loads hero models into gallery views and scene places and checks who is seen, which of several
 * late loads wins and when the pool lets a model go. Views put their heroes under the one
 * transform and camera of UIModelManager, so they compete for the picture, while places keep
 * theirs in the scene. The constructor writes two tiny models into a temporary folder and adds it
 * to the packages before the first view is made. Tests of late loading switch LoadsAtOnce off and
 * run frames through Await.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class HeroModelTests : IDisposable
{
    private const string Axe = "heroesinui/axe";
    private const int BlueHalidom = 7001000;

    private readonly GameStage stage = new();
    private readonly string late = Directory.CreateTempSubdirectory("heroes").FullName;
    private readonly UGUI_HeroModelTexture view;

    public HeroModelTests()
    {
        Global.settingsLoaded = true;
        Directory.CreateDirectory(Path.Combine(late, "heroesinui"));
        // Both models carry an ActorBase and an arrow beside the body, because later tests check
        // that a shown hero has lost them.
        foreach (var name in (ReadOnlySpan<string>)["First", "Second"])
            File.WriteAllText(Path.Combine(late, "heroesinui", name + ".txt"), $"node {name}\n  ActorBase\n  node arrow\n  node body");
        Packages.AddFolder(late);
        view = NewView();
    }

    private static UIModelManager Window => UIModelManager.Instance;

    private static GameObjectPoolMgr Pools => GameObjectPoolMgr.Instance;

    private Packages Packages => stage.Runtime.Single<Packages>();

    /// <summary>
    /// The stage ends first, and only then is the folder that its packages were given deleted with
    /// its contents.
    /// </summary>
    public void Dispose()
    {
        stage.Dispose();
        Directory.Delete(late, true);
    }

    [Fact]
    public void AHeroIsSeenInThePictureUntilItLeaves()
    {
        view.LoadHeroModle(Hero("Axe"), true);
        Assert.Equal((Axe, "Special"), (view.CurHeroResUrl, view.HeroObj!.Get<Animator>()!.StateName));
        Assert.Same(Window.mUIModelTransform, view.HeroObj.Parent);
        Assert.Same(Window.mUIModelCamera, view.mModelTexture.ShownPicture!.Camera);
        // The shift binds tighter than the &, so this reads the bit of the hero's layer: for layer
        // 5 and mask 32, 32 >> 5 & 1 is 1, and the camera sees it.
        Assert.True((Window.mUIModelCamera.LayerMask >> view.HeroObj.Layer & 1) == 1);

        var shown = view.HeroObj;
        // Asking for the hero who is already shown must keep the same object and not build a new
        // one.
        view.LoadHeroModle(Hero("Axe"), true);
        Assert.Same(shown, view.HeroObj);
        view.ClearModel();
        Assert.Equal((null, null, "", false), (view.HeroObj, view.mModelTexture.ShownPicture, view.CurHeroResUrl, view.getIsReady(Hero("Axe"))));
    }

    [Fact]
    public void WhoeverWasWantedLastIsShownHoweverLateTheOthersCome()
    {
        // With this off, loads finish in later frames, so the requests below overlap and answers
        // can come when something else is wanted.
        Packages.LoadsAtOnce = false;
        var other = NewView();
        other.loadOneActorRes("heroes/First");
        view.loadOneActorRes("heroes/First");
        view.loadOneActorRes("heroes/Second");
        // The view changes its mind back and forth, so it has two requests for each model, and
        // only the last, Second, may win. The other view asked for First once and must still get
        // it. The address turns from heroes/Second into heroesinui/second on the way.
        view.loadOneActorRes("heroes/First");
        view.loadOneActorRes("heroes/Second");
        Await(() => view.HeroObj is not null && other.HeroObj is not null);
        Assert.Equal(("heroesinui/second", "First(Clone)", "Second(Clone)"), (view.CurHeroResUrl, other.HeroObj!.Name, view.HeroObj!.Name));
        Assert.Equal(["body"], view.HeroObj.Children.Select(static c => c.Name));

        // An answer that nobody waits for any more.
        var shown = view.HeroObj;
        view.onActorResLoaded("heroesinui/first", "First", null, "");
        Assert.Same(shown, view.HeroObj);
        // This view was the only one showing Second, so taking another hero must make the pool
        // give it up.
        view.LoadHeroModle(Hero("Axe"), false);
        Assert.False(Pools.isReady("heroesinui/second", "Second"));
    }

    [Fact]
    public void ViewsOfTheSameHeroLeaveEachOtherAlone()
    {
        // The place and the view use the same Axe model from the pool. When the view moves on to
        // WindRunner, the hero standing in the place must stay alive, active and at the scale of 1
        // that NewPlace set.
        var city = NewPlace();
        city.LoadHeroModleInCity(new Card { ID = Hero("Axe") });
        stage.Runtime.Advance();
        var standing = city.HeroObj!;
        view.LoadHeroModle(Hero("Axe"), false);
        view.LoadHeroModle(Hero("WindRunner"), false);
        Assert.True(standing is { IsDestroyed: false, IsActive: true, LocalScale.X: 1 });
        view.LoadHeroModle(Hero("Axe"), false);
        // Now the other way round: the place lets go, and the view must keep its own Axe.
        city.ClearModelInCity();
        Assert.True(view.HeroObj is { IsDestroyed: false, IsActive: true } && city.HeroObj is null);
        view.Object.Destroy();
        stage.Runtime.Advance();
        // The place was cleared and the view destroyed, so after a frame nobody here holds Axe and
        // the pool must no longer have it ready.
        Assert.False(Pools.isReady(Axe, "axe"));
    }

    [Fact]
    public void APlaceStaysEmptyUntilItsHeroIsThere()
    {
        Packages.LoadsAtOnce = false;
        var place = NewPlace();
        // The anchor starts switched off, so the active hero below shows that the arrival of the
        // model switches it on.
        place.mHeroAnchor!.SetActive(false);
        place.loadOneActorRes("heroes/First");
        Assert.Null(place.HeroObj);
        Await(() => place.HeroObj is not null);
        Assert.True(place.HeroObj!.IsActive);
        Assert.Null(place.HeroObj.Get<ActorBase>());
        // No hero has the ID -1, so the place is emptied and its anchor switched off again.
        place.LoadHeroModle(-1, true, true);
        Assert.Equal((null, false), (place.HeroObj, place.mHeroAnchor.IsActive));
    }

    [Fact]
    public void OfSeveralPicturesTheUppermostDecidesWhoIsSeen()
    {
        view.LoadHeroModle(Hero("Axe"), false);
        // Both windows have the same sorting order, and the one made later counts as the upper
        // one.
        var upper = NewView();
        upper.LoadHeroModle(Hero("WindRunner"), false);
        Assert.Equal((false, true), (view.HeroObj!.IsActive, upper.HeroObj!.IsActive));
        upper.Object.SetActive(false);
        Assert.Equal((true, false), (view.HeroObj.IsActive, upper.HeroObj.IsActive));
        upper.Object.SetActive(true);
        // The upper view is active again but empty, and a view without a hero must not hide the
        // one beneath it.
        upper.ClearModel();
        Assert.True(view.HeroObj.IsActive);
    }

    [Fact]
    public void AHeroTurnsWithThePointerAndShowsOffWhenPressed()
    {
        view.RotateHeroInit();
        view.LoadHeroModle(Hero("Axe"), false);
        stage.Runtime.Advance(0.2);
        var (hero, animator) = (view.HeroObj!, view.HeroObj!.Get<Animator>()!);
        Assert.Equal("stand", animator.StateName);

        // The pointer ends 30 to the side, and 360 - 30 gives the expected 330 degrees, with 1
        // degree of tolerance. Its vertical way of 40 must not count. Since it moved, letting go
        // is no press and the hero keeps standing.
        stage.Press(0, 0);
        stage.Move(20, 5);
        stage.Move(30, 40);
        stage.Release(30, 40);
        Assert.Equal(330, Turn.ToDegrees(hero.LocalRotation).Y, 1f);
        stage.Runtime.Advance(0.2);
        Assert.Equal("stand", animator.StateName);
        // Down and up at one point is a press: it starts the special move and plays the call once.
        stage.Click(0, 0);
        stage.Runtime.Advance(0.2);
        Assert.Equal(("Special", "man-call", 1), (animator.StateName, hero.Get<AudioSource>()!.Sound, hero.Get<AudioSource>()!.PlayCount));

        // The next one greets by itself.
        view.LoadHeroModle(Hero("WindRunner"), false);
        stage.Runtime.Advance(0.2);
        Assert.Equal("Special", view.HeroObj.Get<Animator>()!.StateName);
    }

    [Theory]
    [InlineData("", "axe windrunner")]
    [InlineData("WindRunner|nobody|Axe", "windrunner axe")]
    public void HeroesStandInLineInTheOrderThatWasKept(string kept, string expected)
    {
        Global.GuideKey = "me_Dawn&7_vo2";
        // Names are written as card IDs joined by bars. An empty text and "nobody" are written as
        // they are, as entries that match no hero.
        PlayerFile.Write("_LocalTeam.txt", string.Join('|', kept.Split('|').Select(static name => name.Length > 0 && name != "nobody" ? $"{Hero(name)}" : name)));
        var line = new SceneObject("line");
        SceneObject[] places = [new("first", line), new("second", line)];
        // Four cards come for two places. The unknown ID -5 must be passed over without leaving a
        // gap. With nothing kept, the cards' own order gives Axe and WindRunner, and Doom finds no
        // place; with a kept line, WindRunner goes first and "nobody" takes no place.
        line.Add(new HeroMain { createPoint = [.. places] }).LineUp(
            [new Card { ID = -5 }, .. new[] { "Axe", "WindRunner", "Doom" }.Select(static name => new Card { ID = Hero(name) })]);
        stage.Runtime.Advance();
        Assert.Equal(expected, string.Join(" ", places.Select(static p => Path.GetFileName(p.Get<UGUI_HeroModleInUI>()!.CurHeroResUrl))));
        var hero = places[0].Get<UGUI_HeroModleInUI>()!.HeroObj!;
        // The hero faces against the Z axis; rounding takes away what the rotation leaves behind
        // the third decimal.
        Assert.Equal((1.3f, -1f), (hero.LocalScale.X, MathF.Round(hero.Forward.Z, 3)));
        Assert.Same(hero, hero.FirstInChildren<ModelRenderer>()!.ShadowGround);
    }

    [Fact]
    public void AModelShinesUntilItLooksAsBefore()
    {
        var model = new SceneObject("model").Add<ModelRenderer>();
        var shine = model.Add<Self_Illumination_Effect>();
        // The flag is acted on while frames run, so the colour has to be sampled frame by frame;
        // 90 of them are enough to meet both its darkest and its brightest red.
        shine.replaceTest = true;
        var seen = new List<float>();
        for (var i = 0; i < 90; i++)
        {
            stage.Runtime.Advance();
            seen.Add(model.Look.Color.R);
        }

        Assert.True(model.Look.Floats["glow"] > 0);
        // The two deviations are added, so together they must stay below 0.01.
        Assert.Equal((0.73f, 1.01f), (seen.Min(), seen.Max()), static (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.01f);
        shine.LoopIlluminationEffect();
        shine.recoverTest = true;
        stage.Runtime.Advance();
        // Recovery must remove the glow entry altogether, not set it to 0, and bring back plain
        // white.
        Assert.Equal((0, Color.White), (model.Look.Floats.Count, model.Look.Color));
    }

    [Fact]
    public void TheBestEffectThatTheArtifactsHaveReachedLiesUnderTheHero()
    {
        var card = new Card { ID = Hero("Axe") };
        var halidom = new Item(Item.Type.T_Halidom, BlueHalidom, 1, 1, 0, 0, 1, 0, 0, false);
        card.Equipments[4] = new Card.EquipInfo { item = halidom };
        // A wrong value is put in on purpose. While the feature is off, the check must neither
        // correct the 3 nor add an effect; once it is on, the value becomes 1 and one child
        // appears.
        Global.cardHalidomEffectDictionary[card.ID] = 3;
        view.LoadHeroModle(card);
        view.checkHeroEffect();
        Assert.Equal((0, 3), (view.HeroObj!.ChildCount, Global.cardHalidomEffectDictionary[card.ID]));

        Global.features.Add(GameFeature.GF_HalidomEffect);
        view.checkHeroEffect();
        Assert.Equal((1, 1), (view.HeroObj.ChildCount, Global.cardHalidomEffectDictionary[card.ID]));
        Assert.Equal(-0.1f, view.HeroObj.Child(0).LocalPosition.Y);
        // Without refinement no effect is reached: the child goes, and -1 is kept for none.
        halidom.RefiningLevel = 0;
        view.checkHeroEffect();
        Assert.Equal((0, -1), (view.HeroObj.ChildCount, Global.cardHalidomEffectDictionary[card.ID]));
        // The preview shows an effect although the card has not reached it.
        view.showHeroEffectPreview(HalidomEffectDisplaySet.Instance.GetHalidomEffect(2)!.Effect);
        Assert.Equal(1, view.HeroObj.ChildCount);
    }

    /// <summary>
    /// A normal hero's ring shrinks in width and depth only and keeps its height of 1; the other
    /// grows in all three directions.
    /// </summary>
    [Theory]
    [InlineData(true, 0.75f, 1, 0.75f)]
    [InlineData(false, 1.5f, 1.5f, 1.5f)]
    public void AHaloGrowsWithItsHero(bool isNormal, float x, float y, float z)
    {
        var ring = new SceneObject("ring");
        new SceneObject("halo").Add(new HeroHolyHalo { mScaleObject = ring }).setSize(isNormal);
        Assert.Equal(new Vector3(x, y, z), ring.LocalScale);
    }

    /// <summary>
    /// Finds the card by its model, so tests need no fixed IDs. First throws for a name without a
    /// card.
    /// </summary>
    private static int Hero(string name) => CardTemplateSet.Instance.Cards.Values.First(c => c.ModelUrl == "heroes/" + name).ID;

    private static UGUI_HeroModleInUI NewPlace()
    {
        var place = new SceneObject("place");
        var view = place.Add(new UGUI_HeroModleInUI { mHeroAnchor = new SceneObject("anchor", place) });
        view.setScale(1);
        return view;
    }

    /// <summary>
    /// Each view gets a window of its own on the current canvas, so a stage must exist before this
    /// is called.
    /// </summary>
    private UGUI_HeroModelTexture NewView()
    {
        var window = new SceneObject("window", CanvasRoot.Current.Object) { Layer = Canvas.InterfaceLayer };
        window.Add(new Canvas { SortingOrder = 100 });
        return Packages.Resource<SceneObject>("ui/gallery/heroview")!.Clone(window).FirstInChildren<UGUI_HeroModelTexture>()!;
    }

    /// <summary>
    /// Runs a frame before each look, since loads are only taken in while frames pass, and fails
    /// the test after 10 seconds.
    /// </summary>
    private void Await(Func<bool> isDone) => Assert.True(SpinWait.SpinUntil(() =>
    {
        stage.Runtime.Advance();
        return isDone();
    }, 10000));
}
