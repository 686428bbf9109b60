namespace Game;

/// <summary>Runs in straight lines only. When nobody stops it, it stops itself, and sees stars.</summary>
public sealed class Boar : ThreatKit
{
    private bool hasMet;

    public Boar() => Skills =
    [
        new(2, onSkill2)
        {
            Warning = () => Warn(1, One.Range),
            Aims = () => Face(FindEnemy(One.Range, 360, withInvisible: false, withTowers: false)),
        },
    ];

    public void onSkill2()
    {
        hasMet = false;
        Begin(new Rush { Speed = 13, Seconds = 1.2f, Reach = 1.6f, Angle = 180, Meets = Trample, HeedsBarriers = true }, ahead: One.Range);
    }

    public override void onRushEnd()
    {
        var hasRun = IsRushing;
        base.onRushEnd();
        if (hasRun && !hasMet && mIsAlive)
            Stun(this, One);
    }

    private void Trample(ActorBase enemy)
    {
        hasMet = true;
        Hit(enemy, One, push: One.EffectNumber);
    }
}
