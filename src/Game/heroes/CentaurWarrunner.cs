/*
 * Sets up a charging fighter whose skill table ties skills 2, 3 and 10 to area strikes built on
 * the shared charger moves. Skill 3 has two separate entries: onStampede strikes only the nearest
 * enemy, while startRush runs ahead and hits those it meets through ThrowAside. Landed blows heal
 * him through the passive.
 */
namespace Game;

/// <summary>Runs everybody down, and every blow that lands gives him breath.</summary>
public sealed class CentaurWarrunner : ChargerKit
{
    public CentaurWarrunner()
    {
        HitPool = "CentaurWarrunner";
        Skills =
        [
            new(2, onDoubleEdge) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onStampede) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param" },
            new(10, onHoofStomp) { Range = 4.5f, Mark = AimMark.Half, Reads = "param" },
            new(4) { Reads = "effectNumber" },
        ];
    }

    public void onDoubleEdge() => Strike(One, 120, withTowers: true, then: [ShowHit]);

    public void onSkill2Buff() => StrikeWithSecondEdge();

    public void onStampede() => StrikeNearest();

    public void startRush() => Charge(Two.Range, 3, ThrowAside);

    public void onHoofStomp() => Stomp(120);

    /// <summary>The other hoof strikes all around.</summary>
    public void onHoofStompEx() => Stomp(360);

    public void playDoubleEdgeEffect() => Show(mDoubleEdgeObject, 3);

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow)
    {
        // Without a passive skill, a landed blow heals nothing.
        if (Passive is { } skill)
            Heal(this, skill);
    }

    /// <summary>
    /// The 360 degree stomp covers the 120 degree arc too, so an enemy ahead can be struck by both.
    /// </summary>
    private void Stomp(float angle) => Strike(Ultimate, angle, withTowers: true, shake: Heavy, then: [ShowHit]);

    private void ThrowAside(ActorBase enemy)
    {
        Shake(Heavy);
        Hit(enemy, Two, push: 4);
    }
}
