/*
 * Lifts a unit 2 units up and lets it down to where it began. SetActor fixes both ends of the way,
 * and OnStep heads for the upper one, flips isFalling there, heads back and then destroys the
 * component.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Throws a unit into the air.</summary>
public sealed class UpAndDown : SkillBase
{
    private const float Height = 2;

    /// <summary>How fast it goes: the share of the way that is made in a second.</summary>
    private const int offsetTime = 10;

    private CharacterController? mController;
    private Vector3 fStartPos;
    private Vector3 fEndPos;
    private bool isFalling;

    public void SetActor(SceneObject target)
    {
        // Buildings, wrecks and objects without a known actor are not thrown; the component
        // removes itself at once.
        if (target.FirstInChildren<ActorBase>() is not { IsBuilding: false, mType: not (ActorType.AT_Unknown or ActorType.AT_Wreck) } unit)
        {
            Destroy();
            return;
        }

        mController = unit.mController;
        fStartPos = Object.Position;
        fEndPos = fStartPos + Vector3.UnitY * Height;
        mbStart = true;
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        var goal = isFalling ? fStartPos : fEndPos;
        // Each step covers a share of the remaining way, so the goal is only approached: at a
        // Delta of 0.02 the rest goes 2, 1.6, 1.28. Within 0.1 counts as there.
        if (Vector3.Distance(Object.Position, goal) > 0.1f)
        {
            if (mController.Exists())
                Object.Position = Vector3.Lerp(Object.Position, goal, Clock.Delta * offsetTime);
        }
        else if (isFalling)
        {
            Destroy();
        }
        else
        {
            isFalling = true;
        }
    }
}
