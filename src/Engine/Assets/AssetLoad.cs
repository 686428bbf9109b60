namespace Engine;

/// <summary>One thing of a package that may still be on its way. Routines can wait for it.</summary>
public sealed class AssetLoad<T> : Wait where T : class
{
    private readonly PackageLoad load;
    private readonly string name;

    internal AssetLoad(PackageLoad load, string name)
    {
        this.load = load;
        this.name = name;
    }

    public override bool IsOver => load.IsOver;

    /// <summary>None until its package is there, and for good when there is no such thing.</summary>
    public T? Asset => load.Package?.Load<T>(name);

    public string? Error => load.Error;

    /// <inheritdoc cref="PackageLoad.Then"/>
    public void Then(Action<T?> action) => load.Then(() => action(Asset));
}
