/*
 * Keeps a slot for each rune place of the field, which holds either a lying rune or the time when
 * the next one is due. Step fills an empty slot with a random kind once its time has come, or
 * looks for a hero near enough to a lying rune. Taking one empties the slot, restarts the rest and
 * applies the effect through Use.
 */
using System.Numerics;
using static ClientCore.BattleClient;
using static ClientCore.Rune;

namespace World;

/// <summary>Lays runes on their places again and again. The first hero who comes by takes one, and it helps him at once.</summary>
internal sealed class RuneLayer(Match match)
{
    private const double RestTime = 30;
    private const float Reach = 1.5f;
    private const float HealShare = 0.33f;

    /// <summary>What a rune does and for how long.</summary>
    private static readonly (RuneType Type, StateKind? Kind, float Change, int Seconds)[] Kinds =
    [
        (RuneType.RT_Attack, StateKind.Attack, 0.3f, 15),
        (RuneType.RT_Defence, StateKind.Defence, 2, 8),
        (RuneType.RT_Recover, null, 0, 3),
        (RuneType.RT_Speed, StateKind.Pace, 0.4f, 12)
    ];

    /// <summary>
    /// Index into Kinds, null while the place is empty; Describe throws on null.
    /// </summary>
    private readonly int?[] lying = new int?[match.Field.Runes.Count];
    /// <summary>
    /// Counted in match.Fought, so the first runes come at 30.
    /// </summary>
    private readonly double[] next = [.. match.Field.Runes.Select(static _ => RestTime)];

    public void Greet(Fighter fighter)
    {
        for (var place = 0; place < lying.Length; place++)
        {
            if (lying[place] is not null)
                match.Tell(Describe(place), fighter);
        }
    }

    public void Step()
    {
        for (var place = 0; place < lying.Length; place++)
        {
            // A step either lays or gives away, so a new rune can be taken from the next step on.
            // It lies until somebody takes it.
            if (lying[place] is null && match.Fought >= next[place])
            {
                lying[place] = match.Random.Next(Kinds.Length);
                match.Tell(Describe(place));
            }
            else if (lying[place] is { } kind && match.Units.Find(unit => unit is { Fighter: not null, IsThere: true } && Vector2.Distance(unit.Place, PlaceOf(place)) < Reach) is { } finder)
            {
                lying[place] = null;
                next[place] = match.Fought + RestTime;
                match.Tell(new S2C_RuneEat { ActorIndex = finder.Index, RunePointIndex = place, Runetype = (int)Kinds[kind].Type });
                Use(finder, kind);
            }
        }
    }

    /// <summary>
    /// Pace 0.4 alone makes the unit 1.4 times as fast until Now + 12. A kind without a state heals
    /// at once, 333 of 1010 life, and its seconds only go into the message.
    /// </summary>
    private void Use(Unit unit, int kind)
    {
        var (type, state, change, seconds) = Kinds[kind];
        match.Tell(new S2C_RuneUse { ActorIndex = unit.Index, Runetype = (int)type, LastTime = seconds });
        if (state is { } lasting)
            match.Afflict(unit, new StatusEffect(lasting, unit, Match.AttackSlot, change, match.Now + seconds));
        else
            match.Heal(unit, unit, Match.HealSlot, (int)(unit.MaxLife * HealShare));
    }

    private S2C_RuneRefresh Describe(int place) =>
        new() { RunePointIndex = place, Runetype = (int)Kinds[lying[place]!.Value].Type, PosX = PlaceOf(place).X, PosZ = PlaceOf(place).Y };

    private Vector2 PlaceOf(int place) => match.Field.Runes[place].ToVector();
}
