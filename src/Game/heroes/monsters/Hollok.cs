using Engine;

namespace Game;

/// <summary>
/// The giant out of the sea. His fist falls where somebody stood when he raised it. When it meets nobody, it sticks between the
/// stones, and until he has it back he is open to every blow.
/// </summary>
public sealed partial class Hollok : ThreatKit
{
    /// <summary>How long his fist sticks, in seconds, and what blows do to him meanwhile.</summary>
    private const float StuckTime = 6;
    private const int OpenFactor = 5;

    /// <summary>Where his fist will come down, with the mark below it, and what it does there.</summary>
    public SceneObject mGoal = null!;
    public SceneObject mImpact = null!;

    /// <summary>Shown on him while he is open.</summary>
    public SceneObject mOpening = null!;

    /// <summary>Lies on the mole, whose stones are higher than the ground that he stands on, while he calls the tide.</summary>
    public SceneObject mTideMark = null!;

    /// <summary>What his roar does to the sea.</summary>
    [Shown("playSkill10Effect", 2)]
    public SceneObject mTide = null!;

    private bool isStuck;
    private double openUntil;

    public Hollok()
    {
        mActorHeight = 4.4f;
        Skills =
        [
            new(2, Fist) { Warning = () => Warn(2 * One.EffectRange), Aims = Aim },
            new(10, SpringTide) { IsCastInPlace = true },
        ];
    }

    /// <summary>He has no feet to walk on, and whoever reaches his hands reaches him.</summary>
    public override float BodyRadius => 2.4f;

    public bool IsOpen => Now < openUntil;

    public void Fist()
    {
        Leave(mImpact, 2);
        mImpact.Position = mGoal.Position;
        isStuck = Strike(One, EnemiesAround(mGoal, One.EffectRange, withCenter: false), push: One.EffectNumber, shake: Heavy, then: [ShowHit, Stun]).Count == 0;
    }

    /// <summary>Comes over everybody on the mole, unless somebody stuns him before.</summary>
    public void SpringTide() => Strike(Ultimate, 360, push: Ultimate.EffectNumber, shake: Heavy, then: [ShowHit, Slow]);

    public override void ShowSkillEffect(int nSkillID)
    {
        if (nSkillID == KitSkill.Ultimate)
            Show(mTideMark, Ultimate.ChargeTime);
    }

    public override void onCastEnd()
    {
        base.onCastEnd();
        mTideMark.SetActive(false);
        if (!isStuck || ActingKey != -1 || !mIsAlive)
            return;
        isStuck = false;
        openUntil = Now + StuckTime;
        Stun(this, One, StuckTime);
        Show(mOpening, StuckTime);
    }

    protected override void OnStruck(in HitInfo hit) => base.OnStruck(IsOpen ? hit with { Damage = OpenFactor * hit.Damage } : hit);

    private void Aim()
    {
        Face(FindEnemy(One.Range, 360, withInvisible: false, withTowers: false));
        mGoal.Position = SkillTarget?.Position ?? getForwardPositionByRange(BodyRadius + 2);
    }
}
