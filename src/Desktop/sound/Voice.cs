namespace Desktop;

/// <summary>What one source sounds like.</summary>
internal abstract class Voice : IDisposable
{
    /// <summary>In pictures. What is cut off at once ends with a click.</summary>
    private const int FallLength = 5;

    private int height = FallLength;

    /// <summary>Which play of its source this is, by the source's own count.</summary>
    public int Play { get; set; }

    public float Volume { get; set; }

    /// <summary>What is left of its volume among others.</summary>
    public float Share { get; set; } = 1;

    public abstract bool IsPlaying { get; }

    /// <summary>True once it has fallen silent and goes on no further.</summary>
    public bool IsWaiting { get; private set; }

    /// <summary>Begins at full height, so that a blow keeps its edge.</summary>
    public abstract void Start();

    /// <summary>Called with every picture.</summary>
    /// <param name="waits">Lets it fall silent first.</param>
    /// <param name="loops">Starts over at the end.</param>
    public void Update(bool waits, bool loops)
    {
        // Its silence has to be heard before it stops.
        var isWaiting = waits && height == 0;
        height = Math.Clamp(height + (waits ? -1 : 1), 0, FallLength);
        SetVolume(Volume * height / FallLength);
        if (isWaiting != IsWaiting)
            SetPaused(IsWaiting = isWaiting);
        if (!isWaiting)
            Feed(loops);
    }

    public abstract void Dispose();

    protected abstract void SetVolume(float volume);

    protected abstract void SetPaused(bool isPaused);

    /// <param name="loops">Starts over at the end.</param>
    protected abstract void Feed(bool loops);
}
