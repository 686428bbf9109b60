using System.Numerics;
using Engine;

namespace Game;

/// <summary>A unit of a battle that the battle server decides.</summary>
internal sealed class OnlineUnit(ActorBase actor)
{
    private readonly PlacedActor unit = new(actor);

    /// <summary>None once the unit is gone.</summary>
    public ActorBase? Actor => unit.Actor;

    /// <summary>How far the server has the unit from where it is shown. It goes there by and by.</summary>
    public Vector3 Drift { get; set; }

    /// <summary>What the server lets last on the unit, and the ids of the skills that it comes from.</summary>
    public HashSet<(PVPStateEffectType Kind, int Skill)> States { get; } = [];

    /// <summary>The ground that the unit is about to strike.</summary>
    public SceneObject? Threat { get; set; }
}
