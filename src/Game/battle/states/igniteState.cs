namespace Game;

/// <summary>Marks a unit that burns.</summary>
public class igniteState : StateBase
{
    public void setEffect(float fStateTime) => Begin(StateKind.Debuff, fStateTime);

    public override void subBuffByPercent(float percent) => Shorten(percent);
}
