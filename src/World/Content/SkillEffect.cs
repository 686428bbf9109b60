using ClientCore;

namespace World;

/// <summary>One thing that a skill does to somebody on the battle server, whether it is cast or acts by itself.</summary>
public sealed class SkillEffect
{
    public SkillMoment When = SkillMoment.Always;

    /// <summary>What happens; none where something lasts.</summary>
    public SkillDeed? Does;

    /// <summary>What lasts then. Friends gain it, enemies lose it.</summary>
    public StateKind? State;
    public Whom To;

    /// <summary>Which number of the skill says how much.</summary>
    public Number By = Number.EffectNumber;

    /// <summary>How often that number counts; below 0 where friends lose it, or the unit harms itself.</summary>
    public float Times = 1;

    /// <summary>Adds to it.</summary>
    public float Plus;

    /// <summary>The only skill that it readies; 0 for all.</summary>
    public int Slot;

    /// <summary>Whose value the share is one of.</summary>
    public Measure Of;

    /// <summary>It grows with what the unit has lost of its life, with the enemies near, or counts for each target that the skill has.</summary>
    public Growth With;

    /// <summary>The share of its life beyond which what it has lost doesn't count.</summary>
    public float UpTo = 1;

    /// <summary>Which number of the skill says how long. What has no time ends with what it is for: a shield that breaks, or the next blow.</summary>
    public Number Lasts = Number.EffectTime;

    /// <summary>Adds to that time.</summary>
    public float Seconds;

    /// <summary>Which number of the skill says how many blows, or skills, it serves before it ends: those that hurt more, or do nothing.</summary>
    public Number Uses;

    /// <summary>Which number of the skill says how far; none for its range.</summary>
    public Number Within;

    /// <summary>How far friends gain it, where that is nearer or farther than the skill strikes.</summary>
    public float Reach;

    /// <summary>Adds up each time; at most as often as the skill has targets, if it has any.</summary>
    public bool AddsUp;

    /// <summary>Which number of the skill says how many such moments it takes.</summary>
    public Number Every;

    /// <summary>They are counted for each enemy.</summary>
    public bool IsOnOne;

    /// <summary>Which number of the skill says how likely it is; without one it is sure.</summary>
    public Number Chance;

    /// <summary>The skill rests afterwards, so that even what is always done is done now and then.</summary>
    public bool Rests;

    /// <summary>Only once the skill has grown.</summary>
    public bool IsGrown;

    /// <summary>Only while whoever it is about has less than that share of his life.</summary>
    public Number Below;

    /// <summary>Only against somebody beside whom nobody stands.</summary>
    public bool IsAlone;

    /// <summary>Only against somebody who suffers from that.</summary>
    public StateKind? Ill;

    /// <summary>Only beside this hero.</summary>
    public int Beside;

    /// <summary>Only against that camp.</summary>
    public Card.CampType Against = Card.CampType.CT_Unknown;

    /// <summary>Only against heroes and monsters of that role.</summary>
    public Card.SubType Role = Card.SubType.ST_Unknown;

    /// <summary>Only while this one of a hero of two fights, 1 or 2.</summary>
    public int Partner;

    /// <summary>It is about the hit that sets it off, before that lands.</summary>
    public bool ChangesHit => Does <= SkillDeed.Survive;

    /// <summary>It can be more or less; everything else happens or doesn't.</summary>
    public bool HasStrength => Does is not (SkillDeed.Critically or SkillDeed.Refuse or SkillDeed.Survive or SkillDeed.Cleanse or SkillDeed.Dispel)
        && State is not (StateKind.Stun or StateKind.Silence or StateKind.Taunt or StateKind.RefuseSkills or StateKind.RefuseBlows);

    /// <summary>It gives life, or stands for it: the share is one of the life that the target can have.</summary>
    public bool IsLife => Does == SkillDeed.Heal || State is StateKind.Shield or StateKind.Mend;

    /// <summary>Lasts as long as the unit stands and reaches whom it is for.</summary>
    public bool IsHeld => When == SkillMoment.Always && !Rests;

    /// <summary>Lasts for a time, or until it has been of use.</summary>
    public bool Passes => State is not (null or StateKind.Life) && !IsHeld;

    /// <summary>Nothing but time ends it.</summary>
    public bool NeedsTime => Passes && State is not (StateKind.Shield or StateKind.NextBlow)
        && !(Lasts == Number.None && State is StateKind.RefuseBlows or StateKind.RefuseSkills);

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

        /// <summary>The life that the unit itself has left.</summary>
        Left,

        /// <summary>The unit's own attack, for what heals or absorbs.</summary>
        Attack,

        /// <summary>Nobody's: the skill counts points of life or defence.</summary>
        Points,

        /// <summary>The whole rest of each skill that is readied.</summary>
        Rest,

        /// <summary>What the hit that sets it off has cost; for what hurts, as many plain blows as that was worth.</summary>
        Hit
    }

    public enum Growth
    {
        None,
        Wounds,
        Enemies,
        Targets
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
        CastTime,
        Percent
    }

    public bool Reads(Number number) => number == By && HasStrength || number == Lasts && Passes || number == Number.Targets && (AddsUp || With is Growth.Enemies or Growth.Targets)
        || number == Within || number == Uses || number == Every || number == Below || number == Chance;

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
        Number.Percent => skill.Percent,
        _ => 0
    };
}
