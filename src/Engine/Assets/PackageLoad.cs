namespace Engine;

/// <summary>A package on its way. Routines can wait for it.</summary>
public sealed class PackageLoad : Wait
{
    private Action? whenOver;

    internal PackageLoad(string name) => Name = name;

    public string Name { get; }

    public override bool IsOver => Package is not null || Error is not null;

    /// <summary>None until it is there, and for good when it could not be opened.</summary>
    public Package? Package { get; private set; }

    /// <summary>Why it could not be opened.</summary>
    public string? Error { get; private set; }

    internal int References { get; set; }

    internal Task<PackageOpening>? Opening { get; init; }

    /// <summary>Calls back once the load is over, whether it worked or not; at once when it is over already.</summary>
    public void Then(Action action)
    {
        if (IsOver)
            action();
        else
            whenOver += action;
    }

    internal void Finish(Package? package, string? error)
    {
        (Package, Error) = (package, error);
        whenOver?.Invoke();
        whenOver = null;
    }
}
