namespace Game;

/// <summary>Refuses a number of skill hits.</summary>
public class skiImmuneCountState : StateBase
{
    public int mImmCount;
}
