using Engine;

namespace Game;

/// <summary>A monster that shoots, with a great move that may be meant for a single enemy: then its mark goes with him.</summary>
public abstract class ConjurerKit : ThreatKit
{
    public SceneObject mFireBall = null!;

    /// <summary>Where its shots leave from.</summary>
    public SceneObject mFireBallPos = null!;
    public SceneObject? mFireBallHitEffect;

    /// <summary>Stays below the chosen enemy, with all that marks him.</summary>
    public SceneObject? mGoal;

    private PlacedActor chosen;

    /// <summary>None once he has fallen.</summary>
    protected ActorBase? Chosen => chosen.Actor is { mIsAlive: true } enemy ? enemy : null;

    public override void commonAttack() =>
        Shoot(new Shot(mFireBall, mFireBallPos, mFireBallHitEffect) { Speed = 4, DamagesTowers = false, SetsOffPassives = false, Shakes = false });

    protected void Choose(ActorBase? enemy)
    {
        chosen = new PlacedActor(enemy);
        Face(enemy);
        FollowChosen();
    }

    protected override void OnStep()
    {
        base.OnStep();
        FollowChosen();
    }

    private void FollowChosen()
    {
        if (mGoal is { } mark && Chosen is { } enemy)
            mark.Position = enemy.Object.Position;
    }
}
