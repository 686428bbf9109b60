namespace Game;

/// <summary>Marks a unit that a snowball rolls over.</summary>
public class SnowballState : StateBase
{
    public void SetState(float fTime) => Begin(StateKind.Debuff, fTime);
}
