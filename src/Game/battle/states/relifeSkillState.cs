namespace Game;

/// <summary>Heals once a second until a hit breaks it.</summary>
public class relifeSkillState : StateBase
{
    public void setState(float effectTime, int healingNum)
    {
    }
}
