namespace World;

// What is kept was written down as the machine's clock told the time, and that may have been wrong. When the clock goes back,
// nobody can tell whether it was ahead or is behind now. So what is kept goes back with it, and returns if the clock does.
public partial class World
{
    /// <summary>In days. Nobody catches up on more: what the world does by itself rests when it has slept for longer.</summary>
    public const int Season = 60;

    /// <summary>Clocks are set by hand: a jump that takes back another one may be a little shorter than that.</summary>
    private const double Nearly = 0.98;

    /// <summary>Whoever is away for less can't be told from a clock that is put forward again.</summary>
    private static readonly TimeSpan LeastJump = TimeSpan.FromDays(1);

    private DateTimeOffset awake;
    private TimeSpan passed;

    /// <summary>Whether a round that a player has begun is still played. One that the clock has gone back from is, until the calendar begins another.</summary>
    internal bool GoesOn(int round, Func<DateTime, int> roundAt)
    {
        var present = roundAt(Clock.Now.DateTime);
        return round == present || round > present && State.Look<WorldState>("")?.StepsBack is [.., var step] && roundAt(step.To.DateTime) == present;
    }

    /// <summary>Sees whether time goes on as it should since the last look.</summary>
    private void WatchClock()
    {
        var (now, before) = (Clock.Now, passed);
        passed = Clock.Passed;
        if (awake != default && (now < awake || now - awake >= LeastJump * Nearly))
        {
            var state = State.Get<WorldState>();
            state.StepsBack.RemoveAll(step => step.To + step.By <= awake);
            state.Sleeps.RemoveAll(sleep => sleep.Until + sleep.Length <= awake);
            while (state.StepsBack is [.., var step] && now - awake - (passed - before) >= step.By * Nearly)
                TakeBack(state, step);
            if (now < awake)
                GoBack(state, now);
            else
                WakeUp(state, now);
            state.Now = now;
        }
        awake = now;
    }

    private void WakeUp(WorldState state, DateTimeOffset now)
    {
        WorldState.Sleep sleep = new(awake, now);
        state.Sleeps.Add(sleep);
        if (sleep.Length.TotalDays > Season && state.FirstDay != default)
            state.FirstDay = state.FirstDay.AddDays((now.Date - awake.Date).Days);
    }

    private void GoBack(WorldState state, DateTimeOffset now)
    {
        var (by, days) = (awake - now, (awake.Date - now.Date).Days);
        if (by < LeastJump)
        {
            State.Move(new Times(-by, -days, now, Clock.Today));
            return;
        }

        // A sleep that the clock returns into may have been its jump ahead: then all before it was right, and stays.
        // Otherwise the whole past moves, or its days would fall on each other and never come apart again.
        var sleep = state.Sleeps.Find(sleep => now < sleep.Until && sleep.Length >= by * Nearly);
        var since = sleep is null ? default : sleep.Length > by ? sleep.From : (sleep.Until - by).AddSeconds(-1);
        WorldState.StepBack step = new(now, by, days, since, KeepsAge: sleep is null || sleep.Length.TotalDays > Season);
        Move(state, step, sleep is null ? new Times(-by, -days) : new Times(-by, -days, now, Clock.Today));
        state.StepsBack.Add(step);
    }

    private void TakeBack(WorldState state, WorldState.StepBack step)
    {
        state.StepsBack.RemoveAt(state.StepsBack.Count - 1);
        var lastThatStayed = step.Since.Date < step.To.Date ? step.Since.Date : step.To.Date.AddDays(-1);
        Move(state, step, new Times(step.By, step.Days, step.Since, DateOnly.FromDateTime(lastThatStayed)));
        awake += step.By;

        // The clock may only be ahead once more.
        if (step.Since != default)
            state.Sleeps.Add(new(step.Since, step.To + step.By));
    }

    private void Move(WorldState state, WorldState.StepBack step, Times times)
    {
        // The sleeps and the steps that are remembered go along too: they are part of the past.
        var firstDay = state.FirstDay;
        State.Move(times);
        state.FirstDay = step.KeepsAge && firstDay != default ? firstDay.AddDays(times.Days) : firstDay;
        if (step.Since != default)
            return;
        foreach (var player in residents.Values.Where(static player => player.Exists))
            player.Feature<MonthCards>().Move(times.Days);
    }
}
