using Engine;

namespace Game;

/// <summary>How the winners stand before the camera, where the map has places for them.</summary>
/// <param name="view">Where the camera stands; none where it stays.</param>
/// <param name="places">By number.</param>
public sealed class VictoryPose(SceneObject? view, IReadOnlyDictionary<int, SceneObject> places)
{
    /// <summary>Wide enough for what the heroes lift above their heads.</summary>
    private const float Opening = 53;

    /// <summary>The map has a place for the camera and some for the heroes.</summary>
    public bool IsPossible => view is not null && places.Count > 0;

    public IEnumerator<Wait?> Take(IReadOnlyList<ActorBase> heroes)
    {
        if (!IsPossible)
            yield break;
        Pose(heroes);
        CameraManager.Instance.mCameraFollow = false;
        if (SceneManager.Instance.mGameCamera is { } camera)
        {
            (camera.Object.Position, camera.Object.Rotation) = (view!.Position, view.Rotation);
            camera.fieldOfView = Opening;
            camera.Object.Snap();
        }

        // Whoever was about to do something has done it by then.
        yield return null;
        Pose(heroes);
    }

    private void Pose(IReadOnlyList<ActorBase> heroes)
    {
        for (var i = 0; i < heroes.Count; i++)
            Stop(heroes[i], places.GetValueOrDefault(i));
    }

    private static void Stop(ActorBase hero, SceneObject? place)
    {
        hero.bCheckPositionY = hero.isHitBackState = false;
        hero.clearSelfCircle();
        hero.onCastEnd();
        hero.removeAllState();
        hero.Get<DamageNegativeMgr>()?.Destroy();
        hero.mStateImmuneCount = hero.mHitImmuneCount = 0;
        hero.CanMove = hero.CanAttack = false;
        if (place is null)
            return;
        (hero.Object.Position, hero.Object.Rotation) = (place.Position, place.Rotation);
        hero.Object.Snap();
    }
}
