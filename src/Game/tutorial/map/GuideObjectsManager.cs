/*
 * Plays the views of a map's doors as coroutines, which move the camera, switch scene objects and
 * wait in between. Both views return to the one place that SaveCameraPos keeps, so it must be
 * called before RecoverCameraPos. The camera must not follow during a view; each view lets it
 * follow again at its end.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Doors, falling rocks and views of them, for the movements of a map to call.</summary>
public sealed class GuideObjectsManager : Component
{
    private const double RockTime = 0.06;
    private const float WayBack = 0.6f;

    public SceneObject[] mRocks = [];
    /// <summary>
    /// This is what the first view hides; CloseDoor1 shows mDoor1.
    /// </summary>
    public SceneObject? mDoor0;
    public SceneObject? mDoor1;
    public SceneObject? mDoor2;
    public SceneObject? mCloseDoor1_Effect;
    public SceneObject? mCloseDoor2_Effect;

    /// <summary>The bridge, before the rocks fall.</summary>
    public SceneObject? mQiao_Effect;

    private Vector3 oldCameraPos;
    private Quaternion oldCamerarotation = Quaternion.Identity;

    private static CameraManager View => CameraManager.Instance;

    private static SceneObject? Rig => SceneManager.Instance.mGameCamera?.Object;

    public void PlayShowRocks() => Run(ShowRocks());

    /// <summary>Only the first door has a view of its own.</summary>
    public void OpenDoor(int id)
    {
        View.mCameraFollow = false;
        // For other numbers the camera stops following until something else turns that on, as the
        // end of PlayerOpenDoorAnimation2 does.
        if (id != 1)
            return;
        SaveCameraPos();
        PlayOpenDoor1();
    }

    /// <summary>
    /// Without a camera this keeps the origin and no rotation.
    /// </summary>
    public void SaveCameraPos() => (oldCameraPos, oldCamerarotation) = (Rig?.Position ?? default, Rig?.Rotation ?? Quaternion.Identity);

    public void RecoverCameraPos(float duration) => View.setCameraMoveTo(oldCameraPos, Turn.ToDegrees(oldCamerarotation), null, duration);

    public void CloseDoor1()
    {
        mDoor1?.SetActive(true);
        mCloseDoor1_Effect?.SetActive(false);
    }

    /// <summary>
    /// Unlike PlayOpenDoor2, it neither saves the camera's place nor stops the following; OpenDoor
    /// does both first.
    /// </summary>
    public void PlayOpenDoor1() => Run(PlayerOpenDoorAnimation1());

    public void PlayOpenDoor2() => Run(PlayerOpenDoorAnimation2());

    /// <summary>The player steers again, and has a friend who fights by himself.</summary>
    public void AddFriend1AI() => GameUpdate.Instance.Get<GuideFight>()?.AddFriend1AI();

    protected override void OnCreate()
    {
        foreach (var rock in mRocks)
            rock.SetActive(false);
    }

    private IEnumerator<Wait?> ShowRocks()
    {
        mQiao_Effect?.SetActive(true);
        foreach (var rock in mRocks)
        {
            // Waits before each rock, so ten rocks take 0.6 seconds.
            yield return Wait.Seconds(RockTime);
            rock.SetActive(true);
        }
    }

    private IEnumerator<Wait?> PlayerOpenDoorAnimation1()
    {
        View.setCameraMoveTo(new Vector3(67.4f, 77.1f, 31.3f), new Vector3(50, 313.4f, 0), null, 1);
        yield return Wait.Seconds(1.4);
        // Runs alongside; the view goes on after 0.3 seconds, however many rocks there are.
        PlayShowRocks();
        yield return Wait.Seconds(0.3);
        View.setCameraMoveTo(new Vector3(47.8f, 81.195f, 20.98f), new Vector3(60.8f, 327, 358.33f), null, 0.7f);
        yield return Wait.Seconds(0.7);
        View.setCameraMoveTo(new Vector3(30.6f, 83.4f, 23.3f), new Vector3(66.7f, 337.7f, 0), null, 0.7f);
        mDoor0?.SetActive(false);
        // The last move takes 0.7 of these 2 seconds, which leaves 1.3 to look.
        yield return Wait.Seconds(2);
        RecoverCameraPos(WayBack);
        yield return Wait.Seconds(1);
        View.mCameraFollow = true;
    }

    private IEnumerator<Wait?> PlayerOpenDoorAnimation2()
    {
        CloseDoor1();
        AddFriend1AI();
        View.mCameraFollow = false;
        // Comes before SaveCameraPos, so that the place saved is the one after this call.
        View.revertCameraPos();
        SaveCameraPos();
        View.setCameraMoveTo(new Vector3(45.7f, 82.8f, 48.8f), new Vector3(37, 357.4f, 0), null, 0);
        yield return Wait.Seconds(0.8);
        mCloseDoor2_Effect?.SetActive(true);
        yield return Wait.Seconds(0.5);
        mDoor2?.SetActive(false);
        yield return Wait.Seconds(1.8);
        RecoverCameraPos(WayBack);
        // As long as the way back, so that following doesn't cut into it.
        yield return Wait.Seconds(WayBack);
        View.mCameraFollow = true;
    }
}
