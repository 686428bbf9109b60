/*
 * Binds keys 2, 3 and 10 to a strike, a charge and a stomp built from inherited moves. Each attack
 * hands its enemies on to checkPassiveSkill, as landed blows do, so one roll there decides about
 * the armour.
 */
using ClientCore;

namespace Game;

/// <summary>Charges like his rams, stomps until nobody stands, and chips armour with every hit.</summary>
public sealed class IvostDreskinTamsk : ChargerKit
{
    public IvostDreskinTamsk()
    {
        // Init reads this and falls back to the object's name when it is null, so it is set here,
        // before Init runs.
        HitPool = "IvostDreskinTamsk";
        Skills =
        [
            new(2, onDoubleEdge) { Range = 4, Mark = AimMark.Half, Reads = "param effectNumber effectTime" },
            new(3, onStampede) { Range = 6, Mark = AimMark.Line, IsCastInPlace = true, Reads = "param effectTime (effectRange)" },
            new(10, onHoofStomp) { Range = 4.5f, Mark = AimMark.Circle, Reads = "param effectTime" },
            new(4) { Reads = "effectNumber effectTime percent" },
        ];
    }

    public void onDoubleEdge() => Strike(One, 120, withTowers: true, then: [ShowHit, checkPassiveSkill]);

    public void onSkill2Buff() => StrikeWithSecondEdge(checkPassiveSkill);

    public void onStampede() => StrikeNearest(checkPassiveSkill);

    /// <summary>
    /// Init writes the 6 from Skills over the skill's own range, so the charge gets 6.
    /// </summary>
    public void startRush() => Charge(Two.Range, Two.EffectRange, TrampleAndChip);

    public void onHoofStomp() => StompAround(checkPassiveSkill);

    /// <summary>The other hoof, which stuns nobody.</summary>
    public void onHoofStompEx() => Strike(Ultimate, 360, withTowers: true, shake: Heavy, then: [ShowHit, checkPassiveSkill]);

    public void playDoubleEdgeEffect() => Show(mDoubleEdgeObject, 3);

    protected override void OnBlowLanded(ActorBase target, in HitInfo blow) => checkPassiveSkill(target);

    private void TrampleAndChip(ActorBase enemy)
    {
        Trample(enemy);
        checkPassiveSkill(enemy);
    }

    /// <summary>May lower the defence of whom he hit.</summary>
    private void checkPassiveSkill(ActorBase target)
    {
        // Passive is null until learned and where the battle isn't decided, so nothing is rolled
        // there.
        if (Passive is { } skill && Rolls(skill))
            Weaken(target, skill);
    }

    /// <summary>
    /// Fits the callbacks of strikes, which also pass the skill; the roll needs only the passive
    /// one.
    /// </summary>
    private void checkPassiveSkill(ActorBase target, Skill struckWith) => checkPassiveSkill(target);
}
