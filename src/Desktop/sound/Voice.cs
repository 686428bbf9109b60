namespace Desktop;

/// <summary>What one source sounds like.</summary>
internal abstract class Voice : IDisposable
{
    private bool isPaused;

    /// <summary>Which play of its source this is, by the source's own count.</summary>
    public int Play { get; set; }

    public abstract bool IsPlaying { get; }

    public abstract float Volume { set; }

    public abstract void Start();

    /// <summary>Called with every picture.</summary>
    public void Update(bool isPaused, bool loops)
    {
        if (isPaused != this.isPaused)
            SetPaused(this.isPaused = isPaused);
        if (!isPaused)
            Feed(loops);
    }

    public abstract void Dispose();

    protected abstract void SetPaused(bool isPaused);

    /// <param name="loops">Starts over at the end.</param>
    protected abstract void Feed(bool loops);
}
