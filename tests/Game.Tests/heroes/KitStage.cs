using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>
/// A unit that looks north, and enemies around it: "close" ahead, "left" beside it, "behind", "ahead" 4.5 away, "hidden"
/// ahead but invisible, and a "tower". A blow deals 175, skill 2 twice as much, skill 3 four and skill 10 six times.
/// </summary>
internal sealed class KitStage : IDisposable
{
    private readonly Dictionary<string, (ActorBase Unit, Vector3 Place)> others = [];
    private readonly string model;
    private readonly ActorType side;
    private readonly Skill[] skills;

    /// <param name="model">The unit's template in "heroes".</param>
    /// <param name="tune">Changes a skill before the unit gets it. Their ids are 102, 103, 110 and 104.</param>
    /// <param name="hasPassive">The unit has a skill 4.</param>
    /// <param name="own">What it has learned, in place of skills that are made for tests.</param>
    /// <param name="isOnline">A battle server decides what happens.</param>
    public KitStage(
        string model, Action<Skill>? tune = null, bool hasPassive = false, ActorType side = ActorType.AT_Self, Skill[]? own = null,
        bool isOnline = false)
    {
        (this.model, this.side) = ("heroes/" + model, side);
        Arena = new Arena(random: Dice);
        Global.isPvPBattle = isOnline;
        // Without a screen, kits have nobody to explain themselves to.
        Global.isAutoFight = true;
        skills = own ?? [Make(2, 2), Make(3, 4), Make(10, 6), .. hasPassive ? [Make(4, 1)] : (Skill[])[]];
        PlaceAgain();
        var (friend, enemy) = side == ActorType.AT_Enemy
            ? (ActorType.AT_Enemy, ActorType.AT_Friend)
            : (ActorType.AT_Friend, ActorType.AT_Enemy);
        Dummy("close", enemy, new(0, 0, 1.5f));
        Dummy("left", enemy, new(-2.2f, 0, 0.3f));
        Dummy("behind", enemy, new(0, 0, -2));
        Dummy("ahead", enemy, new(0, 0, 4.5f));
        Dummy("hidden", enemy, new(1, 0, 1.5f)).mIsInvisibleState = true;
        Dummy("friend", friend, new(0.5f, 0, -1));
        others["tower"] = (Arena.Place<DungeonTower>("tower", enemy + 2, new(-1, 0, 2), Strong), new(-1, 0, 2));

        Skill Make(int key, float factor)
        {
            var skill = new Skill(100 + key, 1, 5, 1) { Param = factor, EffectTime = 3, EffectNumber = 2000, CastTime = 2 };
            tune?.Invoke(skill);
            return skill;
        }

        ActorBase Dummy(string name, ActorType type, Vector3 at)
        {
            others[name] = (Arena.Dummy(name, type, at, Strong), at);
            return others[name].Unit;
        }
    }

    public Arena Arena { get; }

    public Dice Dice { get; } = new();

    public ActorBase Unit { get; private set; } = null!;

    public ActorBase this[string name] => others[name].Unit;

    /// <summary>Takes the unit from its pool, new or used.</summary>
    public void PlaceAgain()
    {
        Unit = Arena.Place(model, "kit", side, Vector3.Zero, Strong, skills);
        Unit.LookAtTarget(Vector3.UnitZ);
    }

    /// <summary>Brings the fallen unit back as it has become, as battles over lanes do.</summary>
    public void Return()
    {
        Unit.Info.Life = Unit.Info.MaxLife;
        Unit = ActorManager.Instance.AddActor(model, "", "kit", Vector3.Zero, -1, Unit.Info, true, false, side, null)!;
        Arena.Advance(0.02);
    }

    /// <summary>Puts everyone back to where they began.</summary>
    public void Arrange()
    {
        foreach (var (unit, place) in others.Values)
        {
            unit.isHitBackState = false;
            unit.Object.Position = place;
        }

        Unit.Object.Position = Vector3.Zero;
        Unit.LookAtTarget(Vector3.UnitZ);
    }

    /// <summary>Casts a skill, or with 1 strikes "close", and tells who suffered what: "close 350 350 stunsState, left 350".</summary>
    public string Cast(int key, double seconds = 1.5)
    {
        var first = Arena.Deeds.Count;
        if (key == 1)
            Unit.onCommonAttack(this["close"].Object, 0);
        else
            Assert.NotEqual(Unit.onSkillAttack(key, null), Unit.isCharge);
        Arena.Advance(seconds);
        var hits = Arena.Deeds.Skip(first).Where(d => d.Kind == DeedKind.Hits && d.Actor == Unit).ToLookup(static d => d.Target, static d => d.Amount);
        return string.Join(", ", others.Select(o => string.Join(' ', [o.Key, .. hits[o.Value.Unit], .. StatesOf(o.Value.Unit)]))
            .Where(static line => line.Contains(' ')));
    }

    /// <summary>
    /// Casts a skill when the unit has lost half of its life and its friend six tenths, and tells who gained what, such as
    /// "kit shield 70, friend +200000 defenseState".
    /// </summary>
    public string Help(int key)
    {
        (Unit.Info.Life, this["friend"].Info.Life) = (500_000, 400_000);
        var first = Arena.Deeds.Count;
        Cast(key);
        var heals = Arena.Deeds.Skip(first).Where(static d => d.Kind == DeedKind.Heals).ToLookup(static d => d.Target, static d => d.Amount);
        return string.Join(", ", new[] { ("kit", Unit), ("friend", this["friend"]) }.Select(Gains).Where(static line => line.Contains(' ')));

        string Gains((string Name, ActorBase Unit) one) => string.Join(' ',
        [
            one.Name, .. heals[one.Unit].Select(static life => $"+{life}"), .. ShieldsOf(one.Unit).Select(static points => $"shield {points}"),
            .. StatesOf(one.Unit).Order(StringComparer.Ordinal),
        ]);
    }

    public static IEnumerable<int> ShieldsOf(ActorBase unit) =>
        unit.mDamageNegativeMgr?.DamageNegativeDic.Values.Select(static shield => shield.mDamageNegativeNumber) ?? [];

    /// <summary>The names of the states that a unit bears.</summary>
    public static IEnumerable<string> StatesOf(ActorBase unit) => unit.Object.GetAll<StateBase>().Select(static s => s.GetType().Name);

    public void Dispose() => Arena.Dispose();

    private static void Strong(Card card) => (card.Attack, card.Life, card.CurLife) = (350, 1_000_000, 1_000_000);
}
