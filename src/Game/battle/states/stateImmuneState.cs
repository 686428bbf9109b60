namespace Game;

/// <summary>Makes immune to debuffs.</summary>
public class stateImmuneState : StateBase
{
    public void setState(float fTime)
    {
    }
}
