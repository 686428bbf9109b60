namespace World;

// What is kept was written down as the machine's clock told the time, and that may have been wrong.
public partial class World
{
    /// <summary>In days. Nobody catches up on more: what the world does by itself rests when it has slept for longer.</summary>
    public const int Season = 60;

    private DateTimeOffset awake;

    /// <summary>Sees whether time goes on as it should since the last look.</summary>
    private void WatchClock()
    {
        var now = Clock.Now;
        if (now < awake)
            State.MoveBack(awake, now);
        else if (awake != default && now > awake.AddDays(Season) && State.Get<WorldState>() is var state && state.FirstDay != default)
            state.FirstDay = state.FirstDay.AddDays((now - awake).Days - Season);
        awake = now;
    }
}
