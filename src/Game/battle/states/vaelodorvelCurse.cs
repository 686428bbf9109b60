namespace Game;

/// <summary>A curse that the next hit of the hero who laid it sets off.</summary>
public class vaelodorvelCurse : StateBase
{
    public void setState(int skillID, float skillTime) => Begin(StateKind.Debuff, skillTime, skillID);
}
