namespace Game;

/// <summary>Keeps a share by which damage is lowered, for whoever reads it.</summary>
public class CommDamageSubPer : StateBase
{
    public float SubPer { get; set; }

    public void setState(float subPer, float effectTime, int skillID)
    {
        if (!Admits(StateKind.Buff))
            return;
        SubPer = subPer;
        Begin(StateKind.Buff, effectTime, skillID);
    }

    public override void subBuffByPercent(float percent) => Shorten(percent);
}
