using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Lets one walk about with a model and look at it: W, A, S, D walk, the arrow keys go ahead and turn it, Q goes through its
/// blows.
/// </summary>
public class playerMove : Component
{
    private const float Speed = 5;
    private const float TurnSpeed = 150;

    private static readonly (Key Key, Vector3 Way)[] ways =
        [(Key.W, Vector3.UnitZ), (Key.S, -Vector3.UnitZ), (Key.A, -Vector3.UnitX), (Key.D, Vector3.UnitX), (Key.Up, Vector3.UnitZ)];

    protected Animator? mAnimator { get; private set; }

    protected CharacterController? mController { get; private set; }

    protected Input Input => Runtime.Single<Input>();

    public void Run(Vector3 direction)
    {
        mAnimator?.SetBool("isRun", true);
        mController?.MoveAt(direction.Unit() * Speed);
        Object.LookAt(Object.Position + direction);
    }

    /// <summary>Turns it further, by degrees.</summary>
    public void RotateTo(Vector3 angles) => Object.LocalRotation *= Turn.FromDegrees(angles);

    public void RunStop() => mAnimator?.SetBool("isRun", false);

    /// <summary>Called by the clips at the end of a blow.</summary>
    public void onCastEnd() => mAnimator?.SetInt("commonAttack", -1);

    protected override void OnCreate()
    {
        mAnimator = Object.FirstInChildren<Animator>();
        mController = Object.FirstInChildren<CharacterController>();
    }

    protected override void OnStep()
    {
        var way = Vector3.Zero;
        foreach (var (key, direction) in ways)
            way += Input.IsHeld(key) ? direction : Vector3.Zero;
        if (way == Vector3.Zero)
            RunStop();
        else
            Run(way);
        var turn = (Input.IsHeld(Key.Right) ? 1 : 0) - (Input.IsHeld(Key.Left) ? 1 : 0);
        if (turn != 0)
            RotateTo(new Vector3(0, turn * TurnSpeed * Clock.Delta, 0));
        Strike();
        Watch();
    }

    /// <summary>Answers the keys that let it fight.</summary>
    protected virtual void Strike()
    {
        if (!Input.IsHeld(Key.Q) || mAnimator is null)
            return;
        mAnimator.SetInt("randomAttack", mAnimator.GetInt("randomAttack") % 3 + 1);
        mAnimator.SetInt("commonAttack", 1);
    }

    /// <summary>Takes the camera along.</summary>
    protected virtual void Watch()
    {
        if (Camera.Main is not { } camera)
            return;
        camera.FieldOfView = 40;
        (camera.Object.Position, camera.Object.Degrees) = (Object.Position + new Vector3(0, 5.7f, -10), new Vector3(26, 0, 0));
    }
}
