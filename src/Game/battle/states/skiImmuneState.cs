/*
 * Starts skill immunity through Protect, shows the effect only if that reports success, and lets
 * callers move the end time either way.
 */
using Engine;

namespace Game;

/// <summary>Makes immune to skills and debuffs.</summary>
public class skiImmuneState() : ImmunityState(Held.SkillImmune)
{
    public void setState(float fTime, SceneObject? effect = null)
    {
        if (Protect(fTime))
            ShowEffectOnce("skillImmState", effect);
    }

    public void ExtendStateTime(float fTime) => mStateTime += fTime;

    public void SubStateTime(float fTime) => mStateTime -= fTime;
}
