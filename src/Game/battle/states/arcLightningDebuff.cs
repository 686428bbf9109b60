namespace Game;

/// <summary>Marks a unit that lightning struck.</summary>
public class arcLightningDebuff : StateBase
{
    public void setState(float fTime)
    {
        IsDebuffState = true;
        Begin(StateKind.Debuff, fTime);
    }
}
