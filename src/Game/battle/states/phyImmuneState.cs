namespace Game;

/// <summary>Makes immune to normal attacks.</summary>
public class phyImmuneState() : ImmunityState(Held.PhysicalImmune)
{
    public void setState(float fTime) => Protect(fTime);
}
