using System.Numerics;
using Engine;

namespace Game;

public static partial class Global
{
    /// <summary>Moves the camera of the map for windows and tutorials, and puts it back.</summary>
    public sealed class CameraMover
    {
        // The latest one comes last.
        private readonly List<OrgStatus> mOrgStatus = [];
        private double moveEndTime;

        /// <summary>True while the camera is on its way.</summary>
        public bool IsMoveCamera => Now < moveEndTime;

        private static double Now => Runtime.Current.Clock.Time;

        private static SceneObject? Rig => SceneManager.Instance.mGameCamera?.Object;

        /// <summary>Puts the camera elsewhere at once and tells <paramref name="obj"/> so.</summary>
        /// <param name="rotat">In degrees around x, y and z.</param>
        /// <param name="duration">Without effect.</param>
        public void SetCameraMove(SceneObject? obj, Vector3 pos, Vector3 rotat, float duration)
        {
            HandBookSetCameraMove(obj, pos, rotat, duration);
            obj?.Send("OnAnimationEnd");
        }

        /// <inheritdoc cref="SetCameraMove(SceneObject?, Vector3, Vector3, float)"/>
        public void SetCameraMove(SceneObject? obj, Vector3 pos, float duration)
        {
            Place(pos, null);
            obj?.Send("OnAnimationEnd");
        }

        /// <summary>Puts the camera elsewhere at once.</summary>
        /// <inheritdoc cref="SetCameraMove(SceneObject?, Vector3, Vector3, float)"/>
        public void HandBookSetCameraMove(SceneObject? obj, Vector3 pos, Vector3 rotat, float duration) => Place(pos, rotat);

        /// <summary>Lets the camera glide to a place, from where <see cref="ResetCamera"/> does not bring it back.</summary>
        /// <param name="callFun">The operation of <paramref name="obj"/> to call at the end; empty for none.</param>
        public void SetGuideCameraMove(SceneObject? obj, Vector3 pos, float duration, string callFun)
        {
            if (Rig is not { } rig)
                return;
            var tween = TweenWorldPosition.Begin(rig, duration, pos);
            (tween.Receiver, tween.FinishMessage) = (obj, callFun);
            moveEndTime = Now + duration;
        }

        /// <summary>Puts the camera back to where it was before all moves.</summary>
        /// <param name="duration">How long others treat it as being put back, if <paramref name="RestCameraFlag"/> says that they do.</param>
        public void ResetAllCamera(float duration, bool RestCameraFlag)
        {
            if (mOrgStatus.Count == 0)
                return;
            Return(mOrgStatus[0]);
            mOrgStatus.Clear();
            if (RestCameraFlag)
                GameUpdate.Instance.DelayResetCameraFlag(duration);
        }

        /// <summary>Puts the camera back to where it was before the last move.</summary>
        public void ResetCamera(float duration)
        {
            if (mOrgStatus.Count == 0)
                return;
            Return(mOrgStatus[^1]);
            mOrgStatus.RemoveAt(mOrgStatus.Count - 1);
            if (mOrgStatus.Count == 0)
                GameUpdate.Instance.DelayResetCameraFlag(duration);
        }

        /// <summary>Another map has another camera.</summary>
        internal void Forget()
        {
            mOrgStatus.Clear();
            moveEndTime = 0;
        }

        private void Place(Vector3 position, Vector3? degrees)
        {
            if (Rig is not { } rig)
                return;
            mOrgStatus.Add(new OrgStatus(rig.Position, rig.LocalRotation));
            rig.Position = position;
            if (degrees is { } turned)
                rig.Degrees = turned;
            Settle(rig);
        }

        private void Return(OrgStatus status)
        {
            if (Rig is not { } rig)
                return;
            rig.Position = status.mPosition;
            rig.LocalRotation = status.mRotation;
            Settle(rig);
        }

        private void Settle(SceneObject rig)
        {
            if (rig.Get<TweenWorldPosition>() is { } glide)
                glide.IsEnabled = false;
            rig.Snap();
            moveEndTime = Now;
        }

        private readonly record struct OrgStatus(Vector3 mPosition, Quaternion mRotation);
    }
}
