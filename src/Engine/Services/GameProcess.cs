namespace Engine;

/// <summary>The program around the game, which ends or may be held up by the system.</summary>
public sealed class GameProcess
{
    /// <summary>That of this thread's runtime.</summary>
    public static GameProcess Current => Runtime.Current.Single<GameProcess>();

    /// <summary>
    /// True when no frame could be made for a while, as after the machine slept, and false when frames are made again.
    /// A window without focus goes on and raises nothing.
    /// </summary>
    public event Action<bool>? Paused;

    /// <summary>Raised once before the program ends.</summary>
    public event Action? Quitting;

    /// <summary>True once the game asked to end; the host then ends it after the frame.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>True while the player can only wait: nobody needs to see every frame then, only to be there soon.</summary>
    public bool IsHurried { get; set; }

    public void Quit()
    {
        if (IsQuitting)
            return;
        IsQuitting = true;
        Quitting?.Invoke();
    }

    /// <summary>For the host: frames stopped or go on.</summary>
    public void SetPaused(bool isPaused) => Paused?.Invoke(isPaused);
}
