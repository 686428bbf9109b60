using System.Numerics;

namespace Engine;

/// <summary>The first thing that a ray meets.</summary>
/// <param name="Normal">Points away from the surface that was hit.</param>
public readonly record struct RayHit(SceneObject Object, Vector3 Point, Vector3 Normal, float Distance);
