using System.Numerics;

namespace Engine;

/// <summary>Turns all effects that play into pieces ready for drawing.</summary>
public sealed class EffectStage
{
    private readonly List<ParticleEffect> effects = [];
    private readonly EffectWriter writer = new();
    private ParticleEffect[] shown = [];
    private float[] distances = [];

    /// <summary>
    /// The pieces that a camera sees at a moment of game time, the farthest effects first. They hold until the next call.
    /// </summary>
    public ReadOnlySpan<EffectQuad> Pieces(Camera camera, double moment)
    {
        var eye = camera.Object.DrawnPose(moment);
        if (shown.Length < effects.Count)
        {
            shown = new ParticleEffect[effects.Count * 2];
            distances = new float[effects.Count * 2];
        }

        var count = 0;
        foreach (var effect in effects)
        {
            if ((camera.LayerMask >> effect.Object.Layer & 1) == 0 || effect.IsDestroyed || effect.IsStopped)
                continue;
            shown[count] = effect;
            distances[count++] = effect.SortingOrder * 10000f - Vector3.DistanceSquared(effect.Object.Position, eye.Position);
        }

        Array.Sort(distances, shown, 0, count);
        writer.Begin(eye);
        for (var i = 0; i < count; i++)
            writer.Write(shown[i], moment);
        Array.Clear(shown, 0, count);
        return writer.Pieces;
    }

    internal void Add(ParticleEffect effect) => effects.Add(effect);

    internal void Remove(ParticleEffect effect) => effects.Remove(effect);
}
