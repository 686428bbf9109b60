namespace Game;

/// <summary>The shell of the sand king. Nothing harms it: every blow that it stops gives him life.</summary>
public sealed class Shield : ActorBase
{
    /// <summary>Who hides in it; he says so each time.</summary>
    public SandKing? mParent { get; set; }

    /// <summary>Gives the shell the values of whom it shields.</summary>
    public void setActorInfo(ActorInfo info) => mActorInfo = new ActorInfo(info, 10000);

    /// <summary>Called by its clip.</summary>
    public void onExplode() => mParent?.shieldExplode();

    /// <summary>A blow that the shell has stopped heals whoever hides in it.</summary>
    public void Feed(in HitInfo hit)
    {
        if (mParent is not { } king || !king.SkillDict.TryGetValue(KitSkill.Two, out var skill))
            return;
        king.onHeal(king, ShareOf(hit.Damage, skill), false, true, true);
        this.GetOrAdd<hitAnim>().Flash();
    }

    protected override void OnStruck(in HitInfo hit) => Feed(hit);

    protected override void OnEnable()
    {
        base.OnEnable();
        BeginPlacement();
        isPuppetTarget = mCanAttach = true;
    }

    protected override void OnStart()
    {
    }
}
