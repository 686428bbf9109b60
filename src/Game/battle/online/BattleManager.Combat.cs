/*
 * Plays out on the field what the server reports: casts, hits, healing, shields, cooldowns and
 * ground warnings. Each handler is tied to a battleClient event by its Hears attribute, finds its
 * units by index, and drops the message if the unit it concerns isn't found. The player's own hero
 * is the special case, as its casts may have begun here before the server's answer: the answer
 * then takes them back or only corrects them. Cooldowns are kept as points in time on the battle's
 * clock, and each ground mark is held by the unit that threatens with it.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

// Casts, hits and what else happens to units. The server decides all of it; here it is only seen.
public sealed partial class BattleManager
{
    private const int Attack = 1;
    private const int Revival = 5;

    /// <param name="attackSpeed">In hundredths. Not every server tells it: what can't be a pace, such as 1, stands for the usual one.</param>
    [Hears(nameof(battleClient.OnActorCastSkill))]
    private void onActorCastSkill(
        ActorCastResult result, int index, int targetIndex, int skillID, int attackSpeed, int attackStage, float oriX, float oriY, float oriZ,
        float effectPosX, float effectPosY, float effectPosZ)
    {
        if (result != ActorCastResult.CR_Ok)
        {
            Refuse(result, skillID);
            // Runs for every refusal, also for those that Refuse passes over in silence.
            TakeBack(skillID);
            return;
        }

        if (Find(index) is not { } caster)
            return;
        var target = Find(targetIndex)?.Object;
        if (caster is DungeonTower tower)
        {
            if (target is not null)
                tower.playAttack(target);
            return;
        }

        // A revival is neither turned nor replayed as a cast; its cooldown comes with
        // onActorSkillColddown.
        if (skillID == Revival)
            return;
        LookAlong(caster, oriX, oriZ);
        // Takes the caster's own height, so the aim stays level with him whatever height the
        // server sends.
        caster.SkillTargetPosition = new Vector3(effectPosX, caster.Object.Position.Y, effectPosZ);
        // Both bounds are exclusive: 150 gives 1.5, while 10 and 1000 give 1. The pace is thus
        // above zero, which the division further down needs.
        var pace = attackSpeed is > 10 and < 1000 ? attackSpeed / 100f : 1;
        // This cast is already running here, and replaying it would start it a second time. Only
        // its aim and, for the attack, its pace and rest are adjusted: at pace 1.5 the rest is two
        // thirds of AttackTime.
        if (index == CurActorIndex && IsBegun(skillID))
        {
            caster.AimReplay(skillID, target);
            if (skillID == Attack)
            {
                caster.PaceAttack(pace);
                RestFromAttack(AttackTime / pace);
            }

            return;
        }

        caster.StopRunToPoint();
        caster.ReplayCast(skillID, attackStage, target, pace);
    }

    [Hears(nameof(battleClient.OnActorDamage))]
    private void onActorDamage(int index, int casterIndex, int skillID, int value, int curLife, int maxLife, bool isCritical)
    {
        if (Find(index) is not { } target)
            return;
        var caster = Find(casterIndex);
        // The caster may be missing; the target still takes the hit, then with no caster.
        caster?.onPvPHitEffect(target, skillID);
        target.onPvPHit(caster, value, curLife, maxLife, isCritical);
    }

    [Hears(nameof(battleClient.OnActorHeal))]
    private void onActorHeal(int index, int casterIndex, int skillID, int value, int curLife, int maxLife, bool isCritical) =>
        Find(index)?.onPvPHeal(Find(casterIndex), value, curLife, maxLife, isCritical);

    [Hears(nameof(battleClient.OnNotifyActorInfoChanged))]
    private void onNotifyActorInfoChanged(ActorInfoChanged info) => Find(info.Index)?.TakeLife(info.Life, info.MaxLife);

    [Hears(nameof(battleClient.OnActorDefenseStatus))]
    private void onActorDefenseStatus(int index, int casterIndex, int type) => Find(index)?.setPvPDefenseStatus(type, Find(casterIndex));

    [Hears(nameof(battleClient.OnActorShootBullet))]
    private void onActorShootBullet(ActorBullet bullet) => Find(bullet.Index)?.onSkillShootBullet(
        Find(bullet.TargetIndex), new Vector3(bullet.StartX, bullet.StartY, bullet.StartZ), new Vector3(bullet.TargetX, bullet.TargetY, bullet.TargetZ),
        bullet.SkillID, bullet.Speed);

    [Hears(nameof(battleClient.OnHitBackProcess))]
    private void HitBackProcess(
        int actorIndex, float distance, float speed, int fram, bool fall, float fromPosX, float fromPosY, float fromPosZ, float toPosX, float toPosY, float toPosZ) =>
        Find(actorIndex)?.onPvPHitBack(distance, speed, fram, fall, new Vector3(fromPosX, fromPosY, fromPosZ), new Vector3(toPosX, toPosY, toPosZ));

    /// <param name="colddown">In milliseconds.</param>
    [Hears(nameof(battleClient.OnActorSkillColddown))]
    private void onActorSkillColddown(int index, int skillID, int colddown)
    {
        if (Find(index) is not { } actor)
            return;
        // The end of the cooldown, not what is left of it: 2500 ms at time 40 gives 42.5.
        var end = (float)(Time + colddown / 1000.0);
        if (actor.SkillDict.TryGetValue(skillID, out var skill))
        {
            // Has to be compared before the new end is stored. If 42.5 was known and 41 comes in,
            // the cooldown has been shortened, and the unit is told.
            if (end < skill.CurColdDown)
                actor.onSkillCDReduce(skillID);
            skill.CurColdDown = end;
        }
        else if (skillID == Revival)
        {
            actor.mRelifeSkill.CurColdDown = end;
        }
        else if (skillID == Attack && index == CurActorIndex)
        {
            // Wants a length in seconds, unlike the end times stored above.
            RestFromAttack(colddown / 1000.0);
        }
    }

    [Hears(nameof(battleClient.OnSynchShield))]
    private void onSynchShield(int actorIndex, int type, int value, int duration)
    {
        // Only a value of 0 is acted on, as the end of the shield.
        if (value != 0 || Find(actorIndex) is not { } actor)
            return;
        var kind = (ActorBase.eDamageNegativeType)type;
        if (kind == ActorBase.eDamageNegativeType.BreakUpExplode)
            actor.mPassiveSkillEffect?.SetActive(false);
        else if (kind == ActorBase.eDamageNegativeType.EndTimeExplode)
            actor.Object.FirstInChildren<aphoticShield>()?.burstDamage();
        actor.DoRemoveOneSheild(kind);
    }

    /// <summary>Marks the ground that a unit is about to strike, until it has struck or was stopped: then nothing is left of it.</summary>
    [Hears(nameof(battleClient.OnLookEffectPath))]
    private void onLookEffectPath(int actorIndex, float x, float y, float z, float radius)
    {
        if (Find(actorIndex) is not { } actor)
            return;
        var unit = units[actorIndex];
        // The old mark goes first, so a unit has one at most; a radius of 0 just clears it.
        unit.Threat.OrNone()?.Destroy();
        unit.Threat = radius > 0 ? GameManager.Instance.getEffect(actor.IsPlayerSide ? "YuJing_03" : "heavy_blow")?.Clone(Battle.Root) : null;

        // Another boss may still have to be stunned.
        if (IsEnemyBoss(unit) && (radius > 0 || !units.Values.Any(static other => IsEnemyBoss(other) && other.Threat.Exists())))
            Screen?.SetChargeSliderActive(radius > 0, (float)WarningTime);
        if (unit.Threat is not { } mark)
            return;
        mark.Position = OnGround(x, z);
        GroundMarks.LayDown(mark, mark.Position.Y);
        // Scaled by the diameter on all three axes: radius 3 gives 6.
        mark.LocalScale = new Vector3(radius * 2);
    }

    /// <summary>
    /// A unit without an actor doesn't match, so whoever filters by this may use Actor without a
    /// null check.
    /// </summary>
    private static bool IsEnemyBoss(OnlineUnit unit) => unit.Actor is { mIsBoss: true, IsPlayerSide: false };

    /// <summary>
    /// Tells the player why a cast was refused. A cooldown is mentioned only for skill IDs above
    /// Attack, so an attack that comes too early stays silent.
    /// </summary>
    private static void Refuse(ActorCastResult result, int skill)
    {
        if (result == ActorCastResult.CR_Forbidden)
            Message.Instance.sendNotice("Cannot use skills.", true);
        else if (result == ActorCastResult.CR_Colddown && skill > Attack)
            Message.Instance.sendNotice("Skill is on cooldown.", true);
    }
}
