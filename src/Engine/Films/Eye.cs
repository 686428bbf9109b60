using System.Numerics;

namespace Engine;

/// <summary>Leads a camera from one place to another while its shot lasts.</summary>
public sealed class Eye : Component
{
    private Shot shot = null!;
    private Camera camera = null!;

    /// <summary>Where it is at the start and at the end of the shot.</summary>
    public (Vector3 From, Vector3 To) Place { get; set; }

    /// <summary>What it looks at, at the start and at the end.</summary>
    public (Vector3 From, Vector3 To) Aim { get; set; }

    /// <summary>How wide it sees at the start and at the end, in degrees.</summary>
    public (float From, float To) Opening { get; set; }

    public Easing Easing { get; set; }

    protected internal override void OnCreate() => (shot, camera) = (Object.GetInParents<Shot>()!, Get<Camera>()!);

    protected internal override void OnEnable() => OnFrame();

    protected internal override void OnFrame()
    {
        var share = Easing.At(Math.Clamp((float)(shot.Time / shot.Length), 0, 1));
        Object.LocalPosition = Vector3.Lerp(Place.From, Place.To, share);
        Object.LookAt(Vector3.Lerp(Aim.From, Aim.To, share));
        camera.FieldOfView = float.Lerp(Opening.From, Opening.To, share);
    }
}
