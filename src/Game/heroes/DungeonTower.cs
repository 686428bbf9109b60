namespace Game;

/// <summary>A tower of a map with lanes.</summary>
public class DungeonTower : ActorBase
{
    /// <summary>The tower that the battle is about.</summary>
    public bool mIsBase;

    /// <summary>How near an attacker must come, in place of the width of a body.</summary>
    public float mBuildHalfWidth;

    public override float BodyRadius => mBuildHalfWidth;

    /// <summary>A hero of the tower's side is attacked close by.</summary>
    public void onOurHeroBeAttack(ActorBase attacker)
    {
    }
}
