using System.Numerics;
using Engine;

namespace Game;

/// <summary>A star that falls from the night sky; its light tells how rare the best hero is whom it brings.</summary>
public sealed class StarFall : Component
{
    private const float Landing = 3.4f;

    private static readonly Vector3 sky = new(-9, 12, 14);
    private static readonly Vector3 ground = new(0, 0.6f, 0);

    public SceneObject mStar = null!;
    public SceneObject mEye = null!;

    /// <summary>Break out where the star lands, by the hero's grade.</summary>
    public SceneObject[] mLights = [];

    /// <summary>Breaks out when no hero comes.</summary>
    public SceneObject mLightWhite = null!;

    private Vector3 eyePlace;
    private double begun;

    /// <param name="grade">That of the best hero, or -1.</param>
    public void Begin(int grade)
    {
        begun = Clock.Time;
        mStar.SetActive(true);
        mLightWhite.SetActive(grade < 0);
        for (var i = 0; i < mLights.Length; i++)
            mLights[i].SetActive(i == grade);
        Move();
    }

    protected override void OnCreate() => eyePlace = mEye.LocalPosition;

    protected override void OnDisable()
    {
        mStar.SetActive(false);
        mLightWhite.SetActive(false);
        foreach (var light in mLights)
            light.SetActive(false);
    }

    protected override void OnFrame() => Move();

    private void Move()
    {
        var passed = (float)(Clock.Time - begun);
        var fall = Math.Clamp(passed / Landing, 0, 1);
        var place = Vector3.Lerp(sky, ground, fall * fall);
        mStar.LocalPosition = place;
        if (fall >= 1)
            mStar.SetActive(false);

        // The view follows the star down, is thrown back where it lands, and then goes slowly towards the light.
        var since = passed - Landing;
        var shake = since is > 0 and < 0.7f ? (0.7f - since) * 0.35f * MathF.Sin(since * 60) : 0;
        mEye.LocalPosition = eyePlace + new Vector3(shake, shake * 0.6f, since > 0 ? Math.Min(since, 3) * 0.8f : 0);
        var way = place + new Vector3(0, 1.2f, 0) - eyePlace;
        mEye.LocalDegrees = new Vector3(-MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) * 180 / MathF.PI, MathF.Atan2(way.X, way.Z) * 180 / MathF.PI, 0);
    }
}
