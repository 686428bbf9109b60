/*
 * Follows a path to the target that Seek was given, and strikes when it is within reach. OnFrame
 * decides between standing, striking and walking, while the commonAttack parameter marks a strike
 * under way. onCastSkill deals the hit and CommonAttackEnd sets the parameter back to -1, which
 * lets OnFrame act again.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Walks to the dummy and strikes until it is dead.</summary>
internal sealed class ProofWarrior : Component
{
    private const float Speed = 4;
    private const float Reach = 1.5f;
    /// <summary>
    /// A mask with bit 8 set, matching the layer that ProofDummy takes in Begin.
    /// </summary>
    private const int Dummies = 1 << 8;

    private static readonly int isRun = AnimatorGraph.ParameterId("isRun");
    private static readonly int commonAttack = AnimatorGraph.ParameterId("commonAttack");

    private readonly List<Vector3> corners = [];
    private readonly List<SceneObject> struck = [];
    private ProofScene? scene;
    private SceneObject? target;

    public void Seek(ProofScene newScene, SceneObject newTarget)
    {
        (scene, target) = (newScene, newTarget);
        // The path is found once for each spawn, which is enough because a living dummy doesn't
        // move.
        Runtime.Single<Navigation>().FindPath(Object.Position, newTarget.Position, corners);
        scene.Story.Add("walks");
    }

    public void After(float seconds, Action act)
    {
        Run(Later());

        IEnumerator<Wait?> Later()
        {
            yield return Wait.Seconds(seconds);
            act();
        }
    }

    protected override void OnFrame()
    {
        var animator = Get<Animator>()!;
        // Stands still without a living target, and also during a strike, so that an attack isn't
        // restarted each frame.
        if (target is null || target.Layer != 8 || animator.GetInt(commonAttack) != -1)
        {
            animator.SetBool(isRun, false);
            return;
        }

        if (Vector3.Distance(target.Position, Object.Position) <= Reach)
        {
            animator.SetBool(isRun, false);
            Object.LookAt(target.Position with { Y = Object.Position.Y });
            animator.SetInt(commonAttack, 1);
            animator.Play("attack1");
            return;
        }

        // Drops corners closer than 0.2, but keeps the last one, because the lines below read
        // corners[0].
        while (corners.Count > 1 && Flat(corners[0]).Length() < 0.2f)
            corners.RemoveAt(0);
        animator.SetBool(isRun, true);
        Object.LookAt(Object.Position + Flat(corners[0]));
        Get<CharacterController>()!.MoveAt(Flat(corners[0]).Unit() * Speed);
    }

    /// <summary>
    /// The way to a point with the height left out, so that slopes affect neither distance nor
    /// direction.
    /// </summary>
    private Vector3 Flat(Vector3 point) => (point - Object.Position) with { Y = 0 };

    private void onCastSkill()
    {
        scene!.Story.Add("strikes");
        Object.Child("slash")!.Get<ParticleEffect>()!.Play();
        Runtime.Single<Physics>().Overlap(Object.Position, Reach, Dummies, struck);
        foreach (var dummy in struck)
            dummy.Get<ProofDummy>()?.TakeHit();
    }

    private void CommonAttackEnd() => Get<Animator>()!.SetInt(commonAttack, -1);
}
