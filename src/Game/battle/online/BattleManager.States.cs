/*
 * Turns the server's messages about states into components, icons and effects on units.
 * onActorAddState passes through AddState, which looks the kind up in the states table: a kind
 * found there begins a component, and another goes to Mark, which only shows something.
 * onActorRemoveState splits the same way. Each unit's States set holds which kind came from which
 * skill, and EndIcons relies on it to know when an icon may go.
 */
using ClientCore;
using Engine;
using static Game.PVPStateEffectType;

namespace Game;

// What lasts on units for a while. The server tells whether something rises or falls, never by how much.
public sealed partial class BattleManager
{
    /// <summary>How each kind begins, and the component that ends it.</summary>
    private static readonly Dictionary<PVPStateEffectType, StateForm> states = new()
    {
        [T_Stunned] = Form<stunsState>(static (state, s) => state.setState(s.Skill, s.Seconds, true)),
        [T_Fear] = Form<stunsState>(static (state, s) => state.setState(s.Skill, s.Seconds, false)),
        [T_SkillImmune] = Form<skiImmuneState>(static (state, s) => state.setState(s.Seconds)),
        [T_StateImmune] = Form<stateImmuneState>(static (state, s) => state.setState(s.Seconds)),
        [T_Forbidden] = Form<forbiddenState>(static (state, s) => state.setState(s.Skill, s.Seconds, true)),
        [T_Disarm] = Form<disarmState>(static (state, s) => state.setState(-1, s.Seconds, true)),
        [T_Attack] = attackChange,
        [T_AttackPer] = attackChange,
        [T_PhysicsDefense] = defenceChange,
        [T_MagicDefense] = defenceChange,
        [T_PhysicsDefensePer] = defenceChange,
        [T_MagicDefensePer] = defenceChange,
        [T_Hit] = Form<missState>(static (state, s) => state.setState(s.Skill, s.Sign, s.Seconds)),
        [T_Dodge] = Form<dodgeState>(static (state, s) => state.setState(s.Skill, s.Sign, s.Seconds, true)),
        [T_AttackSpeed] = attackPace,
        [T_AttackSpeedPer] = attackPace,
        [T_MoveSpeed] = movePace,
        [T_MoveSpeedPer] = movePace,
        [T_Dot] = Form<poison>(static (state, s) => state.setState(s.Actor, s.Skill, s.Actor.skillCount, 0, 0, s.Seconds)),
    };

    /// <summary>
    /// A property and not a field, like the three below: static fields are set in the order they
    /// are written, so a field down here would still be null while the table above is being filled.
    /// </summary>
    private static StateForm attackChange =>
        Form<damageIncreaseState>(static (state, s) => state.setState(s.Skill, s.Seconds, s.Sign, true, true, false));

    private static StateForm defenceChange =>
        Form<defenseState>(static (state, s) => state.setState(s.Actor, s.Skill, s.Sign, s.Seconds, false, true, false));

    /// <summary>
    /// The sign is turned round for both pace states: a rise comes as 1 and is handed on as −1.
    /// </summary>
    private static StateForm attackPace =>
        Form<OffsetAttackSpeedPerState>(static (state, s) => state.setState(-s.Sign, s.Seconds, false, true, null, 0, ""));

    private static StateForm movePace =>
        Form<OffsetMoveSpeedPerState>(static (state, s) => state.setState(-s.Sign, s.Seconds, true, false, null, 0, ""));

    /// <summary>
    /// True only while onActorAddState is at work, so that code called from there can tell that the
    /// server is speaking. Whatever a unit runs in a later step sees false again.
    /// </summary>
    public bool IsTelling { get; private set; }

    [Hears(nameof(battleClient.OnActorAddState))]
    private void onActorAddState(int index, int skillID, int type, float seconds, bool bUp, int casterIndex)
    {
        IsTelling = true;
        // The finally keeps a state that throws from leaving IsTelling on for good.
        try
        {
            AddState(index, skillID, type, seconds, bUp, casterIndex);
        }
        finally
        {
            IsTelling = false;
        }
    }

    private void AddState(int index, int skillID, int type, float seconds, bool bUp, int casterIndex)
    {
        var (kind, actor, caster) = ((PVPStateEffectType)type, Find(index), Find(casterIndex));
        // Comes before the check of the unit, since the caster plays this effect and can do so
        // without a target.
        if (kind == T_SkillEffect)
        {
            caster?.onPvPApplySkillEffect(skillID, seconds, actor?.Object);
            return;
        }

        if (actor is null)
            return;
        if (!states.TryGetValue(kind, out var form))
        {
            // For these kinds skillID needn't name a skill; Mark takes it as a plain number.
            Mark(actor, kind, skillID, seconds);
            return;
        }

        // The number sent is a key into the caster's own skills, and the id found there is what
        // states and icons go by. It is −1 when the caster is unknown or has no such skill.
        var skill = caster?.SkillDict.GetValueOrDefault(skillID)?.ID ?? -1;
        // A set, so the same kind from the same skill counts once however often it is renewed, and
        // one removal is enough.
        units[index].States.Add((kind, skill));
        form.Begin(new NewState(actor, skill, seconds, bUp ? 1 : -1));
    }

