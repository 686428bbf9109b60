using Engine;

namespace Game;

/// <summary>Tells the player that something is attacked which may be far from where he fights.</summary>
internal sealed class Alarm
{
    /// <summary>The seconds until the next word.</summary>
    private const double Quiet = 10;

    /// <summary>How many percent must be lost before the same is said again.</summary>
    private const int WorthAWord = 15;

    private readonly Dictionary<string, int> told = [];
    private double quietUntil;

    /// <param name="name">What the player calls it.</param>
    public void Watch(ActorBase unit, string name)
    {
        var now = Runtime.Current.Clock.Time;
        if (now < quietUntil || !unit.mIsAlive || unit.Info.Life >= unit.Info.MaxLife || unit.HowLongNoLoseLife() > 0.1f)
            return;
        var left = (int)((long)unit.Info.Life * 100 / unit.Info.MaxLife);
        if (left > told.GetValueOrDefault(name, int.MaxValue) - WorthAWord)
            return;
        told[name] = left;
        quietUntil = now + Quiet;
        Message.Instance.sendNotice($"Your {name} is under attack, at {left}% of its life!", true);
    }
}
