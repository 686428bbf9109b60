/*
 * Loads real maps in a GameStage and checks what happens on them: which heroes stand in the city,
 * whether each place of the field can be reached, how the camera finds its way back and when a
 * thing of the scene is pressed. Go loads a map and lets half a second pass. After that, time
 * moves only when a test advances the runtime. The test of pressing needs no map and sets up its
 * own camera and box.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>The real maps, and what lives on them.</summary>
public sealed class CityTests : IDisposable
{
    private readonly GameStage stage = new();

    public CityTests() => Global.settingsLoaded = true;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheTeamStandsInTheCityAsFarAsItIsKnown()
    {
        Go(1);
        var city = stage.Runtime.Roots.Find("MainCityActor")!.Get<MainCityModels>()!;
        ClientData.CardsData.Cards.AddRange([new Card { Index = 1, ID = Hero("Axe") }, new Card { Index = 2, ID = Hero("WindRunner") }]);
        // Card 7 is not among the cards added above, so the second place stays empty and only two
        // models are counted.
        city.onGetMainTeam(Slots(1, 7, 2), 0, 1);
        stage.Runtime.Advance();
        Assert.Equal((true, false, true), (city.mPos1.HeroObj is not null, city.mPos2.HeroObj is not null, city.mPos3.HeroObj is not null));
        Assert.Equal(2, SceneManager.Instance.m_lstMainCityModle.Count);
        var first = city.mPos1.HeroObj;

        city.onGetMainTeam(Slots(1, -1, -1), 0, 1);
        // A card that keeps its place keeps its model too, which is not made anew. The −1 empties
        // the other places.
        Assert.Same(first, city.mPos1.HeroObj);
        Assert.Null(city.mPos3.HeroObj);

        // They show off now and then.
        stage.Runtime.Advance(60);
        // All three places are listed here, also the two on which no hero stands now.
        Assert.Equal([city.mPos1.Object, city.mPos2.Object, city.mPos3.Object], Global.mMainCityPlayers);
        city.clearRes();
        Assert.Null(city.mPos1.HeroObj);
    }

    [Fact]
    public void HeroesReachEveryPlaceOfTheField()
    {
        Go(2);
        var way = new List<Vector3>();
        var roots = stage.Runtime.Roots;
        var start = roots.Find("DP_1")!.Position;
        foreach (var group in (ReadOnlySpan<string>)["DungeonPoint", "MonsterPoint", "TriggerPoint", "TowerPoint", "RunePoint", "ArenaPoint", "SafePoint", "WinPoint"])
        {
            foreach (var place in roots.Find(group)!.Children)
            {
                // Places may lie above the ground, so their height is set to 0 before a path to
                // them is looked for.
                Assert.True(stage.Runtime.Single<Navigation>().FindPath(start, place.Position with { Y = 0 }, way), place.Name);
                // That a path was found is not enough: its last point must also lie less than 0.6
                // from the place.
                Assert.True(Vector3.Distance(way[^1], place.Position with { Y = 0 }) < 0.6f, place.Name);
            }
        }
    }

    [Fact]
    public void TheCameraGoesBackTheWayItCame()
    {
        Go(2);
        var mover = Global.cameraMover;
        var rig = SceneManager.Instance.mGameCamera!.Object;
        var home = (rig.Position, rig.LocalRotation);
        mover.SetCameraMove(null, new Vector3(1, 2, 3), new Vector3(10, 20, 0), 5);
        var second = (rig.Position, rig.LocalRotation);
        mover.SetCameraMove(null, new Vector3(4, 5, 6), 5);
        Assert.False(mover.IsMoveCamera);
        // Goes back one step only, to where the camera stood before the second move. It is there
        // at once, so nobody has to wait.
        mover.ResetCamera(0.2f);
        Assert.Equal((second, false), ((rig.Position, rig.LocalRotation), Global.isWaitResetCamera));
        mover.SetGuideCameraMove(null, new Vector3(0, 50, 0), 2, "");
        stage.Runtime.Advance(1);
        Assert.True(mover.IsMoveCamera);
        // This time the way leads home to where the camera stood before the first move. It takes
        // time, and isWaitResetCamera stays set until the camera has arrived.
        mover.ResetCamera(0.2f);
        Assert.True(Global.isWaitResetCamera);
        stage.Runtime.Advance(1);
        Assert.Equal((home, false), ((rig.Position, rig.LocalRotation), Global.isWaitResetCamera));

        // Leaves a move open when the map changes. The reset that follows must not put the camera
        // of the new map where that of the old one stood.
        mover.SetCameraMove(null, Vector3.One, 0);
        Go(1);
        var moved = SceneManager.Instance.mGameCamera!.Object.Position;
        mover.ResetAllCamera(0.01f, true);
        Assert.Equal(moved, SceneManager.Instance.mGameCamera!.Object.Position);
    }

    [Fact]
    public void AThingOfTheSceneIsPressedWhereNoWindowIs()
    {
        // The camera stands five units in front of the box, so the middle of the display falls on
        // the thing.
        var eye = new SceneObject("eye") { Tag = Camera.MainTag, Position = new Vector3(0, 0, -5) };
        eye.Add<Camera>();
        var thing = new SceneObject("thing");
        thing.Add(new BoxCollider { Size = Vector3.One });
        thing.Add<TouchHandler>();
        var noted = thing.Add<Pressed>().Notes;
        var input = stage.Runtime.Single<Input>();
        var display = stage.Runtime.Single<Display>();
        var middle = new Vector2(display.Width, display.Height) / 2;

        // Of the three presses only this one may be noted. The second begins in the corner, beside
        // the thing, and does not count although it is released over it. The third meets the
        // window.
        input.Press(1, middle);
        stage.Runtime.Advance();
        input.Cancel();
        stage.Runtime.Advance();
        input.Press(1, Vector2.One);
        stage.Runtime.Advance();
        input.Release(1, middle);
        stage.Runtime.Advance(0.1);
        var window = new SceneObject("window", CanvasRoot.Current.Object);
        window.Add(new Canvas());
        // Window and hit area fill the display and so lie over the thing in its middle.
        window.Add(new HitArea());
        window.Get<Rect>()!.Fill();
        stage.Look();
        input.Press(1, middle);
        stage.Runtime.Advance(0.1);
        Assert.Equal(["down", "up"], noted);
    }

    /// <summary>
    /// Looks a hero up by the path of the model, so that the tests need not know the numbers of the
    /// cards. A name without a card throws.
    /// </summary>
    private static int Hero(string name) => CardTemplateSet.Instance.Cards.Values.First(c => c.ModelUrl == "heroes/" + name).ID;

    private static List<Player.MainTeamSlotInfo> Slots(params int[] cards) => [.. cards.Select(static c => new Player.MainTeamSlotInfo { CardIndex = c })];

    private void Go(int map)
    {
        SceneManager.Instance.OnRealStartLoadMap(map, MapType.MT_Story);
        stage.Runtime.Advance(0.5);
    }

    private sealed class Pressed : Component
    {
        public List<string> Notes { get; } = [];

        /// <summary>
        /// Nothing in this class calls the two private methods. They are reached by their names,
        /// which have to stay as they are.
        /// </summary>
        private void OnMouseDown() => Notes.Add("down");

        private void OnMouseUp() => Notes.Add("up");
    }
}
