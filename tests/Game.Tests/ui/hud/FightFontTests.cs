using System.Numerics;
using Engine;
using Engine.Tests;
using static ClientCore.Card;

namespace Game.Tests;

public sealed class FightFontTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly UGUI_FightFontUI window;
    private readonly SceneObject pieces;
    private readonly ActorBase unit;

    public FightFontTests()
    {
        arena.Runtime.Single<Pictures>().Source = new CanvasStage.AnyPicture();
        window = arena.Runtime.Single<Packages>().Resource<SceneObject>("ui/FightFontUI")!.Clone(CanvasRoot.Current.Object)
            .Get<UGUI_FightFontUI>()!;
        pieces = window.Object.Child("pieces")!;
        window.OpenWindow();
        unit = arena.Dummy("unit", ActorType.AT_Enemy, Vector3.Zero);
        RemoveAll();
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void NumbersTellWhatHappenedForTheirTime()
    {
        (string Shown, double Seconds, Action<IFightFontUI, SceneObject> Show)[] cases =
        [
            ("12345678", 2, static (ui, o) => ui.setDamage(12345678, o, false)),
            ("0", 2, static (ui, o) => ui.setDamage(0, o, true)),
            ("7", 1.5, static (ui, o) => ui.setSmallDamage(7, o, false)),
            ("8", 0.75, static (ui, o) => ui.setSelfHitDamage(8, o, false)),
            ("9 fight/heal", 0.5, static (ui, o) => ui.setHeal(9, o, true)),
            (" fight/miss", 0.5, static (ui, o) => ui.setMiss(o)),
            ("10 Icon/Icon_Gold", 1.5, static (ui, o) => ui.setInfo(0, 10, o)),
            ("11", 1.5, static (ui, o) => ui.setInfo(3, 11, o)),
        ];
        foreach (var (shown, seconds, show) in cases)
        {
            show(window, unit.Object);
            arena.Advance(seconds - 0.1);
            Assert.Equal((shown, 1), (shown, Active.Count(p => TextOf(p) == shown)));
            arena.Advance(0.2);
            Assert.Empty(Active);
        }

        DungeonStage.Kill(unit);
        foreach (var (_, _, show) in cases)
            show(window, unit.Object);
        Assert.Empty(Active);
    }

    [Fact]
    public void WhoJoinsAfterTheLastBlowFindsNoNumbers()
    {
        Assert.Same(window, GameManager.Instance.mFightFontUI);
        window.CloseWindow();
        window.Object.DestroyNow();
        Assert.Null(arena.Dummy("late", ActorType.AT_Enemy, Vector3.Zero).mLifeBar);
    }

    [Theory]
    [InlineData(ActorType.AT_Enemy, false, false, CampType.CT_Unknown, "life-red 0.7")]
    [InlineData(ActorType.AT_Enemy, true, true, CampType.CT_2, "life-red 1 Icon/camp2")]
    [InlineData(ActorType.AT_Friend, true, false, CampType.CT_4, "life-green 1 Icon/camp4")]
    [InlineData(ActorType.AT_Friend, true, true, CampType.CT_Unknown, "life-blue 1")]
    [InlineData(ActorType.AT_Guard, false, false, CampType.CT_Unknown, "life-blue 0.7")]
    public void ALifeBarTellsWhoseUnitItIs(ActorType type, bool isHero, bool isPvP, CampType camp, string expected)
    {
        (unit.mType, unit.mIsGuardNpc, unit.mPlayerName) = (type, type == ActorType.AT_Guard, "<b>");
        (unit.Info.Life, Global.isPvPBattle) = (250, isPvP);
        window.setLifeBar(unit.Object, isHero, type == ActorType.AT_Enemy, false, camp);
        var bar = Assert.IsType<UGUI_FightLifeBar>(unit.mLifeBar);
        Assert.Same(bar.Object, Assert.Single(Active));
        var badge = bar.mBossLifeBar!.IsActive ? $" {bar.mBossHeadImg.Picture!.Path}" : "";
        Assert.Equal(expected, $"{bar.mLifeBarQuick.Picture!.Path[6..]} {bar.Get<Rect>()!.Scale}{badge}");
        Assert.Equal(0.25f, bar.mLifeBarQuick.FillAmount);
        Assert.Contains(Label.Plain("<b>"), bar.mPlayerNameLabel!.Text);

        window.setDamage(1, unit.Object, false);
        window.CloseWindow();
        arena.Advance(0.1);
        Assert.Equal(6, pieces.ChildCount);
    }

    /// <summary>He is hit as somebody small, but his face is higher up.</summary>
    [Fact]
    public void ALifeBarIsAboveTheFace()
    {
        var doom = arena.Place("heroes/Doom", "Doom", ActorType.AT_Friend, Vector3.Zero);
        var crown = doom.Object.FirstInChildren<ModelRenderer>()!.Model!.Height;
        Assert.True(crown > doom.Stature);
        Assert.True(((UGUI_FightLifeBar)doom.mLifeBar!).Get<ActorLifeBar>()!.OffsetY > crown + 0.4f);
    }

    /// <summary>Above it, the bar would be out of the picture.</summary>
    [Theory]
    [InlineData("base", 0)]
    [InlineData("tower", 1)]
    public void TheLifeBarOfABuildingIsBelowItsTop(string name, int id)
    {
        var tower = arena.Runtime.Single<Packages>().Resource<SceneObject>($"map/defence/{name}")!.Clone(Battle.Root).Get<DungeonTower>()!;
        (tower.mID, tower.mType, tower.Info) = (id, ActorType.AT_SelfTower, unit.Info);
        tower.startAttack();
        var top = tower.Object.FirstInChildren<ModelRenderer>()!.Model!.Height;
        Assert.InRange(((UGUI_FightLifeBar)tower.mLifeBar!).Get<ActorLifeBar>()!.OffsetY, top / 2, top);
    }

    [Fact]
    public void ThePlayerWhoLeadsSeveralIsNamedOnce()
    {
        var (first, steered) = (Place("Anna", ActorType.AT_Friend), Place("Anna", ActorType.AT_Self));
        var (comrade, foe, other) = (Place("Ben", ActorType.AT_Friend), Place("Anna", ActorType.AT_Enemy), Place("Anna", ActorType.AT_Enemy));
        Assert.Equal([steered, comrade, foe], Named());
        Assert.All([first, comrade, foe, other], hero => Assert.True(hero.mLifeBar!.Object.SiblingIndex < steered.mLifeBar!.Object.SiblingIndex));

        // The player takes another one, and the opponent loses his first.
        (first.mType, steered.mType) = (ActorType.AT_Self, ActorType.AT_Friend);
        ((UGUI_FightLifeBar)foe.mLifeBar!).Object.Destroy();
        Assert.Equal([first, comrade, other], Named());

        ActorBase Place(string player, ActorType type)
        {
            var hero = arena.Dummy($"{player} {type}", type, Vector3.Zero);
            ((UGUI_FightLifeBar)hero.mLifeBar!).Object.Destroy();
            hero.mPlayerName = player;
            window.setLifeBar(hero.Object, true, type == ActorType.AT_Enemy, false, CampType.CT_Unknown);
            return hero;
        }

        IEnumerable<ActorBase> Named()
        {
            arena.Advance(0.1);
            return new[] { first, steered, comrade, foe, other }
                .Where(static hero => hero.mLifeBar is UGUI_FightLifeBar { Object.IsDestroyed: false, mPlayerNameLabel.Object.IsActive: true });
        }
    }

    /// <summary>Nobody fights or steers in what a script shows.</summary>
    [Fact]
    public void BarsAndPointerAreGoneWhileAScriptLeadsTheView()
    {
        var axe = arena.Place("heroes/Axe", "Axe", ActorType.AT_Self, Vector3.Zero);
        var friend = arena.Place("heroes/Axe", "friend", ActorType.AT_Friend, Vector3.UnitX);
        Assert.Equal((true, true), (AreBarsSeen(), IsPointedAt(axe)));
        CameraManager.Instance.setCameraMoveTo(Vector3.UnitY, null);
        Assert.Equal((false, false), (AreBarsSeen(), IsPointedAt(axe)));

        // What comes meanwhile waits, too.
        window.OpenWindow();
        friend.setSelfCircle();
        Assert.Equal((false, false), (AreBarsSeen(), IsPointedAt(friend)));
        CameraManager.Instance.mCameraFollow = true;
        Assert.Equal((true, true), (AreBarsSeen(), IsPointedAt(friend)));

        bool AreBarsSeen() => pieces.Get<Fade>()!.Alpha > 0;

        static bool IsPointedAt(ActorBase hero) => hero.mArrow!.IsActive && hero.mArrow.Get<ModelRenderer>()!.IsEnabled;
    }

    [Fact]
    public void NumbersThatComeAtOnceAreReadBesideEachOther()
    {
        new SceneObject("eye") { Tag = Camera.MainTag, Position = new Vector3(0, 1, -10) }.Add<Camera>();
        for (var round = 0; round < 20; round++)
        {
            for (var number = 0; number < 3; number++)
                window.setDamage(1234, unit.Object, false);
            arena.Advance(0.1);
            var places = Active.Select(static piece => piece.Get<Rect>()!.OnCanvas.Center).ToArray();
            Assert.Equal(3, places.Length);
            foreach (var (a, b) in new[] { (0, 1), (0, 2), (1, 2) })
                Assert.True(Vector2.Abs(places[a] - places[b]) is { X: > 85 } or { Y: > 33 }, $"{places[a]} {places[b]}");
            RemoveAll();
        }
    }

    private IEnumerable<SceneObject> Active => pieces.Children.Where(static c => c.IsActive);

    private void RemoveAll()
    {
        foreach (var piece in Active.ToArray())
            piece.Destroy();
    }

    private static string TextOf(SceneObject piece)
    {
        var picture = piece.GetInChildren<Image>().Select(static i => i.Picture?.Path).FirstOrDefault(static n => n is not null and not "fight/critical");
        return piece.FirstInChildren<Label>()!.Text + (picture is null ? "" : " " + picture);
    }
}
