namespace Game;

/// <summary>Lets no hit of the unit miss.</summary>
public class mustHitState : StateBase
{
    public void setState(float fTime) => Begin(StateKind.Buff, fTime);
}
