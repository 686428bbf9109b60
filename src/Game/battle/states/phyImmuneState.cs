namespace Game;

/// <summary>Makes immune to normal attacks.</summary>
public class phyImmuneState : StateBase
{
    public void setState(float fTime)
    {
    }
}
