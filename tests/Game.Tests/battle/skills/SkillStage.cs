using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>A caster whose skill deals 100, and some strong units around it.</summary>
internal sealed class SkillStage : IDisposable
{
    public SkillStage(ActorType side = ActorType.AT_Self)
    {
        Arena = new Arena(random: Dice);
        Caster = Arena.Place<HookedUnit>("caster", side, Vector3.Zero, static card => (card.Attack, card.Life) = (350, 100_000));
        Skill = new Skill(7, 1, 10, 5)
        {
            Param = 100 / 175f, EffectRange = 2, EffectTime = 1, EffectNumber = 3000, CastTime = 2, TargetNumber = 5, Percent = 1,
        };
    }

    public Arena Arena { get; }

    public Dice Dice { get; } = new();

    public HookedUnit Caster { get; }

    public Skill Skill { get; }

    /// <summary>What happened to whom, without the caster's name: "hits near 100".</summary>
    public IEnumerable<string> Hits => Arena.Trace.Where(static t => t.Contains(" hits ") || t.Contains(" heals ")).Select(static t => t["caster ".Length..]);

    public ActorBase Enemy(string name, float x, float z) => Unit(name, ActorType.AT_Enemy, x, z);

    public ActorBase Unit(string name, ActorType side, float x, float z) =>
        Arena.Dummy(name, side, new Vector3(x, 0, z), static card => (card.Life, card.CurLife) = (100_000, 99_000));

    /// <summary>A new object that shows an effect, as a pool gives it.</summary>
    public SceneObject Effect(float x = 0, float z = 0, string path = "shot") =>
        Place(GameManager.Instance.getActorEffect(path, GameManager.Instance.getEffect("hit"), true)!, new Vector3(x, 1, z));

    public void Dispose() => Arena.Dispose();

    private static SceneObject Place(SceneObject obj, Vector3 at)
    {
        obj.SetParent(Battle.Root);
        obj.Position = at;
        return obj;
    }
}
