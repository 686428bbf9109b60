using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// A monster with one great move. It gathers for it in plain sight, and the ground shows where it will strike: whoever is
/// somewhere else by then is spared.
/// </summary>
public abstract class ThreatKit : HeroKit
{
    /// <summary>Lies on the ground while it gathers; one unit wide and long.</summary>
    public SceneObject mWarning = null!;

    public override void Init()
    {
        mIsHero = false;
        base.Init();
    }

    public override void commonAttack() => Blow(0, falls: false, shakes: false);

    public override void commonRangeAttack() => commonAttack();

    /// <summary>Shows the ground as large as it is struck, however large the monster is.</summary>
    protected SceneObject Warn(float size)
    {
        mWarning.LocalScale = new Vector3(size) / Object.LocalScale;
        return mWarning;
    }
}
