using System.Numerics;
using Engine;

namespace Game;

/// <summary>What carries the cameras of a map.</summary>
public class GameCamera : Component
{
    /// <summary>All that make up the view; the first one tells its opening.</summary>
    public Camera[] mCameraList = [];

    /// <summary>How the view follows a hero on this map: how high and how far behind him, and how many degrees it looks down.</summary>
    public float Height = 5.7f;

    /// <inheritdoc cref="Height"/>
    public float Distance = 10;

    /// <inheritdoc cref="Height"/>
    public float Angle = 26;

    /// <summary>How far from the map's middle the view may stand behind a hero; 0 for anywhere.</summary>
    public float Room;

    /// <summary>Shakes the view in ways that were made beforehand.</summary>
    public Animator? mAnimator;

    /// <summary>Lies over the scene while a skill is shown.</summary>
    public SceneObject? mSkillMask;

    private static readonly int shakeType = AnimatorGraph.ParameterId("shakeType");

    private readonly Dictionary<int, Vector3> mChildCameraPosition = [];
    private Vector3 childCameraShake;
    private double mShakeTime;

    /// <summary>In degrees.</summary>
    public float fieldOfView
    {
        get => mCameraList is [var first, ..] ? first.FieldOfView : 0;
        set
        {
            foreach (var camera in mCameraList)
                camera.FieldOfView = value;
        }
    }

    /// <summary>Shifts all cameras further, until they recover.</summary>
    public Vector3 Shake
    {
        get => childCameraShake;
        set
        {
            BackupChildShake();
            childCameraShake = value;
            foreach (var camera in mCameraList)
                camera.Object.LocalPosition += value;
        }
    }

    /// <summary>Remembers where the cameras belong, unless they are away from there already.</summary>
    public void BackupChildShake()
    {
        if (mChildCameraPosition.Count > 0)
            return;
        foreach (var camera in mCameraList)
            mChildCameraPosition[camera.Object.Id] = camera.Object.LocalPosition;
    }

    /// <summary>Puts the cameras back to where they belong.</summary>
    public void RecoverChildShake()
    {
        childCameraShake = Vector3.Zero;
        foreach (var camera in mCameraList)
        {
            if (mChildCameraPosition.TryGetValue(camera.Object.Id, out var place))
                camera.Object.LocalPosition = place;
        }

        mChildCameraPosition.Clear();
    }

    public void playShakeAnimation() => Play(1, 1.5);

    /// <summary>Shakes as when something heavy falls.</summary>
    public void playGuideShakeAnimation() => Play(2, 0.8);

    public void setSkillMask(bool bShow) => mSkillMask?.SetActive(bShow);

    protected override void OnCreate() => mAnimator ??= Get<Animator>();

    protected override void OnStep()
    {
        if (mAnimator.OrNone() is not { IsEnabled: true } animator)
            return;
        if (animator.GetInt(shakeType) is > 0 and var type)
            Tilt(type == 1 ? 0.9f : 1.6f);
        if (Clock.Time <= mShakeTime)
            return;
        animator.SetInt(shakeType, 0);
        animator.IsEnabled = false;
    }

    private void Play(int type, double seconds)
    {
        if (mAnimator.OrNone() is not { } animator)
            return;
        animator.IsEnabled = true;
        animator.SetInt(shakeType, type);
        mShakeTime = Clock.Time + seconds;
    }

    /// <param name="degrees">Dies away with the last second of a shake.</param>
    private void Tilt(float degrees)
    {
        var left = (float)Math.Clamp(mShakeTime - Clock.Time, 0, 1);
        var swing = degrees * left * left * new Vector3(MathF.Sin(left * 47), 0, MathF.Sin(left * 31));
        foreach (var camera in mCameraList)
            camera.Object.LocalDegrees = swing;
    }
}
