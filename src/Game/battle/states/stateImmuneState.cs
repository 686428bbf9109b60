namespace Game;

/// <summary>Makes immune to debuffs.</summary>
public class stateImmuneState() : ImmunityState(Held.StateImmune)
{
    public void setState(float fTime) => Protect(fTime);
}
