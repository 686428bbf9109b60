/*
 * Checks the helpers placed on tutorial maps: a trigger area that shows an object, doors opened in
 * view of the camera, and a cover that hides a change of scene. Each test builds its objects in an
 * Arena and moves time on by hand, comparing the state before, during and after the effect. The
 * constructor supplies the camera that the door test watches.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>What stands on the maps of tutorials.</summary>
public sealed class GuideMapTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly SceneObject rig = new("GameCamera");

    public GuideMapTests()
    {
        // Read only so that the instance exists; the value is not needed.
        _ = GameUpdate.Instance;
        SceneManager.Instance.mGameCamera = rig.Add(new GameCamera { mCameraList = [new SceneObject("eye", rig).Add<Camera>()] });
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void APlaceWaitsForThePlayersHeroAndOnlyOnce()
    {
        var shown = Hidden("shown");
        var place = new SceneObject("place");
        // The area is 4 wide around the origin, so a body at x = 20 is well outside it.
        place.Add(new BoxCollider { Size = new(4), IsTrigger = true });
        place.Add(new GuideTriggerPointActiveObject { ControlObject = shown });
        // A friend already stands inside and must not set it off.
        var friend = arena.Dummy("friend", ActorType.AT_Friend, Vector3.Zero);
        arena.Advance(0.2);
        Assert.False(shown.IsActive);

        friend.Object.Position = new Vector3(20, 0, 0);
        var hero = arena.Dummy("hero", ActorType.AT_Self, Vector3.Zero);
        arena.Advance(0.2);
        Assert.True(shown.IsActive);

        // Hidden by hand, so that a second showing would be noticed when the hero leaves and
        // returns.
        shown.SetActive(false);
        hero.Object.Position = new Vector3(20, 0, 0);
        arena.Advance(0.2);
        hero.Object.Position = Vector3.Zero;
        arena.Advance(0.2);
        Assert.False(shown.IsActive);
    }

    [Fact]
    public void ADoorIsSeenOpeningAndTheViewComesBack()
    {
        var (rock, door) = (new SceneObject("rock"), new SceneObject("door"));
        var manager = new SceneObject("manager").Add(new GuideObjectsManager { mRocks = [rock], mDoor0 = door });
        rig.Position = new Vector3(1, 2, 3);
        Assert.False(rock.IsActive);

        manager.OpenDoor(2);
        arena.Advance(1);
        // A second after OpenDoor(2) the camera no longer follows, yet the rig has not moved.
        Assert.Equal((false, new Vector3(1, 2, 3)), (CameraManager.Instance.mCameraFollow, rig.Position));
        manager.OpenDoor(1);
        arena.Advance(3.5);
        Assert.Equal((true, false), (rock.IsActive, door.IsActive));
        // The view is at the door to within one unit 3.5 seconds after OpenDoor(1); three seconds
        // later it is back where it began and follows again.
        Assert.True(Vector3.Distance(rig.Position, new Vector3(30.6f, 83.4f, 23.3f)) < 1);
        arena.Advance(3);
        Assert.True(CameraManager.Instance.mCameraFollow);
        Assert.True(Vector3.Distance(rig.Position, new Vector3(1, 2, 3)) < 0.1f);
    }

    [Fact]
    public void TheScreenIsCoveredWhileSomebodyChangesTheScene()
    {
        var told = Hidden("told").Add<Listener>();
        var cover = new SceneObject("cover").Add(new GuideChangeScreen { mDarkImg = new SceneObject("dark").Add<Image>(), mCircleImg = new SceneObject("circle").Add<Image>() });
        // The method is called by name on the given object, which is inactive here and is called
        // all the same.
        cover.PlayEffect(told.Object, nameof(Listener.Change));
        arena.Advance(0.2);
        Assert.Equal(0, told.Times);
        arena.Advance(0.2);
        Assert.Equal((1, true), (told.Times, cover.Object.IsActive));
        // The call comes between 0.2 and 0.4 seconds, while the dark image is more than half
        // opaque, so the player does not see the change. By 0.8 seconds the cover has switched
        // itself off.
        Assert.True(cover.mDarkImg.Color.A > 0.5f);
        arena.Advance(0.4);
        Assert.Equal((1, false), (told.Times, cover.Object.IsActive));
    }

    private static SceneObject Hidden(string name)
    {
        var obj = new SceneObject(name);
        obj.SetActive(false);
        return obj;
    }

    public sealed class Listener : Component
    {
        /// <summary>
        /// A count and not a flag, so that a second call would show.
        /// </summary>
        public int Times { get; private set; }

        public void Change() => Times++;
    }
}
