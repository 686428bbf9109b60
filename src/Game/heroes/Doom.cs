/*
 * Ties skills 2, 3 and 10 to methods that strike an arc of 120 degrees or the full circle, and
 * makes skill 4 an aura that runs LendThirst within 30. The effect fields belong to the clip calls
 * named in their attributes.
 */
using Engine;

namespace Game;

/// <summary>Burns whoever stands before him, and lets his friends live on what they strike.</summary>
public sealed partial class Doom : HeroKit
{
    [Shown("playCommonEffect", 1)]
    public SceneObject[] mCommonEffects = [];
    [Shown("playSkill2Effect", 2)]
    public SceneObject mScorchedEarth = null!;
    [Shown("playSkill3Effects", 2)]
    public SceneObject[] mSkill3Effects = [];

    public Doom()
    {
        mActorHeight = 1.65f;
        HitPool = "Doom";
        Skills =
        [
            new(2, scorchedEarth) { Range = 6, Mark = AimMark.Half, Reads = "param" },
            new(3, lvlDeath) { Range = 4, Mark = AimMark.Circle, Reads = "param" },
            new(10, doom) { Range = 6, Mark = AimMark.Half, Reads = "param effectTime" },
            new(4) { Range = 30, Aura = LendThirst, Reads = "damage effectNumber" },
        ];
    }

    public override void commonAttack() => Blow(0.6f, falls: false);

    public void scorchedEarth() => Strike(One, 120, shake: Light, then: [ShowHit]);

    public void lvlDeath() => Strike(Two, 360, shake: Light, then: [ShowHit]);

    public void doom()
    {
        Strike(Ultimate, 120, shake: Heavy, then: [Stun, Burn]);
        // Runs after the strike, whether or not it met anybody. Without a battle or a guide fight
        // the chain of ?. skips the call.
        Battle.Current?.GuideFight?.TryCompleteStep(GuideFightEvent.UltimateCast);
    }
}
