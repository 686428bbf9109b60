namespace Game;

/// <summary>Makes immune to debuffs.</summary>
public class stateImmuneState : ImmunityState
{
    public void setState(float fTime) => Protect(fTime);

    protected override ref bool Flag(ActorBase actor) => ref actor.mIsStateImmune;
}
