namespace Engine;

/// <summary>The last few poses of an object with the game time of each, so that drawing can glide between them.</summary>
internal sealed class PoseTrail
{
    private const int Kept = 8;

    private readonly (double Time, Pose Pose)[] samples = new (double, Pose)[Kept];
    private int count;

    public bool IsEmpty => count == 0;

    public void Clear() => count = 0;

    /// <param name="delta">How long before that time the last chance to move was.</param>
    public void Record(double time, double delta, in Pose before, in Pose after)
    {
        if (count == 0 || samples[count - 1].Time < time - 1.5 * delta)
        {
            // It stood still until now: the glide begins where it could have moved last, not at its last move.
            count = 0;
            samples[count++] = (time - delta, before);
        }

        if (samples[count - 1].Time >= time)
        {
            samples[count - 1] = (time, after);
            return;
        }

        if (count == Kept)
        {
            Array.Copy(samples, 1, samples, 0, Kept - 1);
            count--;
        }

        samples[count++] = (time, after);
    }

    public Pose At(double time)
    {
        for (var i = count - 1; i > 0; i--)
        {
            var (from, to) = (samples[i - 1], samples[i]);
            if (time >= to.Time)
                return to.Pose;
            if (time >= from.Time)
                return Pose.Between(from.Pose, to.Pose, (float)((time - from.Time) / (to.Time - from.Time)));
        }

        return samples[0].Pose;
    }
}
