using System.Numerics;

namespace Engine;

/// <summary>An eye in the scene. It looks along its object's forward direction.</summary>
public sealed class Camera : Component
{
    /// <summary>The tag of the object that carries the main camera.</summary>
    public const string MainTag = "MainCamera";

    /// <summary>The vertical opening in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.1f;

    public float Far { get; set; } = 300;

    /// <summary>One bit a layer; 0 draws nothing.</summary>
    public int LayerMask { get; set; } = -1;

    /// <summary>Cameras with a higher depth draw over the others.</summary>
    public int Depth { get; set; }

    /// <summary>Shows its own view alone: cameras of a lower depth are not drawn while it is on.</summary>
    public bool Covers { get; set; }

    /// <summary>Shows everything without colours.</summary>
    public bool IsGrey { get; set; }

    public Color Background { get; set; } = new(0.35f, 0.55f, 0.75f);

    /// <summary>What the scene lies under; none for plain light and the background's colour.</summary>
    public Sky? Sky { get; set; }

    /// <summary>What it shows on canvases instead of on the screen; none for a camera of the screen.</summary>
    public Picture? Picture { get; private set; }

    /// <summary>Width by height of its view.</summary>
    public float Aspect => Picture is { } picture ? (float)picture.Width / picture.Height : Screen.Aspect;

    /// <summary>The first running camera on an object tagged as the main one.</summary>
    public static Camera? Main
    {
        get
        {
            // Asked in every frame, it leaves no garbage.
            var cameras = Runtime.Current.Single<Scenery>().Cameras;
            for (var i = 0; i < cameras.Count; i++)
            {
                if (cameras[i].IsRunning && cameras[i].Object.Tag == MainTag)
                    return cameras[i];
            }

            return null;
        }
    }

    /// <summary>
    /// Turns the camera from the screen to a picture that any image can show. What no camera of the scene shall see besides
    /// stands far away from it. While no image shows the picture, the camera costs nothing.
    /// </summary>
    /// <param name="width">In canvas units, like <paramref name="height"/>; the pixels are as many as the screen shows.</param>
    public Picture TakePictures(int width, int height) =>
        Picture = new Picture($"camera {Object.Id}", width, height) { Camera = this };

    /// <summary>Where a point appears: x and y from 0 to 1 from the lower left, z its distance ahead.</summary>
    public Vector3 ToView(Vector3 point, in Pose eye)
    {
        var local = Vector3.Transform(point - eye.Position, Quaternion.Conjugate(eye.Rotation));
        var half = MathF.Tan(FieldOfView * MathF.PI / 360);
        var depth = MathF.Abs(local.Z) < 1e-4f ? 1e-4f : local.Z;
        return new Vector3(
            0.5f + local.X / (depth * half * Aspect) / 2,
            0.5f + local.Y / (depth * half) / 2,
            local.Z);
    }

    public Vector3 ToView(Vector3 point) => ToView(point, Object.WorldPose);

    /// <summary>The direction from the camera through a point of the view.</summary>
    public Vector3 Through(Vector2 view)
    {
        var half = MathF.Tan(FieldOfView * MathF.PI / 360);
        var local = new Vector3((view.X * 2 - 1) * half * Aspect, (view.Y * 2 - 1) * half, 1);
        return Vector3.Transform(Vector3.Normalize(local), Object.Rotation);
    }

    protected internal override void OnEnable() => Runtime.Single<Scenery>().Add(this);

    protected internal override void OnDisable() => Runtime.Single<Scenery>().Remove(this);
}
