/*
 * Holds the camera on one unit from construction until Dispose, which puts the view back where it
 * was. Whoever creates it must dispose of it, as the camera doesn't follow the fight again before
 * that.
 */
using System.Numerics;
using Engine;

namespace Game;

public partial class UGUI_FightUI
{
    /// <summary>Takes the view to one unit without the numbers over it, and back to the fight at its end.</summary>
    private sealed class CloseUp : IDisposable
    {
        private const int UnseenLayer = 9;
        private const float Approach = 0.5f;

        private static readonly Pose faceToFace = new(new Vector3(0, 1.16f, 5), Turn.FromDegrees(new Vector3(352.62f, 180, 0)), Vector3.One);
        /// <summary>
        /// The view starts 5 units in front of the target and glides to 2.56.
        /// </summary>
        private static readonly Pose near = faceToFace with { Position = new Vector3(0, 1.16f, 2.56f) };

        private readonly SceneObject? numbers = (GameManager.Instance.mFightFontUI as Component)?.Object;
        private readonly SceneObject? view = SceneManager.Instance.mGameCamera?.Object;
        private readonly Pose before;

        public CloseUp(SceneObject target)
        {
            // Following has to stop before the view is moved, or it would compete with the
            // close-up.
            CameraManager.Instance.mCameraFollow = false;
            numbers?.Layer = UnseenLayer;
            if (view is null)
                return;
            before = view.WorldPose;
            // A scale of one keeps a large or small target from stretching the distances.
            var place = target.WorldPose with { Scale = Vector3.One };
            view.WorldPose = faceToFace.Within(place);
            view.Snap();
            TweenWorldPosition.Begin(view, Approach, near.Within(place).Position);
        }

        public void Dispose()
        {
            if (numbers.Exists())
                numbers.Layer = Canvas.InterfaceLayer;
            if (view.Exists())
            {
                // The approach may still be running and would pull the view away from its restored
                // place.
                view.Get<TweenWorldPosition>()?.Destroy();
                view.WorldPose = before;
                view.Snap();
            }

            CameraManager.Instance.mCameraFollow = true;
        }
    }
}
