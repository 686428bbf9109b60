namespace Game;

/// <summary>A wave that has lost the sea. It rolls straight ahead and takes along whomever it meets.</summary>
public sealed class Breaker : ThreatKit
{
    public Breaker() => Skills =
    [
        new(2, Roll)
        {
            Warning = () => Warn(One.Range),
            Aims = () => Face(FindEnemy(One.Range, 360, withInvisible: false, withTowers: false)),
        },
    ];

    public void Roll() => Begin(
        new Rush { Speed = 10, Seconds = 1.2f, Reach = 1.8f, Angle = 180, Drags = true, HeedsBarriers = true, Meets = enemy => Hit(enemy, One) }, ahead: One.Range);
}
