using ClientCore;
using Engine;

namespace Game;

/// <summary>One key of a kit: 2 and 3 for the active skills, 10 for the ultimate, 4 for the passive one.</summary>
/// <param name="Cast">What happens when the clip of the skill says so; none where the clip calls operations of its own.</param>
public sealed record KitSkill(int Key, Action? Cast = null)
{
    internal const int One = 2;
    internal const int Two = 3;
    internal const int Ultimate = 10;
    internal const int Passive = 4;

    /// <summary>
    /// The columns of its row that the skill reads; those in brackets players need not be told. A row with any other number fails
    /// the build, and so does one whose text hides a number.
    /// </summary>
    public string Reads { get; init; } = "";

    /// <summary>How far the skill reaches, in place of what the table says.</summary>
    public float? Range { get; init; }

    public AimMark Mark { get; init; }

    /// <summary>Begins where the unit stands and looks, without a target.</summary>
    public bool IsCastInPlace { get; init; }

    /// <summary>Begins like that even when a stun or silence holds the unit; the stun ends.</summary>
    public bool IsUnstoppable { get; init; }

    /// <summary>Chooses whom the skill is for and casts it, in place of aiming at an enemy.</summary>
    public Action? Begins { get; init; }

    /// <summary>
    /// Shown while the unit gathers for the skill, which plays after its charge time. The unit stands still meanwhile, and
    /// until the skill is over no state takes hold of it.
    /// </summary>
    public Func<SceneObject>? Warning { get; init; }

    /// <summary>For the passive skill: what all friends whom it reaches gain, again and again while the unit lives.</summary>
    public Action<ActorBase, Skill>? Aura { get; init; }

    /// <summary>Aims at the beginning of a charge.</summary>
    public Action? Aims { get; init; }
}
