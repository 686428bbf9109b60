/*
 * Strikes around himself, keeps up a zone that pulses, and drops late strikes on random spots; the
 * zone and the late strikes run as routines that wait between their steps. The skill table starts
 * onSkill2, onSkill3 and onSkill10, while onSkill2Ex and oneSkill10 are public entries outside it.
 * The ultimate deals its hits with skill One, and IsStrong, read from One as well, decides their
 * push, effect, pool and number. A late strike is taken from a pool, placed, used as the centre of
 * its damage and given back last.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Calls the weather down: on those around him, on a place that heals his friends, and wherever it likes.</summary>
public sealed partial class Nessaro : HeroKit
{
    private const float StrikeRadius = 3;
    private const float UltimateRadius = 4;
    private const float ZoneRadius = 4;
    /// <summary>
    /// The odd 0.1 lets the zone pulse at 0, 2, 4 and so on up to 12 seconds, seven times, as long
    /// as the waits together overrun by less than that.
    /// </summary>
    private const float ZoneTime = 12.1f;
    private const float ZonePeriod = 2;

    [Shown("playSkill2Effect", 3)]
    public SceneObject mSkill2Self = null!;

    /// <summary>A late strike of the ultimate, and the stronger one that strikes twice.</summary>
    public SceneObject mSkill2Hit = null!;
    public SceneObject mSkill10Hit = null!;
    [Shown("playSkill3SelfEffect", 2)]
    public SceneObject mSkill3Self = null!;

    /// <summary>The place that hurts enemies and heals friends.</summary>
    public SceneObject mSkill3Cast = null!;

    /// <summary>Late strikes land around it.</summary>
    public SceneObject mSkill10TargetObj = null!;

    public Nessaro()
    {
        mActorHeight = 1.7f;
        HitPool = "Nessaro";
        CommonEffectTime = 1.5f;
        Skills =
        [
            new(2, onSkill2) { Range = 3, Mark = AimMark.Circle, Reads = "param effectTime (castTime effectRange)" },
            new(3, () => Run(onSkill3())) { Range = 6, Mark = AimMark.Circle, IsCastInPlace = true, Reads = "param" },
            new(10, onSkill10) { Range = 4, Mark = AimMark.Circle, Reads = "(effectRange)" },
            new(4) { Reads = "damage effectNumber" },
        ];
    }

    /// <summary>
    /// False as well when he has no skill One, so callers need no check of their own.
    /// </summary>
    private bool IsStrong => mSkillDict.TryGetValue(KitSkill.One, out var skill) && skill.CastTime != 0;

    public void onSkill2() => Strike(One, Enemies(StrikeRadius), shake: Heavy, then: [Stun, ShowHit]);

    /// <summary>The second strike stuns nobody.</summary>
    public void onSkill2Ex() => Strike(One, Enemies(StrikeRadius), shake: Heavy, then: [ShowHit]);

    public void onSkill10()
    {
        Shake(Heavy);
        foreach (var enemy in Enemies(UltimateRadius))
            Hit(enemy, One, push: IsStrong ? 1 : null);
    }

    /// <summary>One more strike of the ultimate, a while later.</summary>
    public void oneSkill10(float sec) => Run(StrikeLater(sec));

    /// <summary>
    /// The number -1 only shows a strike at the target position and hurts nobody here; other
    /// numbers go to the base.
    /// </summary>
    public override bool processPvPSkills(int nSkillID, SceneObject? target)
    {
        if (nSkillID != -1)
            return base.processPvPSkills(nSkillID, target);
        Shake(Heavy);
        if (ShowStrike(SkillTargetPosition) is { } strike)
            RestStrike(strike);
        return true;
    }

    private IEnumerator<Wait?> onSkill3()
    {
        var skill = Two;
        Leave(mSkill3Cast, ZoneTime);
        // Must follow Leave, which puts the effect where he stands; the pulses below measure from
        // this position.
        mSkill3Cast.Position = ChoosePlace(skill.Range);
        // His death ends the zone too, but is noticed only when the next pulse is due.
        for (var end = Now + ZoneTime; Now <= end && mIsAlive;)
        {
            foreach (var enemy in EnemiesAround(mSkill3Cast, ZoneRadius))
                Hurt(enemy, skill);
            foreach (var friend in FriendsAround(mSkill3Cast, ZoneRadius))
                Heal(friend, HealOf(skill));
            yield return Wait.Seconds(ZonePeriod);
        }
    }

    /// <summary>Where a friend stands, or else an enemy, or else he himself.</summary>
    private Vector3 ChoosePlace(float range)
    {
        // No dice in PvP: the zone goes to the skill's target, or to himself without one.
        if (Global.isPvPBattle)
            return (SkillTarget ?? Object).Position;
        var near = Friends(range, withSelf: false);
        if (near.Count == 0)
            near = Enemies(range, withInvisible: false);
        return near.Count == 0 ? Object.Position : near[Runtime.Random.Next(near.Count)].Object.Position;
    }

    /// <summary>Wounded, he heals better.</summary>
    protected override int HealOf(Skill skill)
    {
        // The bonus counts in ten-thousandths: with a passive Damage of 5000, a heal of 200
        // becomes 300. Fractions are cut off.
        var heal = base.HealOf(skill);
        return Passive is { } passive && IsBelow(this, passive.EffectNumber)
            ? (int)((1 + passive.Damage / 10000f) * heal)
            : heal;
    }

    private IEnumerator<Wait?> StrikeLater(float seconds)
    {
        yield return Wait.Seconds(seconds);
        var spread = Ultimate.EffectRange;
        // Read after the wait, so the strike follows wherever the target object is by then.
        var place = mSkill10TargetObj.Position + new Vector3(Anywhere(), 0, Anywhere());
        Shake(Heavy);
        // Without an effect object there is no centre to measure from, so the strike deals no
        // damage either.
        if (ShowStrike(place) is not { } strike)
            yield break;
        StrikeAround(strike);
        if (IsStrong)
        {
            yield return Wait.Seconds(1.7);
            StrikeAround(strike);
        }

        // Only after the last hit, since StrikeAround still needs the object's position.
        RestStrike(strike);

        // Even between -spread and +spread: a draw of 0.25 with a spread of 4 gives -2. Drawn for
        // each axis, it fills a square, not a circle.
        float Anywhere() => (2 * Runtime.Random.NextSingle() - 1) * spread;
    }

    private void StrikeAround(SceneObject strike)
    {
        var skill = One;
        foreach (var enemy in EnemiesAround(strike, skill.EffectRange))
        {
            Hit(enemy, skill);
            if (!IsStrong)
                ShowHit(enemy);
        }
    }

    private SceneObject? ShowStrike(Vector3 place)
    {
        if (GameManager.Instance.getActorEffect(StrikePool, IsStrong ? mSkill10Hit : mSkill2Hit, true) is not { } strike)
            return null;
        strike.SetParent(Battle.Root);
        strike.Position = place;
        return strike;
    }

    /// <summary>
    /// Taking and giving back must use the same name, so both go through here.
    /// </summary>
    private string StrikePool => IsStrong ? "Nessaro_10hit" : "Nessaro_2hit";

    private void RestStrike(SceneObject strike) => GameManager.Instance.recycleActorEffectDelay(StrikePool, strike, 2);
}