    [Hears(nameof(battleClient.OnActorRemoveState))]
    private void onActorRemoveState(int index, int type)
    {
        if (Find(index) is not { } actor)
            return;
        var kind = (PVPStateEffectType)type;
        if (states.TryGetValue(kind, out var form))
        {
            // The message names no skill, so the component ends whichever skill began it, and
            // EndIcons clears each entry of that kind.
            form.End(actor);
            EndIcons(actor, units[index].States, kind);
            return;
        }

        // Buttons belong to the player's own unit. For others, or while the screen isn't open,
        // this is null and the button cases do nothing.
        var own = actor.mType == ActorType.AT_Self ? Screen : null;
        switch (kind)
        {
            case T_AphotiShield:
                actor.Object.FirstInChildren<aphoticShield>()?.burstDamage();
                break;
            case T_MedusaShield:
                actor.mPassiveSkillEffect?.SetActive(false);
                break;
            case T_CommonAtk:
                own?.SetCommBtnEffectObj(false);
                break;
            case T_BigSkill:
                own?.SetSkillBtn10QTEEffect(false);
                break;
        }
    }

    /// <summary>Icons go with what they stand for, unless their skill still does something else.</summary>
    private static void EndIcons(ActorBase actor, HashSet<(PVPStateEffectType Kind, int Skill)> running, PVPStateEffectType kind)
    {
        // Copied first, because the loop takes entries out of the set that it searches.
        foreach (var over in running.Where(state => state.Kind == kind).ToArray())
        {
            running.Remove(over);
            // If skill 7 has both stunned and poisoned a unit, the end of the stun leaves (T_Dot,
            // 7) behind and the icon stays; it goes when the poison ends too.
            if (!running.Any(state => state.Skill == over.Skill))
                actor.RemoveIcons(over.Skill);
        }
    }

    /// <summary>Kinds that only show something.</summary>
    private void Mark(ActorBase actor, PVPStateEffectType kind, int number, float seconds)
    {
        var own = actor.mType == ActorType.AT_Self ? Screen : null;
        switch (kind)
        {
            case T_Relife:
                actor.onReincarnation();
                break;
            // This kind is taken back by the same message with a number of 0, not by
            // onActorRemoveState, which has no case for it. Above 0, the number goes along with
            // the ultimate's buff.
            case T_CoupDegrace when own is not null:
                own.SetSkillBtn10QTEEffect(number > 0);
                if (actor.SkillDict.GetValueOrDefault(KitSkill.Ultimate) is not { } ultimate)
                    break;
                if (number > 0)
                    actor.addBuffNoTime(ultimate.ID, number);
                else
                    actor.removeBuffNoTime(ultimate.ID);
                break;
            // Here the number is a key into the unit's own skills, and seconds is no time: its
            // whole part goes into the buff, where T_CoupDegrace puts its number.
            case T_WraithAnger when actor.SkillDict.ContainsKey(KitSkill.Two) && actor.SkillDict.TryGetValue(number, out var skill):
                actor.addBuffNoTime(skill.ID, (int)seconds);
                break;
            case T_CommonAtk:
                own?.SetCommBtnEffectObj(true);
                break;
            case T_BigSkill:
                own?.SetSkillBtn10QTEEffect(true);
                break;
            case T_SelfExplode:
                actor.Run(actor.pvpselfExplode(seconds));
                break;
        }
    }

    /// <summary>
    /// Kinds with the same T share one component on a unit: T_Stunned and T_Fear both begin and end
    /// its stunsState. Ending looks for the component without adding it, so a removal that finds
    /// none does nothing.
    /// </summary>
    private static StateForm Form<T>(Action<T, NewState> begin) where T : StateBase, new() =>
        new(state => begin(state.Actor.GetOrAdd<T>(), state), static actor => actor.Get<T>()?.onStateEnd());

    /// <param name="Skill">The id of the skill that it comes from; −1 for none.</param>
    /// <param name="Sign">1 for a rise, −1 for a fall.</param>
    private readonly record struct NewState(ActorBase Actor, int Skill, float Seconds, int Sign);

    private sealed record StateForm(Action<NewState> Begin, Action<ActorBase> End);
}
