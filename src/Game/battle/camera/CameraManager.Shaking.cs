using System.Numerics;

namespace Game;

// Shakes of the whole rig, which the view recovers from by following, and of its cameras alone.
public sealed partial class CameraManager
{
    private bool camShake;
    private bool isShakeChildCamera;
    private float camShakeTime;
    private float camShakeTimeElapsed;
    private float camShakeMag;
    private float camShakeFactor;

    /// <summary>How far the rig is from where it would be without shakes.</summary>
    private Vector3 camShakeShift;

    /// <summary>Shakes the view, in place of a shake that still runs.</summary>
    /// <param name="shakeCnt">How often it swings.</param>
    /// <param name="shakeChildCamera">Shakes the cameras and leaves the rig where it is.</param>
    public void ShakeCamera(float magnitude, float time, int shakeCnt, bool shakeChildCamera)
    {
        if (isShakeChildCamera)
            Rig?.RecoverChildShake();
        (camShakeMag, camShakeTime, camShakeTimeElapsed, camShakeFactor) = (magnitude, time, 0, shakeCnt * MathF.Tau);
        (camShake, isShakeChildCamera) = (!shakeChildCamera, shakeChildCamera);
    }

    public void CamShakeUpdate()
    {
        if (Rig is not { } rig || Battle.Current?.mainCharacter is null || !GoesOn(out var share))
            return;
        if (share > 1)
        {
            camShake = false;
            EndShake(rig);
            return;
        }

        var swing = SwingAt(share);
        rig.fieldOfView += 6 * swing;
        rig.Object.LocalPosition += new Vector3(swing, -swing, 0);
        camShakeShift += new Vector3(swing, -swing, 0);
    }

    public void CamShakeChildUpdate()
    {
        if (Rig is not { } rig || !GoesOn(out var share))
            return;
        if (share > 1)
        {
            rig.RecoverChildShake();
            isShakeChildCamera = false;
            return;
        }

        var swing = SwingAt(share);
        rig.fieldOfView += 10 * swing;
        rig.Shake = new Vector3(swing, -swing, 0);
    }

    /// <summary>Puts the view to where it belongs when it follows somebody.</summary>
    public void revertCameraPos() => Revert(Framing);

    /// <inheritdoc cref="revertCameraPos"/>
    public void revertRecordCameraPos() => Revert(FilmFraming);

    /// <summary>Takes back what shakes have added and no more: the view may be on its way after a running hero.</summary>
    private void EndShake(GameCamera rig)
    {
        if (mCameraFollow && Followed is not null)
        {
            rig.Object.Position -= camShakeShift;
            rig.fieldOfView = mFieldView;
        }

        camShakeShift = default;
    }

    private void Revert((Vector3 Offset, float Angle) framing)
    {
        if (Followed is { } hero)
            Place(hero.Position + framing.Offset, framing.Angle);
    }

    /// <summary>Time passes in slow motion as well, but nothing shakes.</summary>
    private bool GoesOn(out float share)
    {
        camShakeTimeElapsed += runtime.Clock.Delta;
        share = camShakeTime > 0 ? camShakeTimeElapsed / camShakeTime : float.PositiveInfinity;
        return runtime.Clock.CurrentScale >= 1;
    }

    private float SwingAt(float share) => share * MathF.Sin(share * camShakeFactor) * camShakeMag;
}
