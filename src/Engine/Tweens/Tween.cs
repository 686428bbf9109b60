namespace Engine;

/// <summary>
/// Moves something from one value to another while it is enabled. At its end it calls its handlers, then sends its
/// finish message, then rests, until it is played again.
/// </summary>
public abstract class Tween : Component
{
    [Kept] private bool? isRealTime;
    private float waited;
    private float direction = 1;
    private int plays;

    /// <summary>Raised at each end of a tween that runs once.</summary>
    public event Action? Finished;

    /// <summary>In seconds, without the delay.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Seconds to wait before the first movement.</summary>
    public float Delay { get; set; }

    public Easing Easing { get; set; }

    /// <summary>Shapes the movement in place of <see cref="Easing"/>.</summary>
    public Curve? Curve { get; set; }

    public TweenRepeat Repeats { get; set; }

    /// <summary>
    /// Runs on although the game stands still or is slowed. On a canvas that is the rule; what shows game time there,
    /// such as a cast bar, turns it off.
    /// </summary>
    public bool IsRealTime
    {
        get => isRealTime ?? Object.Rect is not null;
        set => isRealTime = value;
    }

    /// <summary>Gets the finish message, with the tween as its argument.</summary>
    public SceneObject? Receiver { get; set; }

    /// <summary>The name of the operation to call at the end.</summary>
    public string FinishMessage { get; set; } = "";

    /// <summary>The share of the time that has passed, from 0 to 1.</summary>
    public float Factor { get; private set; }

    /// <summary>Plays from where it is to the end.</summary>
    public void PlayForward() => Play(1);

    /// <summary>Plays from where it is back to the start.</summary>
    public void PlayReverse() => Play(-1);

    /// <summary>Goes back to the start value at once; it plays on from there if it was playing.</summary>
    public void ResetToBeginning()
    {
        Factor = direction < 0 ? 1 : 0;
        waited = 0;
        Sample(Factor, false);
    }

    /// <summary>Applies the value at a share of the time.</summary>
    public void Sample(float factor, bool isFinished)
    {
        factor = Math.Clamp(factor, 0, 1);
        OnUpdate(Curve?.At(factor) ?? Easing.At(factor), isFinished);
    }

    /// <summary>
    /// Makes the object's tween of this kind, or a new one, ready for a new movement: all settings but its clock are
    /// as in a new tween.
    /// </summary>
    protected static T Begin<T>(SceneObject obj, float duration) where T : Tween, new()
    {
        var tween = obj.Get<T>() ?? obj.Add<T>();
        tween.Factor = tween.waited = tween.Delay = 0;
        tween.direction = 1;
        tween.Repeats = TweenRepeat.Once;
        tween.Easing = Easing.Linear;
        tween.Curve = null;
        tween.Receiver = null;
        tween.FinishMessage = "";
        tween.Finished = null;
        tween.Duration = duration;
        tween.plays++;
        tween.IsEnabled = true;
        return tween;
    }

    /// <summary>Ends a movement without duration, as every start does once the values are set.</summary>
    protected void SkipIfTimeless()
    {
        if (Duration > 0)
            return;
        Factor = 1;
        Sample(1, true);
        IsEnabled = false;
    }

    /// <summary>Applies the value at an eased share of the way.</summary>
    protected abstract void OnUpdate(float factor, bool isFinished);

    protected internal override void OnFrame()
    {
        var passed = IsRealTime ? Clock.RealDelta : Clock.Delta;
        if (waited < Delay)
        {
            waited += passed;
            if (waited < Delay - 1e-4f)
                return;
            passed = waited - Delay;
        }

        // A tenth of a millisecond forgives the rounding of added frames.
        var step = Duration > 0 ? passed / Duration : 1;
        var rounding = Duration > 0 ? 1e-4f / Duration : 0;
        Factor += direction * step;
        if (Repeats == TweenRepeat.Once)
        {
            var isFinished = direction > 0 ? Factor >= 1 - rounding : Factor <= rounding;
            if (isFinished)
                Finish();
            else
                Sample(Factor, false);
            return;
        }

        if (direction > 0 ? Factor >= 1 - rounding : Factor <= rounding)
            TurnRound();
        Sample(Factor, false);
    }

    /// <summary>Goes on from the other end, or back from this one, by what was too much.</summary>
    private void TurnRound()
    {
        var beyond = MathF.Max(0, direction > 0 ? Factor - 1 : -Factor) % 1;
        if (Repeats == TweenRepeat.PingPong)
            direction = -direction;
        Factor = direction > 0 ? beyond : 1 - beyond;
    }

    private void Finish()
    {
        Factor = direction > 0 ? 1 : 0;
        Sample(Factor, true);
        var play = plays;
        Finished?.Invoke();
        if (FinishMessage.Length > 0 && Receiver.Exists())
            Receiver.Send(FinishMessage, this);

        // A handler may have started the next movement.
        if (play == plays)
            IsEnabled = false;
    }

    private void Play(float newDirection)
    {
        direction = newDirection;
        plays++;
        IsEnabled = true;
    }
}
