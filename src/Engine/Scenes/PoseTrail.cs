namespace Engine;

/// <summary>The last few poses of an object with the game time of each, so that drawing can glide between them.</summary>
internal sealed class PoseTrail
{
    private const int Kept = 8;

    // Used in turns: the newest one takes the place of the oldest.
    private readonly (double Time, Pose Pose)[] samples = new (double, Pose)[Kept];
    private int newest;
    private int count;

    public bool IsEmpty => count == 0;

    public void Clear() => count = 0;

    /// <param name="delta">How long before that time the last chance to move was.</param>
    public void Record(double time, double delta, in Pose before, in Pose after)
    {
        if (count == 0 || samples[newest].Time < time - 1.5 * delta)
        {
            // It stood still until now: the glide begins where it could have moved last, not at its last move.
            count = 0;
            Add(time - delta, before);
        }

        if (samples[newest].Time >= time)
            samples[newest] = (time, after);
        else
            Add(time, after);
    }

    public Pose At(double time)
    {
        for (var age = 0; age < count - 1; age++)
        {
            ref readonly var from = ref Sample(age + 1);
            ref readonly var to = ref Sample(age);
            if (time >= to.Time)
                return to.Pose;
            if (time >= from.Time)
                return Pose.Between(from.Pose, to.Pose, (float)((time - from.Time) / (to.Time - from.Time)));
        }

        return Sample(count - 1).Pose;
    }

    private ref readonly (double Time, Pose Pose) Sample(int age) => ref samples[(newest - age + Kept) % Kept];

    private void Add(double time, in Pose pose)
    {
        newest = (newest + 1) % Kept;
        count = Math.Min(count + 1, Kept);
        samples[newest] = (time, pose);
    }
}
