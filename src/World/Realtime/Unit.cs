using System.Numerics;
using ClientCore;

namespace World;

/// <summary>Somebody or something that fights on the battleground. Times are those of the <see cref="Match"/>.</summary>
/// <param name="index">Names the unit in messages, also when it comes back to life.</param>
internal sealed class Unit(int index, UnitKind kind, int side, Fighter? fighter)
{
    public const int PassiveSlot = 4;

    public int Index { get; } = index;

    /// <summary>The place of its values in the match.</summary>
    public int Kind => kind.Number;

    public BattleGame.ActorInfo Info => kind.Info;

    public Card.CampType Camp => kind.Camp;

    public Card.SubType Role => kind.Role;

    /// <summary>What its skills do.</summary>
    public SkillPart[] SkillParts { get; } = [.. kind.Effects.Select(static own => new SkillPart(own.Skill, own.Effect))];

    public int Side { get; } = side;

    /// <summary>Whose hero it is; none for towers and monsters.</summary>
    public Fighter? Fighter { get; } = fighter;

    /// <summary>What it can cast, by the number of the slot.</summary>
    public Dictionary<int, Skill> Skills { get; } = kind.Info.Skills.Where(static skill => skill.ID > 0 && SlotOf(skill) != PassiveSlot).ToDictionary(SlotOf);

    /// <summary>Stands still, and is known by its number.</summary>
    public Battlefield.Tower? Tower { get; init; }

    /// <summary>Loses one life with every hit and takes a share of others' lives, whoever they are.</summary>
    public bool CountsHits { get; init; }

    /// <summary>Gathers for its skills in plain sight, and nobody takes them lightly.</summary>
    public bool IsBoss { get; init; }

    /// <summary>Whether it comes back after its death.</summary>
    public bool Returns { get; init; }

    public float Radius { get; init; } = BattleGame.BodyRadius;

    public Vector2 Home { get; set; }

    public Vector2 Place { get; set; }

    /// <summary>A player steers it himself.</summary>
    public bool IsSteered => Fighter is { IsLed: false } fighter && fighter.Steered == this;

    /// <summary>Where a skill carries it, and when that lands.</summary>
    public (Vector2 Place, double At)? Landing { get; set; }

    /// <summary>Where players see it, or will in a moment: a skill may be carrying it there.</summary>
    public Vector2 Arrival => Landing?.Place ?? Place;

    public Vector2 Facing { get; set; }

    /// <summary>Where it runs.</summary>
    public Vector2? Goal { get; set; }

    /// <summary>Where it runs straight ahead, on its way to <see cref="Goal"/>.</summary>
    public Vector2 Corner { get; set; }

    /// <summary>Whether others know <see cref="Corner"/> already.</summary>
    public bool IsWayTold { get; set; }

    /// <summary>A slot that was pressed while the unit was busy.</summary>
    public (int Slot, double Until)? Wish { get; set; }

    /// <summary>Which of the three blows of an attack comes next.</summary>
    public int Stage { get; set; }

    /// <summary>Whom it runs after to strike.</summary>
    public Unit? Prey { get; set; }

    /// <summary>The second one of a hero of two fights.</summary>
    public bool IsSecond { get; set; }

    /// <summary>The heavy blow that it gathers for.</summary>
    public Threat? Threat { get; set; }

    public int Life { get; set; }

    public int MaxLife => Info.Life;

    public bool IsAlive => Life > 0;

    /// <summary>On the field at all; heroes of some games wait for their turn.</summary>
    public bool IsOut { get; set; } = true;

    /// <summary>Alive and on the field.</summary>
    public bool IsThere => IsAlive && IsOut;

    public double BusyUntil { get; set; }

    /// <summary>Whether it is an attack that the unit is busy with.</summary>
    public bool IsAttacking { get; set; }

    /// <summary>What it has last hit somebody for: as many plain blows, and so much life.</summary>
    public (float Blows, int Cost) LastHit { get; set; }

    public double ReturnsAt { get; set; }

    public double FellAt { get; set; }

    /// <summary>When each slot can be used again.</summary>
    public Dictionary<int, double> ReadyAt { get; } = [];

    public List<StatusEffect> StatusEffects { get; } = [];

    public bool IsStunned => Suffers(StateKind.Stun);

    /// <summary>The only one whom it turns on for now; of several who force it to, the last.</summary>
    public Unit? Taunter => StatusEffects.FindLast(static state => state is { Kind: StateKind.Taunt, By.IsThere: true })?.By;

    public float Speed => Info.MoveSpeed * Factor(StateKind.Pace);

    public float DistanceTo(Unit other) => Math.Max(0, Vector2.Distance(Place, other.Place) - Radius - other.Radius);

    /// <summary>How far a skill must reach to strike somebody: from the unit's middle, as the ring around it shows, to his edge.</summary>
    public float ReachTo(Unit other) => Math.Max(0, Vector2.Distance(Place, other.Place) - other.Radius);

    public bool Suffers(StateKind kind) => StatusEffects.Exists(state => state.Kind == kind);

    /// <summary>What all states of a kind multiply; 1 without any.</summary>
    public float Factor(StateKind kind) => Math.Clamp(1 + Sum(kind), 0.2f, 3);

    /// <summary>What all states of a kind add; 0 without any.</summary>
    public float Sum(StateKind kind)
    {
        var sum = 0f;
        foreach (var state in StatusEffects)
        {
            if (state.Kind == kind)
                sum += state.Change;
        }
        return sum;
    }

    /// <summary>Ends what lasts on the unit, and all that it was about to do.</summary>
    public void Forget()
    {
        (Goal, Prey, Wish, Threat, Landing) = (null, null, null, null, null);
        StatusEffects.Clear();
    }

    public static int SlotOf(Skill skill) => skill.ID / 100 % 100;
}
