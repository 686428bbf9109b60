namespace Game;

/// <summary>Makes every step hurt.</summary>
public class Rupture : SkillBase
{
    public void onActorDeath()
    {
    }
}
