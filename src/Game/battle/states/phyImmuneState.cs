namespace Game;

/// <summary>Makes immune to normal attacks.</summary>
public class phyImmuneState : ImmunityState
{
    public void setState(float fTime) => Protect(fTime);

    protected override ref bool Flag(ActorBase actor) => ref actor.mIsPhysicalImmune;
}
