namespace Game;

/// <summary>Runs in straight lines only. When nobody stops it, it stops itself, and sees stars.</summary>
public sealed class Boar : ThreatKit
{
    /// <summary>It has run, and met nobody yet.</summary>
    private bool isDizzy;

    public Boar() => Skills =
    [
        new(2, onSkill2)
        {
            Warning = () => Warn(One.Range),
            Aims = () => Face(FindEnemy(One.Range, 360, withInvisible: false, withTowers: false)),
        },
    ];

    public void onSkill2()
    {
        Begin(new Rush { Speed = 13, Seconds = 1.2f, Reach = 1.6f, Angle = 180, Meets = Trample, HeedsBarriers = true }, ahead: One.Range);
        isDizzy = true;
    }

    public override void onRushEnd()
    {
        base.onRushEnd();
        Stagger();
    }

    public override void onCastEnd()
    {
        base.onCastEnd();
        Stagger();
    }

    private void Trample(ActorBase enemy)
    {
        isDizzy = false;
        Hit(enemy, One, push: One.EffectNumber);
    }

    /// <summary>Nothing takes hold of it before the run and the movement are over.</summary>
    private void Stagger()
    {
        if (!isDizzy || IsRushing || ActingKey != -1 || !mIsAlive)
            return;
        isDizzy = false;
        Stun(this, One);
    }
}
