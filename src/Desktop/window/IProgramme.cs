namespace Desktop;

/// <summary>What runs in the window, one session at a time.</summary>
internal interface IProgramme : IDisposable
{
    /// <summary>The session to feed and to draw now; asked for before every picture.</summary>
    Session Current { get; }
}
