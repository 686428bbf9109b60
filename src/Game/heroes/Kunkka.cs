using ClientCore;
using Engine;

namespace Game;

/// <summary>Never strikes only one. His critical hits splash, and his ship takes the whole crew out of danger.</summary>
public sealed partial class Kunkka : HeroKit
{
    private const int Torrent = 8;

    /// <summary>Effects of strikes, by the number that clips pass; the ninth is the torrent.</summary>
    [Shown("playCommonEffect", 1)]
    public SceneObject[] mCommonHitList = [];
    [Shown("playSkillEffect", 3)]
    public SceneObject[] mSkillEffectList = [];
    [Shown("playSkill10SelfEffect", 4)]
    public SceneObject mSkill10Self = null!;

    public Kunkka()
    {
        mActorHeight = 1.7f;
        Skills =
        [
            new(2, onTorrent) { Range = 10, Mark = AimMark.Line, Reads = "param" },
            new(3, onXMarksTheSpot) { Range = 5, Mark = AimMark.Half, Reads = "param" },
            new(10, onGhostShip) { Range = 6, Mark = AimMark.Circle, Reads = "param effectTime effectRange (percent)" },
            new(4) { Reads = "param" },
        ];
    }

    /// <summary>Strikes three at most.</summary>
    public override void commonAttack()
    {
        var target = AttackTarget;
        Blow(0.6f, falls: false);
        var others = Enemies(Info.AttackRange + 1, 180, withInvisible: false).Where(enemy => enemy.Object != target);
        foreach (var enemy in others.Take(target is null ? 3 : 2))
            Blow(enemy.Object, 0.6f, falls: false);
    }

    public override void commonRangeAttack() => commonAttack();

    public void onTorrent()
    {
        Shake(Light);
        Splash(One, One.Range, 90);
    }

    public void onXMarksTheSpot() => Strike(Two, 120, shake: Light);

    /// <summary>The ship runs ahead; later he may not miss for a while.</summary>
    public void onGhostShip()
    {
        Strike(Ultimate, 120, shake: Light);
        // The table keeps a time in the range.
        if (Ultimate is { IsUpgraded: true } skill)
            this.GetOrAdd<mustHitState>().setState(skill.EffectRange);
    }

    // Clips call these.
    public void torrentAttack()
    {
        Shake(Light);
        Splash(One, 3);
    }

    /// <summary>Neither skills nor states reach the crew.</summary>
    public void onSkill10TwoState()
    {
        Shake(Light);
        var skill = Ultimate;
        Each(Friends(4), skill, Protect);
        ShowImmunity(skill, skill.EffectTime);
    }

    public void onSkill10ThreeState()
    {
        Shake(Light);
        Splash(Ultimate, 4, share: CriticalFactor);
    }

    public void playSkill2Effect() => Show(mCommonHitList[Torrent], 3);

    /// <summary>Each critical hit splashes on everyone in front.</summary>
    protected override void OnCritical(SceneObject? target)
    {
        if (Passive is { } skill)
            Splash(skill, 5, 120);
    }

    /// <summary>Water hurts everyone whom it reaches, but no towers.</summary>
    private void Splash(Skill skill, float radius, float angle = 360, float share = 1)
    {
        foreach (var enemy in Enemies(radius, angle))
            Hurt(enemy, skill, (int)(share * DamageOf(skill, enemy)));
    }
}
