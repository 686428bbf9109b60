using ClientCore;

namespace World;

/// <summary>One thing that a passive skill does, or that a skill which is cast does besides its <see cref="CastEffects"/>.</summary>
public sealed class PassiveEffect
{
    public PassiveMoment When = PassiveMoment.Always;

    /// <summary>What happens; none where something lasts.</summary>
    public PassiveDeed? Does;

    /// <summary>What lasts then. Friends gain it, enemies lose it.</summary>
    public StateKind? State;
    public Whom To;

    /// <summary>Which number of the skill says how much.</summary>
    public Number By = Number.EffectNumber;

    /// <summary>Adds to that number.</summary>
    public float Plus;

    /// <summary>The only skill that it readies; 0 for all.</summary>
    public int Slot;

    /// <summary>Whose value the share is one of.</summary>
    public Measure Of;

    /// <summary>It grows with what the unit has lost of its life, or with the enemies near.</summary>
    public Growth With;

    /// <summary>The share of its life beyond which what it has lost doesn't count.</summary>
    public float UpTo = 1;

    /// <summary>Which number of the skill says how long; without one, a usual time, or until the next blow where it is about that.</summary>
    public Number Lasts = Number.EffectTime;

    /// <summary>Which number of the skill says how far; none for its range.</summary>
    public Number Within;

    /// <summary>Adds up each time, as often as the skill has targets.</summary>
    public bool AddsUp;

    /// <summary>Which number of the skill says how many such moments it takes.</summary>
    public Number Every;

    /// <summary>They are counted for each enemy.</summary>
    public bool IsOnOne;

    /// <summary>The skill's chance decides.</summary>
    public bool IsByChance;

    /// <summary>The skill rests afterwards, so that even what is always done is done now and then.</summary>
    public bool Rests;

    /// <summary>Only once the skill has grown.</summary>
    public bool IsGrown;

    /// <summary>Only while whoever it is about has less than that share of his life.</summary>
    public Number Below;

    /// <summary>Only against somebody beside whom nobody stands.</summary>
    public bool IsAlone;

    /// <summary>Only against somebody who is slow.</summary>
    public bool IsSlow;

    /// <summary>Only beside this hero.</summary>
    public int Beside;

    /// <summary>Only against that camp.</summary>
    public Card.CampType Against = Card.CampType.CT_Unknown;

    /// <summary>Only while this one of a hero of two fights, 1 or 2.</summary>
    public int Partner;

    /// <summary>It is about the hit that sets it off, before that lands.</summary>
    public bool ChangesHit => Does <= PassiveDeed.Survive;

    /// <summary>It can be more or less; everything else happens or doesn't.</summary>
    public bool HasStrength => Does is not (PassiveDeed.Critically or PassiveDeed.Refuse or PassiveDeed.Survive or PassiveDeed.Cleanse or PassiveDeed.Dispel)
        && State is not (StateKind.Stun or StateKind.RefuseSkills or StateKind.RefuseBlows);

    /// <summary>Lasts as long as the unit stands and reaches whom it is for.</summary>
    public bool IsHeld => When == PassiveMoment.Always && !Rests;

    public enum Whom
    {
        Self,

        /// <summary>Whom the unit has hit, or who has hit it.</summary>
        Other,

        /// <summary>All around, the unit itself among them.</summary>
        Friends,
        OtherFriends,
        WeakestFriend,
        Enemies,

        /// <summary>One enemy nearby.</summary>
        Enemy,

        /// <summary>The enemies beside <see cref="Other"/>.</summary>
        Neighbours
    }

    public enum Measure
    {
        Target,

        /// <summary>The same value of the unit itself.</summary>
        Own,

        /// <summary>The same value of whoever gains it, where values add up.</summary>
        Theirs,

        /// <summary>The life that the unit itself can have.</summary>
        Life,

        /// <summary>What a blow of the unit would cost the target, where that is healed.</summary>
        Blow
    }

    public enum Growth
    {
        None,
        Wounds,
        Enemies
    }

    /// <summary>A number in the row of a skill.</summary>
    public enum Number
    {
        None,
        EffectNumber,
        Damage,
        EffectDamage,
        Param,
        Targets,
        EffectTime,
        EffectRange,
        CastTime
    }

    /// <summary>The number as the row has it.</summary>
    public static float Read(Skill skill, Number number) => number switch
    {
        Number.EffectNumber => skill.EffectNumber,
        Number.Damage => skill.Damage,
        Number.EffectDamage => skill.EffectDamage,
        Number.Param => skill.Param,
        Number.Targets => skill.TargetNumber,
        Number.EffectTime => skill.EffectTime,
        Number.EffectRange => skill.EffectRange,
        Number.CastTime => skill.CastTime,
        _ => 0
    };
}
