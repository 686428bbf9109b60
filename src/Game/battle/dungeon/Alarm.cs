using Engine;

namespace Game;

/// <summary>Tells the player that something is attacked which may be far from where he fights.</summary>
internal sealed class Alarm
{
    /// <summary>The seconds until the next word.</summary>
    private const double Quiet = 10;

    private double quietUntil;

    /// <param name="name">What the player calls it.</param>
    public void Watch(ActorBase unit, string name)
    {
        var now = Runtime.Current.Clock.Time;
        if (now < quietUntil || !unit.mIsAlive || unit.Info.Life >= unit.Info.MaxLife || unit.HowLongNoLoseLife() > 0.1f)
            return;
        quietUntil = now + Quiet;
        Message.Instance.sendNotice($"Your {name} is under attack! {(long)unit.Info.Life * 100 / unit.Info.MaxLife}% is left.");
    }
}
