/*
 * Turns an object that has a particle effect by a set angle between two moments. OnCreate notes
 * the resting rotation and decides whether there is anything to turn, OnFrame adds the share of
 * each frame, and Reset puts the rotation back to start over.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Turns an effect for a while.</summary>
public sealed class ParticleSelfRotating : EffectBase
{
    public float startTime;
    public float endTime;

    /// <summary>In degrees, over the whole time.</summary>
    public float angle;
    public PSRAxis axis;

    private float m_elaspe;
    private Quaternion m_initLocalQuad = Quaternion.Identity;

    public override void Reset()
    {
        if (!m_bEffected)
            return;
        m_elaspe = 0;
        Object.LocalRotation = m_initLocalQuad;
        IsEnabled = true;
    }

    protected override void OnCreate()
    {
        m_initLocalQuad = Object.LocalRotation;
        m_bEffected = Get<ParticleEffect>() is not null && MathF.Abs(angle) >= 0.01f;
        base.OnCreate();
        IsEnabled = m_bEffected;
    }

    protected override void OnFrame()
    {
        var before = m_elaspe;
        m_elaspe += Clock.Delta;
        var lasts = endTime > startTime;
        // Counts just the part of this frame between the two times: with 90 degrees from 1 to 3, a
        // frame from 0.9 to 1.1 counts 0.1 and turns 4.5.
        var turned = (lasts ? MathF.Min(m_elaspe, endTime) : m_elaspe) - MathF.Max(before, startTime);
        if (turned <= 0)
            return;
        var perSecond = lasts ? angle / (endTime - startTime) : angle;
        var around = axis switch
        {
            PSRAxis.AXIX_X => Vector3.UnitX,
            PSRAxis.AXIX_Y => Vector3.UnitY,
            _ => Vector3.UnitZ,
        };
        Object.LocalRotation *= Turn.FromDegrees(around * turned * perSecond);
        if (m_elaspe >= endTime)
            IsEnabled = false;
    }
}
