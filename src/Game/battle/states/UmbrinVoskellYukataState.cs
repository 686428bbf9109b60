namespace Game;

/// <summary>Counts the blows of the hero who put it on.</summary>
public class UmbrinVoskellYukataState : StateBase
{
    public int mStateCount;
}
